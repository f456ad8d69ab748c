// The page's side of the bridge to the app.

/** Does nothing in an ordinary browser tab. */
export function postToApp(message) {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (parent !== window) parent.postMessage(text, '*');
}

/** Adds a button for each message, by its label. */
export function addButtons(messages) {
  for (const [label, message] of Object.entries(messages)) {
    const button = document.createElement('button');
    button.className = 'plain';
    button.textContent = label;
    button.onclick = () => postToApp(message);
    document.querySelector('#requests').append(button);
  }
}

const picture = `${location.origin}/pictures/jumper.png`;

const requests = {
  single: {
    'Scan a bar code': { elementtype: 'barcode', field: 'code' },
    'Take a photo': { elementtype: 'camimage', islivecam: true, field: 'photo' },
    'Choose a picture': { elementtype: 'filegallary', filetype: 'image', field: 'picture' },
    'Choose a PDF': { elementtype: 'filegallary', filetype: 'pdf', field: 'document' },
    Sign: { elementtype: 'signature', field: 'signature' },
    'Device and position': { elementtype: 'apptestdata' },
    'Share a product': {
      elementtype: 'share',
      info: {
        title: 'Jumper',
        description: 'Lambswool, with a pattern',
        currency: '₹',
        price: 2499,
        sku: 'DV-JU-01',
        pageurl: location.href,
        data: [{ imageurl: picture }],
      },
    },
    'Change company': { elementtype: 'gotoconfig' },
  },
  multi: {
    'Scan a bar code': { element_id: 'code', element_type: 'barcode' },
    'Add a picture': { element_id: 'picture', element_type: 'image_url' },
    'Share a product': { share_type: 'choose', subject: 'Jumper', attachments: [{ url: picture, mime: 'image/png' }] },
    'Sign out': { retail_logout: true, logout_url: new URL('sign-in', location.href).href },
  },
};

/** Adds a button for every request that this app type serves, and shows the responses. */
export function offerRequests(appType) {
  addButtons(requests[appType] ?? {});
  // Android's web view dispatches on the document, the browser on the window.
  for (const target of [window, document]) {
    target.addEventListener('message', ({ data }) => {
      document.querySelector('output').textContent = JSON.stringify(JSON.parse(data), null, 2);
    });
  }
}
