/*
 * Shows a message in a sheet with a close button and, if a text for it is given, one main button.
 * That button goes through `pressHopUpButton`, while the cross calls `onDismiss` directly.
 */
import { StyleSheet, View } from 'react-native';
import { Button, testID, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { pressHopUpButton } from '@/component/HopUp/closing';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { CommonStyles } from '@/shared/CommonStyles';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';

interface NoSelectModalProps {
  description: string;
  /**
   * Without a text, or with an empty one, there is no button and the cross is the way out.
   */
  buttonText?: string;
  /** Runs only for the button "ADD PAYMENT METHOD"; any other just closes the hop-up. */
  onPress?: () => void;
  pageTestID?: string;
  onDismiss: () => void;
}

export function NoSelectModal(props: NoSelectModalProps) {
  const { description, buttonText, onPress, pageTestID = 'UNNAMED HOPUP', onDismiss } = props;
  // The text itself decides what the button does. A caller that passes another wording gets a
  // button that ignores its `onPress`.
  const addsMethod = buttonText === PromptConfig.NO_SELECT_PAYMENT_BUTTON_TITLE;

  return (
    <View {...testID(pageTestID)} style={[sheetStyles.sheet, styles.sheet]}>
      <Text role="heading" style={CommonStyles.heading3}>
        {description}
      </Text>
      {!!buttonText && (
        <Button
          type="primary"
          innerTestID="add_payment_method_button"
          style={styles.button}
          onPress={() => pressHopUpButton(addsMethod ? onPress : undefined)}
        >
          {buttonText}
        </Button>
      )}
      <CloseButton style={[sheetStyles.close, styles.close]} onPress={onDismiss} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(58), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(34) },
  button: { marginTop: scale(30) },
  close: { top: scale(19) },
});
