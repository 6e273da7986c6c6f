import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { Sheen } from '@/component/Skeleton/Sheen';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { greetingBar } from './PersonalizedGreeting';

/**
 * Counted once in the total gap of 88: the top part leaves 64 and SectionsSkeleton brings these 24
 * itself, so it has its space when used alone too.
 */
const SPACE_OVER_TITLE = 24;
/**
 * One entry per row of cards, so the length of this list sets the number of rows.
 */
const SPACES_UNDER_ROWS = [42, 52, 42, 42];

const Block = ({ width, height }: { width: number; height: number }) => (
  <Sheen width={scale(width)} height={scale(height)} duration={1000} rest={1000} innerTestID="" />
);

const TransactionalSkeleton = () => (
  <View style={styles.shortcuts}>
    <Block width={68} height={68} />
    <Block width={68} height={68} />
  </View>
);

const Card = () => (
  <View style={styles.card}>
    <Block width={153} height={129} />
    <Block width={121} height={19} />
  </View>
);

const MarkerItemSkeleton = ({ space }: { space: number }) => (
  <View style={[styles.cards, { marginBottom: scale(space) }]}>
    <Card />
    <Card />
  </View>
);

/**
 * OneByOne renders again for each section it reveals; without props, the memo spares this part
 * those renders.
 */
export const SectionsSkeleton = memo(() => (
  <View style={styles.sections}>
    <View style={[styles.bar, styles.title]} />
    {SPACES_UNDER_ROWS.map((space, row) => (
      <MarkerItemSkeleton key={row} space={space} />
    ))}
  </View>
));

/**
 * Takes the bar style from the real greeting, so the lines don't jump when the content replaces
 * it.
 */
export const HomeSkeleton = () => (
  <View {...testID('loading symbol')}>
    <View style={greetingBar} />
    <View style={styles.top}>
      <View style={[styles.bar, styles.headline]} />
      <TransactionalSkeleton />
    </View>
    <SectionsSkeleton />
  </View>
);

const styles = StyleSheet.create({
  top: {
    paddingTop: scale(22),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(88 - SPACE_OVER_TITLE),
  },
  bar: { marginBottom: scale(11), backgroundColor: CommonStyles.Interactive.Disabled },
  headline: { height: scale(31) },
  shortcuts: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: scale(47) },
  sections: { paddingTop: scale(SPACE_OVER_TITLE), paddingHorizontal: CommonStyles.padding },
  title: { width: scale(197), height: scale(19) },
  cards: { flexDirection: 'row', gap: scale(11) },
  card: { gap: scale(10) },
});
