/*
 * Lays out a title, the caller's content, two choices and a close button, and lets a single press
 * through. Both choices run through choose, which logs the click, leaves the sheet and then acts.
 * The close button shares the same lock but runs just onDismiss. The lock lasts as long as the
 * mounted sheet, so a newly opened one starts unlocked.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CartEvent } from '../../CartEvent';
import type { ReorderPageSource, ReorderParams } from '../../type';

/**
 * Generic because the check answers with different records for different kinds of order, and each
 * sheet names the one it reads.
 */
export interface ConfirmLocationProps<CheckResponse> extends ReorderParams {
  checkResponse: CheckResponse;
  onDismiss?: () => void;
}

interface LocationSheetProps {
  title: string;
  pageSource: ReorderPageSource;
  secondaryText: string;
  onContinue: () => void;
  onSecondaryPress: () => void;
  onDismiss?: () => void;
  children: ReactNode;
}

/** The frame of a reorder's location sheets. It takes one press, so that an order is never converted twice. */
export function LocationSheet(props: LocationSheetProps) {
  const { title, pageSource, secondaryText, onContinue, onSecondaryPress, onDismiss, children } = props;
  // A ref changes at once. With state, a second press before the next render would still see false
  // and get through.
  const isPressed = useRef(false);
  useEffect(() => CartEvent.reorderLocationModalShow(pageSource), [pageSource]);

  // Sets the lock before it runs the action, so a press that arrives while the action is at work
  // is dropped too.
  const once = (action?: () => void) => {
    if (isPressed.current) return;
    isPressed.current = true;
    action?.();
  };
  const choose = (action: () => void) =>
    once(() => {
      CartEvent.reorderLocationModalClick(pageSource);
      // Has to come before the action, which may open a page such as the address list. Going back
      // afterwards would leave that page instead of this sheet.
      Navigation.goBack();
      action();
    });

  return (
    <View style={[sheetStyles.sheet, styles.sheet]}>
      <Text role="heading" style={CommonStyles.heading3}>
        {title}
      </Text>
      {children}
      <View style={styles.buttons}>
        <Button type="primary" style={styles.button} onPress={() => choose(onContinue)}>
          CONTINUE TO CART
        </Button>
        <Button type="plain" style={styles.button} onPress={() => choose(onSecondaryPress)}>
          {secondaryText}
        </Button>
      </View>
      <CloseButton
        icon={<X16 />}
        style={[sheetStyles.close, styles.close]}
        onPress={() => PreventDoublePress.onPress(() => once(onDismiss))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(58), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(34) },
  close: { top: scale(19) },
  buttons: { marginTop: scale(30), gap: scale(12) },
  button: { width: '100%' },
});
