/*
 * Checks two guards of the phones' `HtmlView` by the props that it passes to the web view: the
 * script policy written into the page, and the answer to each request to load an address. Nothing
 * is loaded or run.
 */
import { render, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import type * as phone from './HtmlView';

// The element stays in the tree though it draws nothing, so its props can be looked up by type.
jest.mock('react-native-webview', () => ({ WebView: () => null }));

// With its extension, the name leads to the phones' form instead of the browser's.
const { HtmlView } = jest.requireActual<typeof phone>('./HtmlView.tsx');

function webViewProps(isInteractive?: boolean) {
  render(<HtmlView html="<body><script>start()</script></body>" isInteractive={isInteractive} />);
  return screen.UNSAFE_getByType(WebView).props;
}

// A policy that names a nonce ignores 'unsafe-inline'.
test.each([
  [undefined, /script-src 'nonce-[\w-]+' 'unsafe-eval';/],
  [true, /script-src 'unsafe-inline' file:; connect-src 'none';/],
])('with isInteractive %s, the scripts that may run are %s', (isInteractive, policy) => {
  expect(webViewProps(isInteractive).source.html).toMatch(policy);
});

// Within a frame any address may load; as the whole page, only `about:` and `file:` may.
test.each([
  ['file:///Tolvik.app/app', true, true],
  ['about:blank', true, true],
  ['https://video.example/embed', false, true],
  ['https://elsewhere.example/', true, false],
  ['tolvikprod://settings', true, false],
])('%s (as the whole page: %s) is loaded: %s', (url, isTopFrame, isLoaded) => {
  expect(webViewProps(true).onShouldStartLoadWithRequest({ url, isTopFrame })).toBe(isLoaded);
});
