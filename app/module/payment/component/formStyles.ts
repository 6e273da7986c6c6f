import { StyleSheet } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/** Shared by the forms that add and edit a card. */
export const formStyles = StyleSheet.create({
  page: { paddingTop: scale(24), paddingHorizontal: CommonStyles.padding },
  field: { marginBottom: scale(20) },
  row: { flexDirection: 'row', gap: scale(16) },
  half: { flex: 1 },
  footer: {
    gap: scale(8),
    paddingTop: scale(16),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(34),
  },
});
