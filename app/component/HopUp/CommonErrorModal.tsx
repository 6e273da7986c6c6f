/*
 * Shows an error under a title bar, with one optional button. The bar's close control calls
 * `onDismiss` and nothing else, so taking the dialog off the screen rests with the callback
 * supplied; the button goes back by itself and does not call `onDismiss`. Both handlers pass
 * through the shared guard, so a double tap counts once.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { Button } from '../Button/Button';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { HopUpBar } from './HopUpBar';

export interface CommonErrorModalProps {
  title?: string;
  description?: string;
  btnTitle?: string;
  onPress?: () => void;
  btnStyle?: StyleProp<ViewStyle>;
  btnTxtStyle?: StyleProp<TextStyle>;
  btnDisabled?: boolean;
  /**
   * Names the whole dialog; the button keeps the fixed ID `first button`.
   */
  innerTestID?: string;
  onDismiss?: () => void;
}

/** An error dialog. Its one button closes it and calls `onPress` without a delay. */
export const CommonErrorModal = ({
  title,
  description,
  btnTitle,
  onPress,
  btnStyle,
  btnTxtStyle,
  btnDisabled,
  innerTestID,
  onDismiss,
}: CommonErrorModalProps) => (
  <View {...testID(innerTestID || 'UNNAMED_HOPUP')} style={styles.frame}>
    <HopUpBar onClosePress={guarded(() => onDismiss?.())} />
    <View style={styles.content}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.description}>{description}</Text>
      {!!btnTitle && (
        <Button
          innerTestID="first button"
          disabled={btnDisabled}
          style={[styles.button, btnStyle]}
          txtStyle={[styles.label, btnTxtStyle]}
          onPress={guarded(() => {
            // Going back comes first because the dialog is still on top here; after `onPress`, a
            // page that it had opened would be the one removed. `onPress` then runs within the
            // same press, unlike the callbacks of ActionSheet's buttons, which wait 200 ms.
            Navigation.goBack();
            onPress?.();
          })}
        >
          {btnTitle}
        </Button>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { width: '100%', backgroundColor: CommonStyles.color.brightWhite },
  content: { paddingVertical: scale(30), paddingHorizontal: CommonStyles.padding },
  title: { ...CommonStyles.heading2, color: CommonStyles.color.black },
  description: { ...CommonStyles.body1, color: CommonStyles.color.black, marginTop: scale(12) },
  button: { width: '100%', marginTop: scale(30), backgroundColor: CommonStyles.color.forestGreen },
  label: { color: CommonStyles.color.brightWhite },
});
