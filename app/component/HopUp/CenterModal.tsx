/*
 * Shows a notice with an optional title, paragraphs and up to two buttons, and a close control
 * that is present in each case. The `centered` flag from the modal container adds the dialog frame
 * and switches the title style. As in ActionSheet, the remaining props go to HopUpButtons, and the
 * close control calls `dismissHopUp` with both hooks.
 */
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { CloseButton } from './CloseButton';
import { dismissHopUp, type HopUpHooks } from './closing';
import { HopUpButtons, type HopUpButtonsProps } from './HopUpButtons';
import { sheetStyles } from './sheetStyles';
import { TextRuns, type TextRun } from './TextRuns';

/**
 * `textTransform` is taken out of the type, so callers cannot choose the letter case and
 * HopUpButtons receives it as undefined.
 */
export interface CenterModalProps extends Omit<HopUpButtonsProps, 'textTransform'>, HopUpHooks {
  title?: string;
  description?: string;
  /** A paragraph of runs; those of the type "bold" are black and bold. */
  descriptionArray?: readonly TextRun[];
  pageTestID?: string;
  /** Set by the modal container when the dialog stands in the middle. */
  centered?: boolean;
}

/** A notice in the middle of the screen. */
export function CenterModal({
  title,
  description,
  descriptionArray = [],
  pageTestID,
  centered = false,
  onDismiss,
  onClose,
  ...buttons
}: CenterModalProps) {
  // `styles.dialog` stands last, so its paddings win over the same keys in the shared styles,
  // centred or not. ActionSheet has the opposite order, with the shared dialog style last.
  return (
    <View
      {...testID(pageTestID || 'UNNAMED_HOPUP')}
      style={[sheetStyles.sheet, centered && sheetStyles.dialog, styles.dialog]}
    >
      {!!title && (
        <Text role="heading" style={centered ? styles.largeTitle : CommonStyles.heading3}>
          {title}
        </Text>
      )}
      {!!description && <Text style={styles.paragraph}>{description}</Text>}
      {descriptionArray.length > 0 && (
        <TextRuns runs={descriptionArray} boldType="bold" style={styles.paragraph} />
      )}
      <HopUpButtons {...buttons} style={styles.buttons} />
      <CloseButton
        style={[sheetStyles.close, styles.close]}
        onPress={() => dismissHopUp({ onDismiss, onClose })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: { paddingTop: scale(58), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(16) },
  close: { top: scale(16.5) },
  largeTitle: { ...CommonStyles.heading2, color: CommonStyles.color.black },
  paragraph: { ...CommonStyles.body2, color: CommonStyles.color.black60, marginTop: scale(12) },
  buttons: { marginTop: scale(24), gap: scale(10) },
});
