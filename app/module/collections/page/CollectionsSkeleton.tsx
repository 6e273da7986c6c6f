import { StyleSheet, View } from 'react-native';
import { SkeletonBlankLine, SkeletonCanvas, SkeletonGaps, SkeletonGrayBlock } from '@/component/ItemPage';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/** A bar in each of the two columns, and the space below them. */
const Pair = ({ width, height, space }: { width: number; height: number; space: number }) => (
  <>
    <SkeletonGaps
      height={height}
      gaps={[
        [30, width],
        [195, width],
      ]}
    />
    <SkeletonBlankLine height={space} />
  </>
);

const Tiles = () => (
  <>
    <Pair width={150} height={150} space={13} />
    <Pair width={119} height={23} space={5} />
    <Pair width={90} height={10} space={13} />
    <Pair width={56} height={10} space={28} />
  </>
);

export const CollectionsSkeleton = () => (
  <SkeletonCanvas height={CommonStyles.height} style={styles.canvas}>
    <View style={styles.hero} />
    <SkeletonBlankLine height={22} />
    <SkeletonGrayBlock height={29} grayBlockWidth={318} />
    <SkeletonBlankLine height={28} />
    <SkeletonGrayBlock height={23} grayBlockWidth={191} width={86} />
    <SkeletonBlankLine height={6} />
    <SkeletonGrayBlock height={23} grayBlockWidth={237} width={69} />
    <SkeletonBlankLine height={57} />
    <SkeletonGrayBlock height={29} grayBlockWidth={171} width={102} />
    <SkeletonBlankLine height={35} />
    <Tiles />
    <Tiles />
    <View style={styles.rest} />
  </SkeletonCanvas>
);

const styles = StyleSheet.create({
  canvas: { flex: 1 },
  hero: { height: scale(220) },
  rest: { flex: 1, backgroundColor: Color.Background.Default },
});
