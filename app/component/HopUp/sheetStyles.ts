/*
 * Holds the look that sheets and dialogs share, so that their corners, shadow and close button
 * agree.
 */
import { StyleSheet } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/**
 * Sheets round only their top corners with this, dialogs all four.
 */
const radius = scale(4);

/** Styles shared by all sheets and dialogs. */
export const sheetStyles = StyleSheet.create({
  sheet: {
    width: '100%',
    backgroundColor: CommonStyles.color.brightWhite,
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    ...CommonStyles.shadow,
  },
  dialog: { borderRadius: radius, paddingBottom: 0 },
  close: { position: 'absolute', right: scale(19), width: scale(40), height: scale(40) },
});
