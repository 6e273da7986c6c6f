import type { ReactElement } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Check16, testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface AddressRowProps {
  icon: ReactElement;
  title?: string;
  detail?: string;
  isChosen?: boolean;
  chosenMark?: ReactElement;
  /** Shown at the end of the row. */
  end?: ReactElement;
  rowTestID: string;
  titleTestID?: string;
  detailTestID?: string;
  onPress: () => void;
}

/** A place to choose: its icon, its name and where it is. */
export const AddressRow = ({
  icon,
  title,
  detail,
  isChosen = false,
  chosenMark = <Check16 />,
  end = isChosen ? chosenMark : undefined,
  rowTestID,
  titleTestID,
  detailTestID,
  onPress,
}: AddressRowProps) => (
  <TouchableOpacity
    {...testID(rowTestID)}
    accessibilityRole="button"
    aria-selected={isChosen}
    activeOpacity={0.7}
    style={styles.row}
    onPress={onPress}
  >
    <View style={styles.icon}>{icon}</View>
    <View style={styles.texts}>
      {!!title && (
        <Text {...(titleTestID && testID(titleTestID))} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      )}
      {!!detail && (
        <Text {...(detailTestID && testID(detailTestID))} numberOfLines={2} style={styles.detail}>
          {detail}
        </Text>
      )}
    </View>
    {end && <View style={styles.end}>{end}</View>}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    minHeight: scale(72),
    marginHorizontal: scale(20),
    paddingVertical: scale(14),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Color.Border.Default,
  },
  icon: { width: scale(20), alignItems: 'center' },
  texts: { flex: 1, marginLeft: scale(14), gap: scale(2) },
  title: FontStyle.ParagraphSmallMed,
  detail: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  end: { marginLeft: scale(12) },
});
