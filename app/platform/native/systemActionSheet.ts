/*
 * Passes options to React Native's iOS action sheet; on Android the exported value is undefined,
 * so callers must check it before calling.
 */
import { ActionSheetIOS } from 'react-native';
import { isIos } from '../os';

export type ShowSystemActionSheet = (
  options: string[],
  cancelButtonIndex: number,
  onChoose: (index: number) => void,
) => void;

/** Only an iPhone has one. */
export const showSystemActionSheet: ShowSystemActionSheet | undefined = isIos
  ? (options, cancelButtonIndex, onChoose) =>
      ActionSheetIOS.showActionSheetWithOptions({ options, cancelButtonIndex }, onChoose)
  : undefined;
