/*
 * Draws a second header over the menu, made of the week selector, the filter banner and the
 * category tabs. It keeps no state: the scroll object from the menu's hook tells how opaque it is
 * and which tab is active, and gets back the height measured here. Pressing a tab goes through
 * that object's scrollTo.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID, TouchNav } from '@/component';
import { useTopInset } from '@/component/useTopInset';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { MenuScroll } from '../hooks';

/**
 * The scroll object should be the one that drives the list beneath, or the tabs and the opacity
 * would follow another list.
 */
interface FloatingHeaderProps {
  scroll: MenuScroll;
  filterBanner: ReactNode;
  /** The week selector. */
  children: ReactNode;
}

/** Takes over at the top of a menu when the list's own header has scrolled away. */
export function FloatingHeader({ scroll, filterBanner, children }: FloatingHeaderProps) {
  // At opacity 0 the header stays mounted, so its height is still measured. It then has to be
  // hidden from screen readers and let touches through, or it would block the list's own header.
  const { opacity, categoriesNav, activeNav, scrollTo, setVariableHeaderHeight } = scroll;
  // The inset pads the coloured band and not the week inside it, so the colour reaches up to the
  // screen's edge.
  const paddingTop = useTopInset();
  return (
    <View
      {...testID('meal_kit_floating_header')}
      aria-hidden={opacity === 0}
      pointerEvents={opacity === 0 ? 'none' : 'auto'}
      style={[styles.header, { opacity }]}
      onLayout={({ nativeEvent }) => setVariableHeaderHeight(nativeEvent.layout.height)}
    >
      <View style={[styles.band, { paddingTop }]}>
        <View style={styles.week}>{children}</View>
      </View>
      {filterBanner}
      <TouchNav
        list={categoriesNav.map(({ title }) => ({ title, key: title || '' }))}
        navActive={activeNav}
        scrollTo={scrollTo}
        renderTab={({ title }) => title}
        style={styles.tabs}
        navContainerStyle={styles.tabRow}
        touchAreaStyle={styles.touchArea}
        tabStyle={styles.tab}
        textStyle={styles.tabText}
        activeTextStyle={styles.activeText}
        activeStyle={styles.mark}
      />
      <View style={CommonStyles.dividerFromNewDesign} />
    </View>
  );
}

/**
 * Being absolute, the header takes no room from the list. The tabs and their touch area share one
 * height, 48 before scaling, which has to be changed in both.
 */
const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 3,
    backgroundColor: Color.Surface.Default,
  },
  band: { backgroundColor: Color.Surface.Yarrowby },
  week: {
    minHeight: scale(68),
    paddingTop: scale(CommonStyles.IS_BANGSSCREEN ? 8 : 24),
    paddingBottom: scale(12),
  },
  tabs: { height: scale(48), paddingTop: 0 },
  tabRow: { paddingHorizontal: scale(16) },
  touchArea: { height: scale(48) },
  tab: { flex: 1, justifyContent: 'center', marginLeft: scale(8), marginRight: scale(8) },
  tabText: { paddingBottom: 0 },
  activeText: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Decorative },
  mark: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: scale(3),
    backgroundColor: Color.Surface.YKBlueFill,
  },
});
