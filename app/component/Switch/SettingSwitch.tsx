import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';
import { Switch, type SwitchProps } from './Switch';

export interface SettingSwitchProps extends Omit<
  SwitchProps,
  'accessibilityLabel' | 'onValueChange' | 'value'
> {
  title?: string;
  switchValue: boolean;
  onChange?: (value: boolean) => void;
  cellHeight?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A row of settings: a title and its switch. */
export const SettingSwitch = ({
  title = '',
  switchValue,
  onChange,
  cellHeight = scale(76),
  style,
  textStyle,
  ...texts
}: SettingSwitchProps) => (
  <View style={[styles.row, style, { height: cellHeight }]}>
    <Text style={[styles.title, textStyle]}>{title}</Text>
    <Switch {...texts} accessibilityLabel={title} value={switchValue} onValueChange={onChange} />
  </View>
);

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  title: { ...CommonStyles.forms, flex: 1, paddingRight: scale(16) },
});
