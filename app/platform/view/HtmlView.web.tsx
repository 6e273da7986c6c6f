/*
 * Shows an HTML page in an iframe and gives it the message channel that it would have in a phone's
 * web view. The page's messages arrive at this window, where `hear` keeps a reported height for
 * the box and hands other strings to `onMessage`. In the other direction, the ref's `run` posts a
 * script that the bridge inside the page evaluates.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { withServedFaces } from '../browser/fonts.web';
import { uuid } from '../uuid';
import { htmlPage, reportedHeight } from './htmlPage';
import type { HtmlViewProps } from './HtmlView';

/** Gives the page what a phone's web view gives it, and takes scripts from outside. */
const bridge = `
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text) };
  addEventListener('message', ({ source, data }) => source === parent && data.run && (0, eval)(data.run));
`;

function lockedPage(props: HtmlViewProps): string {
  const nonce = uuid();
  return htmlPage(props, { head: `<script nonce="${nonce}">${bridge}</script>`, nonce });
}

const frame = { width: '100%', height: '100%', border: 0 } as const;

export function HtmlView(props: HtmlViewProps) {
  const { html, css = '', script, initialScale, height, style, onMessage, onLoaded, ref } = props;
  const page = useRef<HTMLIFrameElement>(null);
  const [contentHeight, setContentHeight] = useState(1);
  // A new `srcDoc` loads the frame again, and each build of the page has another nonce. Without
  // the memo, a render for a new height would reload the page.
  const document = useMemo(
    () => lockedPage({ html, css: withServedFaces(css), script, initialScale }),
    [html, css, script, initialScale],
  );
  useImperativeHandle(
    ref,
    () => ({ run: (text) => page.current?.contentWindow?.postMessage({ run: text }) }),
    [],
  );

  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    // Messages from other windows and frames reach this listener too.
    if (source !== page.current?.contentWindow || typeof data !== 'string') return;
    // A height stays in here and is at least 1: a report of 0 gives 1, one of 240 gives 240.
    const reported = reportedHeight(data);
    if (reported === undefined) onMessage?.(data);
    else setContentHeight(Math.max(1, reported));
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    globalThis.addEventListener?.('message', listener);
    return () => globalThis.removeEventListener?.('message', listener);
  }, []);

  return (
    <View style={[{ height: height ?? contentHeight }, style]}>
      <iframe ref={page} title="Text" srcDoc={document} style={frame} onLoad={onLoaded} />
    </View>
  );
}
