/*
 * Answers the back button while the tabs have the focus. A running timer is the only state: it
 * means that one press has been made and the next one leaves the app.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { leaveApp, onBackButton } from '@/platform/native/hardwareBackButton';
import { isAndroid } from '@/platform/os';
import { Navigation } from '@/service/Navigation';

/**
 * In milliseconds; 250 longer than the message is shown, so a press just after it fades still
 * counts.
 */
const armedTime = 1250;

/** Android's back button never leaves the tabs for another page; pressed twice, it leaves the app. */
export function useHandleBackAction(): void {
  useFocusEffect(
    useCallback(() => {
      if (!isAndroid) {
        return undefined;
      }
      let disarm: ReturnType<typeof setTimeout> | undefined;
      const subscription = onBackButton(() => {
        if (disarm === undefined) {
          Navigation.message('Click again to exit app', 'NORMAL', 1000);
          disarm = setTimeout(() => (disarm = undefined), armedTime);
        } else {
          leaveApp();
        }
        return true;
      });
      return () => {
        // A press made before the focus was lost doesn't count after the return.
        clearTimeout(disarm);
        subscription.remove();
      };
    }, []),
  );
}
