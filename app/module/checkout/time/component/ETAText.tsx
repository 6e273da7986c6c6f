/*
 * Shows an estimate as text, with a lightning icon when it is a fast one and the earlier estimate
 * struck through above it when there is one.
 */
import { StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { hybridSvg } from '@/resources/icons/featureSvg';
import { scale } from '@/shared/scale';
import { sectionStyles } from '../../component/sectionStyles';

interface ETATextProps {
  ETA: string;
  originalETA?: string | null;
  isFast: boolean;
  innerTestID?: string;
}

export function ETAText({ ETA, originalETA, isFast, innerTestID }: ETATextProps) {
  // Spread into both texts, so the struck estimate and the current one carry the same test ID.
  // Without innerTestID nothing is added.
  const id = innerTestID ? testID(innerTestID) : {};
  return (
    <View style={styles.lines}>
      {!!originalETA && (
        <Text {...id} style={[sectionStyles.note, styles.struck]}>
          {originalETA}
        </Text>
      )}
      <View style={styles.line}>
        {isFast && <CommonIcon xml={hybridSvg.lightning_24} width={20} height={20} />}
        <Text {...id} style={sectionStyles.text}>
          {ETA}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { alignItems: 'flex-end' },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(2) },
  struck: { textDecorationLine: 'line-through' },
});
