import { StyleSheet, View } from 'react-native';

import { scale } from '../../../../shared/scale';
import type { RLPUpsellSource } from '../../type';

interface RLPUpsellProps {
  source: RLPUpsellSource;
}

/** Leads beyond an organisation's delivery point; elsewhere only the space at the end of the list. */
export const RLPUpsell = (_props: RLPUpsellProps) => <View style={styles.space} />;

const styles = StyleSheet.create({ space: { height: scale(38) } });
