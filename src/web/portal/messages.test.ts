import { cancelled, codeResult } from '../capture/results';
import { captureOptions, captureResponse, moduleRequest, productShare } from './messages';

test.each([
  ['filegallary', { filetype: 'pdf' }, 'pdf'],
  ['filegallary', { filetype: 'PDF' }, 'library'],
  ['camimage', { islivecam: true }, 'cam'],
  ['camimage', { islivecam: 'true' }, 'both'],
] as const)('%s with %j captures from %s', (kind, request, captureType) => {
  expect(captureOptions[kind](request)).toEqual({
    camOpenType: 'capture',
    captureType,
    captureResultType: 'image_url',
  });
});

test('a response echoes its request and overwrites what was captured; a cancel has none', () => {
  const request = { elementtype: 'barcode', own: [1], value: 'old' };
  expect(captureResponse(request, codeResult('42'))).toStrictEqual({
    elementtype: 'barcode',
    own: [1],
    value: '42',
    doc_type: 'barcode',
  });
  expect(captureResponse(request, cancelled)).toBeUndefined();
});

test('a product share joins its texts with two blanks, missing ones too', () => {
  expect(productShare({ info: { title: 'Cap', currency: '₹', price: 5, pageurl: 'https://a.test' } })).toEqual({
    shared: { title: 'title', subject: 'Subject', message: 'Cap    ₹5    https://a.test' },
    files: [],
  });
});

test.each([
  [{ retail_logout: true, share_type: 'choose', element_id: 'a' }, true, { kind: 'logOut', loginUrl: '' }],
  [{ retail_logout: 'true' }, true, undefined],
  [
    { share_type: 'choose', phone_no: 12, element_id: 'a' },
    true,
    { kind: 'share', shared: { phone: '12', app: undefined } },
  ],
  [{ share_type: 'whatsapp' }, true, { shared: { app: 'whatsapp' }, files: [] }],
  [{ share_type: 'choose', element_id: 'a' }, false, { options: { camOpenType: 'scan' } }],
  [{ element_id: 'a', element_type: 'image_data' }, true, { options: { camOpenType: 'capture' } }],
  [{ element_id: '', element_type: 'image_url' }, true, undefined],
])('module message %j, sharing %s', (message, canShare, request) => {
  expect({ request: moduleRequest(message, { canShare }) }).toMatchObject({ request });
});
