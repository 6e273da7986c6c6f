/*
 * Draws one prediction as a row, with the searched words marked in its main text and a single line
 * of secondary text if there is any. A tap dispatches selectItem, which requests the details of
 * the place and then checks its address.
 */
import { StyleSheet } from 'react-native';
import { MapPin, Text } from '@/component';
import { dispatch } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { addressSearchActions } from '../../index';
import type { PredictionRecord } from '../type';
import { MarkedWords } from './MarkedWords';
import { ResultRow } from './ResultRow';

interface AddressPredictionItemProps {
  prediction: PredictionRecord;
  /**
   * Position among the predictions, from 0. It numbers the row's test ID.
   */
  index: number;
  /**
   * Words of the search that found this prediction, which may lag behind the field.
   */
  query: readonly string[];
}

export const AddressPredictionItem = ({ prediction, index, query }: AddressPredictionItemProps) => (
  <ResultRow
    icon={<MapPin color="Icon.Default" />}
    isFirst={index === 0}
    rowTestID={`matched_address_${index}`}
    onPress={() => dispatch(addressSearchActions.selectItem(prediction))}
  >
    <MarkedWords words={query} innerTestID="matched_address_text">
      {prediction.main_text ?? ''}
    </MarkedWords>
    {!!prediction.secondary_text && (
      <Text numberOfLines={1} style={styles.area}>
        {prediction.secondary_text}
      </Text>
    )}
  </ResultRow>
);

const styles = StyleSheet.create({ area: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle } });
