/*
 * Draws a small pressable mark with the spoken label "Clear". It doesn't know the field's text, so
 * `onPress` has to do the emptying.
 */
import type { ReactElement } from 'react';
import { Image, TouchableOpacity } from 'react-native';
import clearMark from '@/resources/icons/clear.png';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { testID } from '../testID';

interface ClearButtonProps {
  icon?: ReactElement;
  innerTestID?: string;
  onPress: () => void;
}

/**
 * Created once and shared by the buttons that get no `icon` of their own.
 */
const clearImage = <Image source={clearMark} style={{ width: scale(22), height: scale(22) }} />;

/** Empties the field at whose end it stands. */
export const ClearButton = ({ icon = clearImage, innerTestID, onPress }: ClearButtonProps) => (
  <TouchableOpacity
    accessibilityLabel="Clear"
    {...(innerTestID && testID(innerTestID))}
    accessibilityRole="button"
    hitSlop={CommonStyles.hitSlop20}
    onPress={onPress}
  >
    {icon}
  </TouchableOpacity>
);
