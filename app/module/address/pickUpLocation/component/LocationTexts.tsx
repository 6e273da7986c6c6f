import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import type { HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface LocationTextsProps {
  item: HdrItemRecord;
  /** The name represents the card, which can be tapped. */
  isButton?: boolean;
  /** Shown below the address. */
  children?: ReactNode;
}

/** A location's name and address, as its cards show them. */
export const LocationTexts = ({ item, isButton = false, children }: LocationTextsProps) => (
  <View style={styles.texts}>
    <Text role={isButton ? 'button' : undefined} numberOfLines={2} style={styles.name}>
      {item.name}
    </Text>
    <Text numberOfLines={2} style={styles.line}>
      {item.formatted_address_line1}
    </Text>
    <Text style={styles.line}>{item.formatted_address_line2}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  texts: { flex: 1 },
  name: { ...FontStyle.ParagraphSmallMed, marginBottom: scale(2) },
  line: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
