/*
 * Explains subscribing in three rows, each with a picture in a circle and a sentence whose middle
 * part is stressed. The texts are built from the discount on each render, and the rows are then
 * drawn from that list.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/**
 * Each text is a triple of before, stressed and after, and carries its own spaces because the
 * parts are joined as they stand. A discount of 15 gives "Get 15% off everything in your order".
 * as const keeps the triples as tuples and the image names as literals, which the destructuring
 * and the lookup in Resources.imgs.yk rely on. Image names also serve as row keys, so they must
 * differ.
 */
const benefitsOf = (discount: number) =>
  [
    {
      image: 'howItWorks1',
      size: 40,
      text: ['Get ', `${discount}% off everything`, ' in your order\n—no restrictions'],
    },
    {
      image: 'howItWorks2',
      size: 29,
      text: [
        'We start your cart with ',
        'personalized items each week',
        ', but you’ll always have access to our entire assortment',
      ],
    },
    {
      image: 'howItWorks3',
      size: 33,
      text: ['Skip or cancel your plan anytime, ', 'no commitment', ' needed'],
    },
  ] as const;

/** How subscribing works. `discount` is in per cent. */
export const YKSSHopupCommonInfo = ({ discount }: { discount: number }) => (
  <View style={styles.list}>
    {benefitsOf(discount).map(({ image, size, text: [before, stressed, after] }) => (
      <View key={image} style={styles.row}>
        <View style={styles.circle}>
          <Image source={Resources.imgs.yk[image]} style={{ width: scale(size), height: scale(size) }} />
        </View>
        <Text style={styles.text}>
          {before}
          <Text style={FontStyle.ParagraphSmallMed}>{stressed}</Text>
          {after}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * The circle's radius of 25 is half its side of 50; change them together, and keep the image sizes
 * small enough to fit inside.
 */
const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', gap: scale(24), marginVertical: scale(25) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(16) },
  circle: {
    width: scale(50),
    height: scale(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(25),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
    ...CommonStyles.shadowBlack10,
  },
  text: { ...FontStyle.ParagraphSmall, flex: 1 },
});
