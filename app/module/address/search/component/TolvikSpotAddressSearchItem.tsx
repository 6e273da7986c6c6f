/*
 * Shows a delivery point among the search results: a fixed label, the organisation's name with the
 * searched words marked, and the address in up to two lines. ResultRow supplies the layout and the
 * press handling, MarkedWords the highlighting.
 */
import { StyleSheet } from 'react-native';
import { Text, TolvikSpot } from '@/component';
import type { AddressRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { pointLine } from '../../common/addressTexts';
import { MarkedWords } from './MarkedWords';
import { ResultRow } from './ResultRow';

interface TolvikSpotAddressSearchItemProps {
  /**
   * Its `corporate_client_name` can be missing. The name line then gets an empty string, because
   * MarkedWords needs a string to slice.
   */
  point: AddressRecord;
  isFirst: boolean;
  query: readonly string[];
  /**
   * Receives the whole point, so a list can share one handler among its rows.
   */
  onPress: (point: AddressRecord) => void;
}

/** An organisation's delivery point. */
export const TolvikSpotAddressSearchItem = ({
  point,
  isFirst,
  query,
  onPress,
}: TolvikSpotAddressSearchItemProps) => (
  <ResultRow
    icon={<TolvikSpot />}
    isFirst={isFirst}
    rowTestID={`${point.corporate_client_name}_tolvik_spot`}
    onPress={() => onPress(point)}
  >
    <Text style={styles.kind}>TOLVIK SPOT</Text>
    <MarkedWords words={query}>{point.corporate_client_name ?? ''}</MarkedWords>
    <Text numberOfLines={2} style={styles.address}>
      {pointLine(point)}
    </Text>
  </ResultRow>
);

const styles = StyleSheet.create({
  kind: { ...FontStyle.EyebrowXSmallAlt, color: Color.Text.Interactive },
  address: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
