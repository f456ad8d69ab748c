import { StyleSheet } from 'react-native';
import { ScreenBody } from '@/core/frame/Screen';
import { WebPage } from '@/platform/webView/webPage';

const testPage = `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<body style="padding: 48px 16px; background: white; font-family: sans-serif; text-align: center">
  <h1>Web view test</h1>
  <h2>Passing data from the app to the page</h2>
  <button style="padding: 16px 24px; color: green; font-size: 20px" onclick="ReactNativeWebView.postMessage('Hello')">
    Close webview
  </button>
  <p id="demo" style="white-space: pre-line"></p>
  <script>
    var received = [];
    function show(event) {
      received.push(event.data + '\\n');
      alert(event.data);
      document.getElementById('demo').textContent = received.join('');
    }
    document.addEventListener('message', show);
    window.addEventListener('message', show);
  </script>
</body>
</html>`;

/** Without a listener, Android wouldn't give the page its message channel. */
const ignore = () => {};

/** A built-in page for trying the message channel. */
export function WebLinkViewTest() {
  return (
    <ScreenBody header={null}>
      <WebPage html={testPage} onMessage={ignore} style={styles.page} />
    </ScreenBody>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
