import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import type * as Native from './webPage';

/** Lets a page reach the app in the way that the Android web view offers. */
const bridge = 'window.ReactNativeWebView={postMessage:function(text){parent.postMessage(text,"*")}};';

const rights = 'allow-forms allow-popups allow-modals allow-downloads';

/** Another origin's storage is out of reach, and the app's own origin holds the app's store. */
export const clearPageStorage: typeof Native.clearPageStorage = () => {};

export function WebPage({
  html,
  uri,
  onMessage,
  onError,
  onLoad,
  onNavigate,
  style,
  sandboxed = true,
  scripts = true,
  geolocation,
  player = false,
  ref,
}: Native.WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const content = html ?? uri;
  const [loaded, setLoaded] = useState<string>();

  useImperativeHandle(
    ref,
    () => ({
      postMessage: (data, origins) => {
        for (const origin of origins) frame.current?.contentWindow?.postMessage(JSON.stringify(data), origin);
      },
      run: (script) => run(reachable(frame.current), script),
      goBack: () => reachable(frame.current)?.history.back(),
      // What a frame cached and visited belongs to the browser.
      clear: () => {},
    }),
    [],
  );

  const receive = useEffectEvent(({ source, data, origin }: MessageEvent) => {
    if (source && source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data, origin);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  // An iframe reports no error for an unreachable page.
  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (uri) fetch(uri, { method: 'HEAD', mode: 'no-cors' }).catch(() => fail());
  }, [uri]);

  const handleLoad = () => {
    setLoaded(content);
    const page = reachable(frame.current);
    run(page, bridge);
    const address = page?.location.href ?? uri ?? 'about:blank';
    onLoad?.(address);
    onNavigate?.({ address, canGoBack: false });
  };

  return (
    <View style={[styles.box, style]}>
      <iframe
        ref={frame}
        title="Web page"
        {...(html === undefined ? { src: uri || 'about:blank' } : { srcDoc: framed(html, scripts) })}
        sandbox={[scripts && 'allow-scripts', rights, !sandboxed && 'allow-same-origin'].filter(Boolean).join(' ')}
        allow={[geolocation?.(uri ?? '') && 'geolocation', (player || !sandboxed) && 'autoplay; fullscreen']
          .filter(Boolean)
          .join('; ')}
        onLoad={handleLoad}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
      {loaded !== content && <ActivityIndicator size="large" color={colors.good} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

function framed(html: string, scripts: boolean): string {
  const script = scripts ? `<script>${bridge}</script>` : '';
  // After the document type: in front of it, the page would be laid out by the rules of old browsers.
  return html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + script);
}

/** The frame's window, when its page is of the app's own origin and so can be touched. */
function reachable(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentDocument?.defaultView ?? undefined;
  } catch {
    return undefined;
  }
}

function run(page: Window | undefined, script: string) {
  const element = page?.document.createElement('script');
  if (!element) return;
  element.text = script;
  page?.document.documentElement.append(element);
  element.remove();
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
});
