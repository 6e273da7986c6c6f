// Jest loads this before every test file.
import { Image } from 'react-native';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { takeUnexpectedRequests } from './unexpectedRequests';

// Pages and hop-ups come and go at once, so that no test has to wait for them.
jest.mock('@/shell/stack/screenOptions', () => {
  const actual = jest.requireActual('@/shell/stack/screenOptions');
  return { ...actual, pageOptions: { ...actual.pageOptions, animation: 'none' } };
});

// There are no native views here. The phone's renderer would search the test renderer's tree for one, and throw
// when an animation starts while that tree changes.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererImplementation'),
  findNodeHandle: (view: unknown) => (typeof view === 'number' ? view : null),
}));

beforeEach(() => {
  PreventDoublePress.lastPressTime = 0;
  PreventDoublePress.lastTouch.time = 0;
  // The preset's mock returns no promise.
  Image.prefetch = async () => true;
});

afterEach(() => {
  const unexpected = takeUnexpectedRequests();
  if (unexpected.length > 0) throw new Error(unexpected.join('\n'));
});
