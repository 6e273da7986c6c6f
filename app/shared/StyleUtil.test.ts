/*
 * Loads the style tables afresh for a described phone and checks the measures that come out.
 * Window, platform and notch have to be set before the style modules are required, since the
 * tables take their values from them while loading.
 */
import type * as ReactNative from 'react-native';
import type * as CommonStylesFile from './CommonStyles';
import type * as StyleUtilFile from './StyleUtil';

/**
 * Where a field is left out, `stylesOn` takes an iPhone without a notch, 800 high.
 */
interface Phone {
  width: number;
  height?: number;
  scale: number;
  os?: 'ios' | 'android';
  notch?: boolean;
}

/** The style tables as a phone builds them while it starts. */
function stylesOn({ width, height = 800, scale, os = 'ios', notch = false }: Phone) {
  // Empties the module cache, so that every call builds the tables again. React Native is required
  // after it, to set the window and platform on the same instance that the style modules then
  // load.
  jest.resetModules();
  const { Dimensions, Platform }: typeof ReactNative = require('react-native');
  Dimensions.set({ window: { width, height, scale, fontScale: 1 } });
  Platform.OS = os;
  // `doMock` is not hoisted as `jest.mock` is, so it can use `notch`, but it acts only on modules
  // required after it.
  jest.doMock('../platform/notch', () => ({ hasNotch: () => notch }));
  const { StyleUtil }: typeof StyleUtilFile = require('./StyleUtil');
  const { CommonStyles }: typeof CommonStylesFile = require('./CommonStyles');
  return { StyleUtil, CommonStyles };
}

// The results follow from size × width / 375, rounded to a whole pixel. For 16 on 414 that is
// 17.664 units or 52.992 pixels, so 53 / 3; with `floor` it is 17 whole units.
test.each([
  { width: 414, scale: 3, size: 16, gives: 53 / 3 },
  { width: 414, scale: 3, size: 16, floor: true, gives: 17 },
  { width: 320, scale: 2, size: 30, gives: 25.5 },
  { width: 414, scale: 3, size: -0.5, gives: -2 / 3 },
  { width: 375, scale: 2, size: 53, gives: 53 },
  { width: 414, scale: 3, size: 0, gives: 0 },
  { width: 414, scale: 3, size: 1, gives: 1 },
  { width: 414, scale: 2.625, size: 1, gives: 3 / 2.625 },
])(
  '$size on a window of $width at $scale pixels a unit gives $gives',
  ({ width, scale, size, floor, gives }) => {
    expect(stylesOn({ width, scale }).StyleUtil.scale(size, floor)).toBeCloseTo(gives, 10);
  },
);

test('a text style scales its sizes, floors all but the spacing, and has its defaults', () => {
  const { getCustomFontStyle, FontStyle, Color } = stylesOn({ width: 414, scale: 3 }).StyleUtil;

  expect(getCustomFontStyle()).toEqual({
    fontFamily: 'Volte',
    fontSize: 53 / 3,
    lineHeight: 79 / 3,
    letterSpacing: 0,
    color: '#231F20',
  });
  // The line height 14 becomes 15.456 and is floored to 15, while the spacing 2 becomes 2.208 and
  // goes to the nearest pixel, 7 / 3. A font size of 0 is kept and does not turn into the default.
  expect(getCustomFontStyle({ fontSize: 0, lineHeight: 14, letterSpacing: 2, isFloor: true })).toMatchObject({
    fontSize: 0,
    lineHeight: 15,
    letterSpacing: 7 / 3,
  });
  expect(FontStyle.InteractiveSmallInline).toMatchObject({
    fontFamily: 'Volte-Medium',
    color: Color.Text.Interactive,
    textDecorationLine: 'underline',
  });
});

test.each([
  {
    phone: 'an iPhone with a notch',
    on: { width: 375, height: 812, scale: 3, notch: true },
    has: { headerHeight: 52, headerPaddingBottom: 16, modalMaxHeight: 812 - 52 - 53, IS_BANGSSCREEN: true },
  },
  {
    phone: 'an iPhone without one',
    on: { width: 375, height: 667, scale: 2 },
    has: { headerHeight: 68, headerPaddingBottom: 0, modalMaxHeight: 667 - 68 - 53, scalePadding: 30 },
  },
  {
    phone: 'a narrow iPhone',
    on: { width: 320, height: 568, scale: 2 },
    has: {
      padding: 25.5,
      scalePadding: 24,
      dividerLineStyle: expect.objectContaining({ width: 269, marginLeft: 25.5 }),
    },
  },
  {
    phone: 'an Android phone, whatever its screen',
    on: { width: 375, height: 800, scale: 2, os: 'android' as const, notch: true },
    has: { headerHeight: 68, modalMaxHeight: 800 - 68, IS_BANGSSCREEN: false, isIos: false },
  },
])('the common measures fit $phone', ({ on, has }) => {
  // Only the listed measures are compared. On the narrow iPhone the divider is 320 less twice the
  // padding of 25.5, which is 269.
  expect(stylesOn(on).CommonStyles).toMatchObject(has);
});
