/*
 * Draws the bar at the top of an item's screen: a spacer for the status bar, then a row with a
 * title between two side elements. `MealHeader` keeps no state: the caller passes the opacity,
 * from which the background, the default line colour and the fade of the button are computed on
 * each render. The same props go on to `Row`, which picks the sheet or the page arrangement, and
 * to `Title`. The measured height goes back through `setHeaderHeight`.
 */
import { isValidElement, memo, type ReactElement } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CloseButton } from '../HopUp/CloseButton';
import { ScreenLeftIcon } from '../Screen/ScreenLeftIcon';
import { ScreenRightIcon } from '../Screen/ScreenRightIcon';
import { ScreenStatusBar } from '../Screen/ScreenStatusBar';
import { Text } from '../Text/Text';
import { useTopInset } from '../useTopInset';

/**
 * Null calories mean unknown and hide the figure together with its dot, while 0 is a real value
 * and shows as "0 Cal".
 */
interface Totals {
  totalPrice: number;
  totalCalories: number | null;
}

export interface MealHeaderProps {
  /** Of the white background. */
  opacity?: number;
  /** The media show under the header, so its button stands on a white circle. */
  showWhiteBgIcon?: boolean;
  /**
   * An element is rendered as it is, so `titleAction` and `titleStyle` affect a string title only.
   */
  title?: string | ReactElement;
  titleAction?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  /** For a sheet: the close button is on the right and the texts are on the left. */
  isClose?: boolean;
  backAction?: () => void;
  /**
   * Reaches the left icon of the page form; the close button of a sheet has a fixed test ID
   * instead.
   */
  pageTestID?: string;
  showLine?: boolean;
  /**
   * Replaces the computed colour, so the line no longer fades with `opacity`. It shows only
   * together with `showLine`, which sets the width.
   */
  lineColor?: string;
  /** The screen doesn't reach up under the status bar. */
  hasStatusBarHeight?: boolean;
  /** The header floats over the content. */
  showPosition?: boolean;
  rightText?: Maybe<string>;
  /** Shown in place of `rightText`. */
  getPriceAndCalories?: Maybe<Totals>;
  barStyle?: 'dark-content' | 'light-content';
  /** Applies to the row under the status bar. */
  style?: StyleProp<ViewStyle>;
  /**
   * Gets the height of the whole bar, including the spacer and the line, after the first layout
   * and again whenever the layout changes.
   */
  setHeaderHeight?: (height: number) => void;
}

/** The empty space above the header's row. */
export const getHeaderSpacer = (topInset: number, hasStatusBarHeight = false): number =>
  Math.max(topInset - (hasStatusBarHeight ? scale(32) : 0), 0);

/**
 * The price has two decimals, so 12.5 reads "$12.50".
 */
export const PriceAndCalories = ({ totalPrice, totalCalories }: Totals) => (
  <View style={styles.totals}>
    <Text style={FontStyle.ParagraphSmallMed}>{`$${totalPrice.toFixed(2)}`}</Text>
    {totalCalories !== null && (
      <>
        <View style={styles.dot} />
        <Text style={FontStyle.ParagraphXXSmall}>{`${totalCalories} Cal`}</Text>
      </>
    )}
  </View>
);

/**
 * Without a title the area is still rendered, because its `flex: 1` keeps the side elements apart;
 * it is then hidden from screen readers and keyboard focus.
 */
function Title({ title, titleAction, titleStyle }: MealHeaderProps) {
  if (isValidElement(title)) return title;
  return (
    <Pressable accessible={!!title} focusable={!!title} style={styles.titleArea} onPress={titleAction}>
      <Text numberOfLines={1} style={[styles.title, titleStyle]}>
        {title}
      </Text>
    </Pressable>
  );
}

function Row(props: MealHeaderProps) {
  // `opacity` gets its default here as well as in `MealHeader`, since `Row` receives the props as
  // they were passed. At 0.2 the button has opacity 0.8, at 0.5 it has 0.5, and at 0 or 1 it is
  // solid.
  const { opacity = 0, showWhiteBgIcon, backAction, rightText, getPriceAndCalories } = props;
  // The button is at its palest when the header is half opaque.
  const fade = showWhiteBgIcon && { opacity: Math.max(opacity, 1 - opacity) };
  // An empty `rightText` gives undefined, so no bare string ends up in a View.
  const text = rightText ? <Text style={FontStyle.ParagraphXSmall}>{rightText}</Text> : undefined;
  const figures = getPriceAndCalories ? <PriceAndCalories {...getPriceAndCalories} /> : text;

  return props.isClose ? (
    <>
      {figures}
      <Title {...props} />
      <CloseButton
        innerTestID="close_button_on_meal_popup"
        hitSlop={CommonStyles.hitSlop20}
        style={[styles.circle, styles.close, fade]}
        onPress={guarded(() => backAction?.())}
      />
    </>
  ) : (
    <>
      <View style={fade}>
        <ScreenLeftIcon
          pageTestID={props.pageTestID}
          style={showWhiteBgIcon && [styles.circle, styles.raised]}
          onPress={backAction}
        />
      </View>
      <Title {...props} />
      <ScreenRightIcon rightView={figures} />
    </>
  );
}

/** A bar over the top of an item's screen whose background fades in as the content scrolls under it. */
export const MealHeader = memo(function MealHeader(props: MealHeaderProps) {
  const { opacity = 0, showPosition = true, barStyle = 'dark-content' } = props;
  // The default line trails the background by 0.3: it is invisible up to opacity 0.3, has alpha
  // 0.20 at 0.5 and 0.70 at 1. `useTopInset` is a hook, so its call must stay unconditional.
  const look = {
    paddingTop: getHeaderSpacer(useTopInset(), props.hasStatusBarHeight),
    backgroundColor: `rgba(255, 255, 255, ${opacity})`,
    borderBottomWidth: props.showLine ? scale(1) : 0,
    borderBottomColor: props.lineColor ?? `rgba(239, 229, 224, ${Math.max(opacity - 0.3, 0).toFixed(2)})`,
  };
  return (
    <View
      style={[styles.bar, showPosition && styles.floating, look]}
      onLayout={({ nativeEvent }) => props.setHeaderHeight?.(nativeEvent.layout.height)}
    >
      <ScreenStatusBar barStyle={barStyle} />
      <View style={[styles.row, props.style]}>
        <Row {...props} />
      </View>
    </View>
  );
});

/**
 * `floating` takes the bar out of the layout, so the content below starts at the top of the screen
 * unless it leaves room itself. The radius of `circle` is half its side and has to change with it.
 */
const styles = StyleSheet.create({
  bar: { zIndex: 3 },
  floating: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: {
    height: CommonStyles.headerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(20),
    paddingTop: scale(CommonStyles.IS_BANGSSCREEN ? 6 : 22),
    paddingBottom: scale(22),
  },
  circle: {
    width: scale(36),
    height: scale(36),
    borderRadius: scale(18),
    backgroundColor: CommonStyles.color.brightWhite,
  },
  raised: { boxShadow: '0 4px 4px rgba(0, 0, 0, 0.25)' },
  close: { marginBottom: scale(8) },
  titleArea: { flex: 1, height: scale(36), justifyContent: 'center' },
  title: { ...CommonStyles.ctasPrimarySecondary, textAlign: 'center', color: CommonStyles.color.black },
  totals: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  dot: {
    width: scale(2),
    height: scale(2),
    borderRadius: scale(2),
    backgroundColor: CommonStyles.color.black60,
  },
});
