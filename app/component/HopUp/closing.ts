import { useState } from 'react';
import { Navigation } from '@/service/Navigation';
import { PreventDoublePress, throttle } from '@/shared/PreventDoublePress';

/** The callbacks that the modal container passes to its content. */
export interface HopUpHooks {
  onDismiss?: () => void;
  onClose?: () => void;
}

const closingTime = 200;

/** Closes the hop-up first, so that what the handler opens starts from the screen beneath. */
export const pressHopUpButton = (handler?: () => void): void =>
  PreventDoublePress.onPress(() => {
    Navigation.goBack();
    if (handler) {
      setTimeout(handler, closingTime);
    }
  });

export const dismissHopUp = ({ onDismiss, onClose }: HopUpHooks): void =>
  PreventDoublePress.onPress(() => {
    onDismiss?.();
    if (onClose) {
      setTimeout(onClose, closingTime);
    }
  });

/** For a control that only its own last press can block: the app-wide guard neither stops it nor learns of it. */
export function useOwnGuard(handler?: () => void): () => void {
  const [press] = useState(() =>
    throttle({ interval: PreventDoublePress.intervalsTime }, (run?: () => void) => run?.()),
  );
  return () => press(handler);
}
