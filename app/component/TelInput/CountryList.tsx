import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Check16 } from '../icon/checkMarks';
import { Text } from '../Text/Text';
import type { Country } from './countries';

export interface CountryListProps {
  data: readonly Country[];
  /** Identifies the selected country. */
  countyCode: string;
  changePhoneType: (countyCode: string) => void;
}

const rowHeight = scale(54);

export const CountryList = ({ data, countyCode, changePhoneType }: CountryListProps) => (
  <FlatList
    data={data}
    keyExtractor={(country) => country.countyCode}
    getItemLayout={(_data, index) => ({ index, length: rowHeight, offset: rowHeight * index })}
    initialScrollIndex={Math.max(
      0,
      data.findIndex((country) => country.countyCode === countyCode),
    )}
    showsVerticalScrollIndicator={false}
    renderItem={({ item }) => (
      <Row
        country={item}
        isChosen={item.countyCode === countyCode}
        onPress={() => changePhoneType(item.countyCode)}
      />
    )}
  />
);

interface RowProps {
  country: Country;
  isChosen: boolean;
  onPress: () => void;
}

const Row = ({ country: { flag, countryName, callingCode }, isChosen, onPress }: RowProps) => (
  <Pressable role="option" aria-selected={isChosen} style={styles.row} onPress={onPress}>
    <Text numberOfLines={1} style={styles.name}>
      {flag} {countryName}
    </Text>
    <Text style={styles.callingCode}>{callingCode}</Text>
    <View style={styles.mark}>{isChosen && <Check16 />}</View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rowHeight,
    paddingHorizontal: scale(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Color.Border.Default,
  },
  name: { ...FontStyle.ParagraphMedium, flex: 1 },
  callingCode: { ...FontStyle.ParagraphMedium, marginHorizontal: scale(12), color: Color.Text.Subtle },
  mark: { width: scale(16) },
});
