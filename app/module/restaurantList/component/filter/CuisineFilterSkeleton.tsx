import { StyleSheet, View } from 'react-native';
import { SvgMarkup } from '@/component/icon/SvgMarkup';
import { Sheen } from '@/component/Skeleton/Sheen';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/** A white card with openings for the image, the name, a text, a line and the last words. */
const card = `<svg viewBox="0 0 315 386" preserveAspectRatio="none" xmlns="http://www.w3.org/2000/svg">
  <path fill="white" fill-rule="evenodd" d="M0 0H315V386H0ZM0 0V213H315V0ZM16 233V255H180V233ZM16 267V283H299V267ZM16 291V307H240V291ZM16 325V326H299V325ZM16 344V362H140V344Z"/>
</svg>`;

/** Shown in place of a cuisine result while it loads. */
export const CuisineFilterSkeleton = () => (
  <View style={styles.card}>
    <Sheen
      width={CommonStyles.width - 2 * CommonStyles.padding}
      height={scale(386)}
      duration={1000}
      rest={1000}
    >
      <SvgMarkup xml={card} width="100%" height="100%" />
    </Sheen>
  </View>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: CommonStyles.padding, borderRadius: scale(8), overflow: 'hidden' },
});
