/*
 * Draws one reason as a pressable row whose role decides both what assistive technology announces
 * and whether a radio or a checkbox is drawn.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckboxIcon, Text } from '@/component';
import { Radio } from '@/component/Radio/Radio';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { YKReasonCodeRecord } from '../type';

interface ReasonRowProps {
  reason: YKReasonCodeRecord;
  role: 'checkbox' | 'radio';
  /**
   * Held by the caller; a press changes nothing here until this prop does.
   */
  isChosen: boolean;
  onPress: () => void;
}

export const ReasonRow = ({ reason, role, isChosen, onPress }: ReasonRowProps) => (
  <Pressable role={role} aria-checked={isChosen} style={styles.row} onPress={onPress}>
    <View>
      {role === 'radio' ? <Radio checked={isChosen} /> : <CheckboxIcon selected={isChosen} isFill />}
    </View>
    <Text style={styles.text}>{reason.description}</Text>
  </Pressable>
);

/**
 * The text takes the width left beside the icon, so a long description wraps instead of running
 * off the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingVertical: scale(14),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.Border.Default,
  },
  text: { ...FontStyle.ParagraphSmall, flex: 1 },
});
