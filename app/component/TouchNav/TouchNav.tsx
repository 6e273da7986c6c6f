import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { ignoreSecondTap } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { tabOffset } from './tabOffset';

export interface CategoryTab {
  title: string;
  key: string;
}

export interface TouchNavProps<Tab extends CategoryTab> {
  list?: readonly Tab[];
  /** The key of the category to which the menu is scrolled. */
  navActive?: Maybe<string>;
  /** Called with the key of a tapped tab; the parent scrolls its menu and passes the new `navActive`. */
  scrollTo: (key: string) => void;
  renderTab: (tab: Tab, index: number) => ReactNode;
  isMarketPlace?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  navContainerStyle?: StyleProp<ViewStyle>;
  touchAreaStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The mark under the active tab. */
  activeStyle?: StyleProp<ViewStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
}

/** Inner space at each end of the row. */
const SIDE_SPACE = 23;

/** In ms. */
const SETTLING_TIME = 50;

/** The category tabs above a menu. */
export const TouchNav = <Tab extends CategoryTab>(props: TouchNavProps<Tab>) =>
  props.list?.length && (props.navActive || props.isMarketPlace) ? <CategoryBar {...props} /> : null;

function CategoryBar<Tab extends CategoryTab>(props: TouchNavProps<Tab>) {
  const { list, navActive, isMarketPlace } = props;
  const bar = useRef<ScrollView>(null);
  const [limit, setLimit] = useState(0);
  const [positions, setPositions] = useState<Readonly<Record<string, number>>>({});

  const showActiveTab = useEffectEvent(() => {
    const x = positions[navActive ?? ''];
    if (x !== undefined) bar.current?.scrollTo({ x: tabOffset(x, { limit, isMarketPlace }) });
  });
  useEffect(() => showActiveTab(), [navActive, isMarketPlace, limit, positions]);
  useEffect(() => {
    // The bar's scroll range is still too short while its tabs are being laid out.
    const settling = setTimeout(() => showActiveTab(), SETTLING_TIME);
    return () => clearTimeout(settling);
  }, [positions]);

  const jumpTo = (key: string) => {
    props.scrollTo(key);
    // The menu brings dishes under the finger.
    ignoreSecondTap();
  };

  // A bar that is hidden behind another page may report a width of 0; it would return from there when it is seen again.
  const measureRow = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width !== 0) setLimit(Math.max(0, layout.width - CommonStyles.width));
  };
  const placeTab = (key: string, { x, width }: LayoutRectangle) => {
    if (width !== 0) setPositions((known) => ({ ...known, [key]: x - scale(SIDE_SPACE) }));
  };

  return (
    <ScrollView
      ref={bar}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, props.style]}
      contentContainerStyle={props.contentContainerStyle}
    >
      <View
        {...testID('category_bar_on_rdp')}
        style={[styles.row, props.navContainerStyle]}
        onLayout={measureRow}
      >
        {list?.map((tab, index) => (
          <TouchableOpacity
            {...testID(`${tab.title}_category_button`)}
            key={tab.key}
            accessibilityRole="tab"
            aria-selected={tab.key === navActive}
            hitSlop={CommonStyles.hitSlop20}
            style={[styles.touchArea, props.touchAreaStyle]}
            onPress={() => jumpTo(tab.key)}
            onLayout={({ nativeEvent }) => placeTab(tab.key, nativeEvent.layout)}
          >
            <TabLabel {...props} isActive={tab.key === navActive}>
              {props.renderTab(tab, index)}
            </TabLabel>
          </TouchableOpacity>
        ))}
      </View>
    </ScrollView>
  );
}

interface TabLabelProps extends Pick<
  TouchNavProps<CategoryTab>,
  'activeStyle' | 'activeTextStyle' | 'tabStyle' | 'textStyle'
> {
  isActive: boolean;
  children: ReactNode;
}

const TabLabel = ({
  isActive,
  children,
  tabStyle,
  textStyle,
  activeStyle,
  activeTextStyle,
}: TabLabelProps) => (
  <View style={[styles.tab, tabStyle]}>
    <Text style={[styles.label, isActive && styles.activeLabel, textStyle, isActive && activeTextStyle]}>
      {children}
    </Text>
    {!!activeStyle && <View style={isActive && activeStyle} />}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexGrow: 0, height: scale(47), paddingTop: scale(6) },
  row: { flexDirection: 'row', paddingHorizontal: scale(SIDE_SPACE) },
  touchArea: { height: scale(47) },
  tab: { marginLeft: scale(9) },
  label: { ...FontStyle.ParagraphXSmall, paddingBottom: scale(3), color: Color.Text.Subdued },
  activeLabel: { color: Color.Text.Decorative },
});
