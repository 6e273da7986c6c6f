/*
 * Shows an arrival estimate, with a lightning mark before it when a fast-pass range is given; the
 * wording comes from etaText.
 */
import { StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { hybridSvg } from '@/resources/icons/featureSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { type Estimates, etaText } from './etaText';

/**
 * The test id is a prefix: "A_estimate_time" becomes "A_estimate_time_text_on_rlp". It is split
 * off from the props, and what remains goes to etaText as a whole.
 */
interface ETAProps extends Estimates {
  innerTestID: string;
}

/** When the food would be there. */
export const ETA = ({ innerTestID, ...estimates }: ETAProps) => (
  <View style={styles.row}>
    {!!estimates.fasPassTimeRange && (
      <View {...testID('membership_lightening_icon_on_rlp')} style={styles.mark}>
        <CommonIcon xml={hybridSvg.lightning_14} width={12} height={12} />
      </View>
    )}
    <Text {...testID(`${innerTestID}_text_on_rlp`)} style={styles.text}>
      {etaText(estimates)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  mark: { marginRight: scale(4) },
  text: { ...FontStyle.ParagraphXSmallMed, color: CommonStyles.Text.Default },
});
