import { useEffect, useEffectEvent, useState } from 'react';
import { useKeyboard } from '@/component/Keyboard/useKeyboard';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { SmsUtil } from '@/platform/native/SmsUtil';
import { isIos } from '@/platform/os';
import { carryOn } from '@/service/carryOn';
import { emitterKeys } from '@/service/navigation/emitterKeys';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { LayoutAnimationUtil } from '@/shared/LayoutAnimationUtil';
import { CODE_LENGTH, nextCode } from './LoginUtil';
import type { BlockAuthenticationAttemptsPage } from './type';

/** Whether the customer has tried too often on this page. Lasts until the page ends it. */
export function useAttemptsBlock(page: BlockAuthenticationAttemptsPage) {
  const [isBlocked, setIsBlocked] = useState(false);
  useDeviceEvent(EventKeysConfig.BLOCK_AUTHENTICATION_ATTEMPTS, (blockedPage) => {
    if (blockedPage === page) setIsBlocked(true);
  });
  return { isBlocked, endBlock: () => setIsBlocked(false) };
}

/** What the customer has typed on a page that too many attempts can block; every change ends the block. */
export function useBlockableForm<Form extends object>(page: BlockAuthenticationAttemptsPage, empty: Form) {
  const [form, setForm] = useState(empty);
  const { isBlocked, endBlock } = useAttemptsBlock(page);
  const change = (fields: Partial<Form>) => {
    endBlock();
    setForm((current) => ({ ...current, ...fields }));
  };
  return { form, change, isBlocked };
}

export function useIsKeyboardShown(): boolean {
  const [isShown, setIsShown] = useState(false);
  const follow = (next: boolean) => {
    if (isIos && next !== isShown) LayoutAnimationUtil.easeInEaseOut();
    setIsShown(next);
  };
  useKeyboard(isIos ? 'keyboardWillShow' : 'keyboardDidShow', () => follow(true));
  useKeyboard(isIos ? 'keyboardWillHide' : 'keyboardDidHide', () => follow(false));
  return isShown;
}

/** Empties the password on the e-mail login below, once this page covers it. */
export function useClearLoginPassword(): void {
  useEffect(() => {
    const timer = setTimeout(() => DeviceEvents.emit(emitterKeys.CLEAR_LOGIN_PASSWORD), 100);
    return () => clearTimeout(timer);
  }, []);
}

/** Errors of the SMS reader are only logged: the customer can still type the code. */
const callSmsReader = (step: () => void): void => void carryOn('SMS_CODE', step);

export const restartSmsReader = (setCode: (code: string) => void): void =>
  callSmsReader(() => SmsUtil.reStartListener(setCode));

interface CodeEntryOptions {
  /** Called with each complete code. */
  onComplete?: (code: string) => void;
  /** Lets the phone read the code from a text message. */
  readsSms?: boolean;
}

export function useCodeEntry({ onComplete, readsSms = true }: CodeEntryOptions) {
  const [code, setCode] = useState('');
  const submit = useEffectEvent((complete: string) => onComplete?.(complete));

  useEffect(() => {
    if (code.length === CODE_LENGTH) submit(code);
  }, [code]);

  useEffect(() => {
    if (!readsSms) return;
    callSmsReader(() => SmsUtil.startListener(setCode));
    return () => callSmsReader(() => SmsUtil.removeListener());
  }, [readsSms]);

  return { code, setCode, enter: (text: string) => setCode((current) => nextCode(current, text)) };
}

const SEND_LOCK_TIME = 10_000;

/** Keeps the customer from asking for a code right after the last one. A code page starts locked. */
export function useSendLock({ startsLocked = true } = {}) {
  const [sends, setSends] = useState(0);
  const [unlockedAfter, setUnlockedAfter] = useState(startsLocked ? undefined : 0);

  useEffect(() => {
    const timer = setTimeout(() => setUnlockedAfter(sends), SEND_LOCK_TIME);
    return () => clearTimeout(timer);
  }, [sends]);

  return {
    isLocked: unlockedAfter !== sends,
    hasSent: sends > 0,
    lock: () => setSends(sends + 1),
    unlock: () => setUnlockedAfter(sends),
  };
}
