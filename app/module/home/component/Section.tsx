/*
 * Supplies the parts that home sections are put together from: a header, a sideways row of cards,
 * a divider, a line of two facts and a shared style sheet. Header, row and divider use the same
 * side padding, so a section made of them lines up without styles of its own. Only the row holds
 * on to anything, a ref through which it answers the page's scroll-to-top event.
 */
import { type ReactNode, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { testID, Text } from '@/component';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

/**
 * Only the title is required. The "See all" link appears when `onSeeAll` is given, and
 * `seeAllTestID` has no effect without it.
 */
interface SectionHeaderProps {
  title: string;
  description?: string;
  onSeeAll?: () => void;
  seeAllTestID?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The description is turned into a boolean first because React Native can't render a bare empty
 * string inside a View. The test ID needs no such care: spreading undefined or an empty string
 * adds no props.
 */
export const SectionHeader = ({ title, description, onSeeAll, seeAllTestID, style }: SectionHeaderProps) => (
  <View style={[styles.header, style]}>
    <View style={styles.titleLine}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {onSeeAll && (
        <TouchableOpacity
          {...(seeAllTestID && testID(seeAllTestID))}
          accessibilityRole="link"
          hitSlop={CommonStyles.hitSlop12}
          onPress={onSeeAll}
        >
          <Text style={FontStyle.InteractiveXSmall}>See all</Text>
        </TouchableOpacity>
      )}
    </View>
    {!!description && <Text style={styles.description}>{description}</Text>}
  </View>
);

/** A section's cards, to be swiped sideways. It returns to its start together with the page. */
export function SectionRow({ contentContainerStyle, ...props }: ScrollViewProps) {
  const row = useRef<ScrollView>(null);
  // The event can come while no list is attached, so the ref is read with optional chaining at
  // that moment.
  useDeviceEvent(EventKeysConfig.HOME_LIST_SCROLL_TO_TOP, () => row.current?.scrollTo({ x: 0 }));
  // The caller's props come first, so they can't switch off the horizontal layout or replace the
  // ref that the event handler needs. `contentContainerStyle` is taken out beforehand and merged
  // after the row's own style; left in the spread, it would be lost.
  return (
    <ScrollView
      {...props}
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.row, contentContainerStyle]}
    />
  );
}

export const Divider = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.divider, style]} />
);

/**
 * Facts adds it together with the first text after a `typeof` check, so null and undefined both
 * drop the pair.
 */
const Dot = () => <View style={styles.dot} />;

/** Two short facts with a dot between them; without the first there is no dot. */
export const Facts = ({ first, children }: { first: Maybe<string>; children: ReactNode }) => (
  <View style={styles.facts}>
    {typeof first === 'string' && (
      <>
        <Text style={sectionStyles.fact}>{first}</Text>
        <Dot />
      </>
    )}
    <Text style={sectionStyles.fact}>{children}</Text>
  </View>
);

/**
 * Shared with the section components, so a change here shows in several of them. `round` makes a
 * full circle of a square up to 100 wide, as its radius is 50. `fact` may shrink, which lets a
 * long text wrap inside its row.
 */
export const sectionStyles = StyleSheet.create({
  card: {
    padding: scale(16),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Default,
    boxShadow: '0 2px 8px rgba(35, 31, 32, 0.1)',
  },
  inset: { marginHorizontal: CommonStyles.padding },
  eyebrow: { ...FontStyle.EyebrowSmallAlt, textTransform: 'uppercase' },
  name: FontStyle.ParagraphSmallMed,
  fact: { ...FontStyle.ParagraphXSmall, flexShrink: 1, color: Color.Text.Subdued },
  /** Its color is seen until the image has loaded. */
  image: { overflow: 'hidden', borderRadius: scale(4), backgroundColor: CommonStyles.color.warmWhite },
  round: { overflow: 'hidden', borderRadius: scale(50) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  grow: { flex: 1 },
});

/**
 * The row's padding belongs to the scrolled content, not to the ScrollView: the first card starts
 * under the title, yet cards can slide to the screen's edge. The dot's radius of 2 is more than
 * half its width of 3, which makes it round.
 */
const styles = StyleSheet.create({
  header: { paddingTop: scale(24), paddingBottom: scale(16), paddingHorizontal: CommonStyles.padding },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  title: { ...FontStyle.EyebrowMediumNew, flex: 1, color: Color.Text.Decorative, textTransform: 'uppercase' },
  description: { ...FontStyle.ParagraphXSmall, marginTop: scale(4), color: Color.Text.Subdued },
  row: { paddingHorizontal: CommonStyles.padding, gap: scale(12) },
  divider: { ...CommonStyles.dividerStyle, marginTop: scale(24), marginHorizontal: CommonStyles.padding },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: scale(6) },
  dot: { width: scale(3), height: scale(3), borderRadius: scale(2), backgroundColor: Color.Text.Disabled },
});
