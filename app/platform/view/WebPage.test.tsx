import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type * as phone from './WebPage';

jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ __esModule: true, default: {} }));

const { WebPage } = jest.requireActual<typeof phone>('./WebPage.tsx');

const offline = {
  persist() {},
  isDefaultPrevented: () => false,
  nativeEvent: {
    domain: 'NSURLErrorDomain',
    code: -1009,
    description: 'The connection appears to be offline.',
  },
};

const nativeView = () =>
  screen.UNSAFE_root.findAll(({ props }) => typeof props.onLoadingError === 'function').at(-1)!;

function report(event: string, details: object = {}): void {
  act(() => {
    nativeView().props[event]?.(details);
  });
}

test('a web page that fails without a network says so in plain words, and can be tried again', () => {
  render(<WebPage url="https://example.com/terms" />);
  const failed = nativeView();
  // The library writes each failure to the console, too.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  report('onLoadingError', offline);
  expect(screen.queryByText(/NSURLErrorDomain/)).toBeNull();
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(screen.queryByText('TRY AGAIN')).toBeNull();
  expect(nativeView()).not.toBe(failed);
});

test.each(['onContentProcessDidTerminate', 'onRenderProcessGone'])(
  'a web page that the system has emptied in the background loads again: %s',
  (event) => {
    render(<WebPage url="https://example.com/terms" />);
    const emptied = nativeView();
    report(event);
    expect(nativeView()).not.toBe(emptied);
  },
);
