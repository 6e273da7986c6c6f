/*
 * Shows the amount saved through a subscription beside the logo, and nothing when there is no
 * amount. Both figures are printed as given, with no calculation here: "$8.40" and 10 read "$8.40
 * saved with Subscribe & Save 10%".
 */
import { StyleSheet, View } from 'react-native';
import { Text, YKSmallLogo } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

/** `discount` is in per cent. */
export const SavingsBand = ({ saved, discount }: { saved: Maybe<string>; discount: number }) =>
  saved ? (
    <View style={styles.band}>
      <YKSmallLogo />
      <Text style={styles.text}>
        <Text style={FontStyle.ParagraphXSmallMed}>{saved}</Text>
        {` saved with Subscribe & Save ${discount}%`}
      </Text>
    </View>
  ) : null;

/**
 * flex: 1 gives the text the width left beside the logo, so a long sentence wraps inside the band.
 */
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingHorizontal: scale(24),
    paddingVertical: scale(12),
    backgroundColor: Color.Surface.Yarrowby,
  },
  text: { ...FontStyle.ParagraphXSmall, flex: 1 },
});
