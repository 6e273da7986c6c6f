import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { WebView } from 'react-native-webview';
import { isIos } from '../os';
import { uuid } from '../uuid';
import { htmlPage, reportedHeight } from './htmlPage';
import { RestartingWebView } from './RestartingWebView';

export interface HtmlViewHandle {
  /** Runs a script in the shown page. */
  run(script: string): void;
}

export interface HtmlViewProps {
  /** From the head's further elements to the body's end. */
  html: string;
  /** It may name the app's own font files. */
  css?: string;
  /** Runs once the body is there. Its `ReactNativeWebView.postMessage(text)` reaches `onMessage`. */
  script?: string;
  /** Scripts and stylesheets that the shell app ships beside its fonts. A browser has none of them. */
  appFiles?: readonly string[];
  /** The scripts in `html` run, such as those that start its sliders. Not in a browser, where they could reach the app. */
  isInteractive?: boolean;
  initialScale?: number;
  /** Android: the size of the texts, in percent. Like the app's other texts, they don't follow the system's font size. */
  textZoom?: number;
  /** A fixed height, used instead of the content's height. */
  height?: number;
  style?: StyleProp<ViewStyle>;
  onMessage?: (text: string) => void;
  onLoaded?: () => void;
  ref?: Ref<HtmlViewHandle>;
}

/** The app's own files, its fonts among them, lie here. */
const baseUrl = isIos ? 'app' : 'file:///android_asset/fonts/';

const everyOrigin = ['*'];

/** A script must not put another site in the place of the page. iOS also asks about the page itself and its frames. */
const staysOnPage = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }): boolean =>
  isTopFrame === false || /^(about|file):/.test(url);

const tagOf = (file: string, nonce: string): string =>
  file.endsWith('.css')
    ? `<link rel="stylesheet" href="${file}">`
    : `<script nonce="${nonce}" src="${file}"></script>`;

/** A page from a text, as high as its content; it neither scrolls nor zooms. */
export function HtmlView(props: HtmlViewProps) {
  const { initialScale = 1, textZoom = 100, height, style, onMessage, onLoaded, ref } = props;
  const view = useRef<WebView>(null);
  const [nonce] = useState(uuid);
  const head = (props.appFiles ?? []).map((file) => tagOf(file, nonce)).join('');
  const [contentHeight, setContentHeight] = useState(1);
  useImperativeHandle(
    ref,
    () => ({ run: (script) => view.current?.injectJavaScript(`${script}; true;`) }),
    [],
  );

  const hear = (message: string) => {
    const reported = reportedHeight(message);
    if (reported === undefined) onMessage?.(message);
    else setContentHeight(Math.max(1, reported * initialScale));
  };

  return (
    <RestartingWebView
      ref={view}
      source={{ html: htmlPage(props, { head, nonce }), baseUrl }}
      originWhitelist={everyOrigin}
      onShouldStartLoadWithRequest={staysOnPage}
      style={[{ height: height ?? contentHeight }, style]}
      textZoom={textZoom}
      scalesPageToFit={false}
      scrollEnabled={false}
      directionalLockEnabled
      showsVerticalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      // An iPhone would make links of phone numbers, and the page opens none of them.
      dataDetectorTypes="none"
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
      onLoadEnd={onLoaded}
    />
  );
}
