import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import { Sheen } from '@/component/Skeleton/Sheen';
import { useHasMealKits } from '@/module/account';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { tileStyles } from '../transactional/StartOrderModule';
import { greetingBar } from './PersonalizedGreeting';

const SPACES_UNDER_ROWS = [42, 52, 42, 42];

const Block = ({ width, height }: { width: number; height: number }) => (
  <Sheen width={scale(width)} height={scale(height)} duration={1000} rest={1000} innerTestID="" />
);

const Tile = () => (
  <View style={tileStyles.tile}>
    <View style={[tileStyles.well, styles.well]}>
      <Block width={80} height={80} />
    </View>
    <View style={styles.label} />
  </View>
);

function TransactionalSkeleton() {
  const hasMealKits = useHasMealKits();
  return (
    <View style={[tileStyles.frame, tileStyles.row]}>
      <Tile />
      <Tile />
      {hasMealKits && <Tile />}
    </View>
  );
}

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

export const SectionsSkeleton = memo(() => (
  <View style={styles.sections}>
    <View style={styles.title} />
    {SPACES_UNDER_ROWS.map((space, row) => (
      <MarkerItemSkeleton key={row} space={space} />
    ))}
  </View>
));

export const HomeSkeleton = () => (
  <View {...testID('loading symbol')}>
    <View style={greetingBar} />
    <TransactionalSkeleton />
    <View style={styles.divider} />
    <SectionsSkeleton />
  </View>
);

const styles = StyleSheet.create({
  well: { overflow: 'hidden' },
  label: { width: scale(64), height: scale(18), backgroundColor: CommonStyles.Interactive.Disabled },
  divider: { height: scale(17) },
  sections: { paddingTop: scale(24), paddingHorizontal: CommonStyles.padding },
  title: {
    width: scale(197),
    height: scale(19),
    marginBottom: scale(16),
    backgroundColor: CommonStyles.Interactive.Disabled,
  },
  cards: { flexDirection: 'row', gap: scale(11) },
  card: { gap: scale(10) },
});
