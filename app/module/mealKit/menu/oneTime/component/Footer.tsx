/*
 * Closes the menu list with the dietary tags and, where subscriptions are enabled, a banner for
 * the subscription plan. Both depend on the discount in the weeks' response, and the banner's
 * button leads to the landing page with its click source.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { YKLandingPageClickSource } from '../../../common/sources';
import type { YKCycleDataRecord } from '../../../common/type';
import { openLandingPage } from '../navigation';
import { DietaryTags } from './DietaryTags';

/**
 * The discount is a whole percentage, not a fraction: 15 gives "Enjoy 15% off". The line breaks
 * are fixed in the texts.
 */
const UpSell = ({ discount }: { discount: number }) => (
  <View style={styles.upsell}>
    <Image source={Resources.icons.yk.rdpFooterBg} style={styles.background} />
    <Text style={styles.title}>{`Enjoy ${discount}% off with a \n Yarrowby plan`}</Text>
    <Text style={styles.text}>
      {`That's ${discount}% off everything. No \n commitments ever and cancel anytime.`}
    </Text>
    <Button
      type="primary"
      size="small"
      style={styles.button}
      onPress={() => openLandingPage(YKLandingPageClickSource.BOTTOM_UPSELL_BANNER)}
    >
      Learn more
    </Button>
  </View>
);

export function Footer({ ykCycleData }: { ykCycleData: YKCycleDataRecord }) {
  // Tested by type and not by truth, so a discount of 0 still shows the footer. Without a number
  // even the dietary tags are left out.
  const { subscribe_and_save_discount: discount, enable_yk_subscription } = ykCycleData;
  return typeof discount === 'number' ? (
    <>
      <DietaryTags />
      {enable_yk_subscription && <UpSell discount={discount} />}
    </>
  ) : null;
}

/**
 * The picture is positioned absolutely and rendered first, so it lies behind the texts; the hidden
 * overflow cuts off what extends past the banner.
 */
const styles = StyleSheet.create({
  upsell: {
    alignItems: 'center',
    gap: scale(14),
    overflow: 'hidden',
    paddingHorizontal: scale(42),
    paddingVertical: scale(24),
    backgroundColor: Color.Surface.Yarrowby,
  },
  background: {
    position: 'absolute',
    bottom: 0,
    left: -scale(7),
    width: scale(387),
    height: scale(126),
  },
  title: { ...FontStyle.HeadingXSmall, textAlign: 'center' },
  text: { ...FontStyle.ParagraphXSmall, textAlign: 'center' },
  button: { width: scale(117) },
});
