import { useEffect, useEffectEvent, useState } from 'react';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { SmsUtil } from '@/platform/native/SmsUtil';
import { carryOn } from '@/service/carryOn';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { CODE_LENGTH, nextCode } from './LoginUtil';
import type { BlockAuthenticationAttemptsPage } from './type';

/** Whether the customer has tried too often on this page. Lasts until the page ends it. */
export function useAttemptsBlock(page: BlockAuthenticationAttemptsPage) {
  const [isBlocked, setIsBlocked] = useState(false);

  useEffect(() => {
    const subscription = DeviceEvents.addListener(
      EventKeysConfig.BLOCK_AUTHENTICATION_ATTEMPTS,
      (blockedPage) => {
        if (blockedPage === page) setIsBlocked(true);
      },
    );
    return () => subscription.remove();
  }, [page]);

  return { isBlocked, endBlock: () => setIsBlocked(false) };
}

/** Errors of the SMS listener are only logged: the customer can still type the code. */
const listen = (step: () => void): void => void carryOn('SMS_CODE', step);

/** The code that the customer types or the phone reads from a text message; each complete one is submitted. */
export function useCodeEntry(onComplete: (code: string) => void) {
  const [code, setCode] = useState('');
  const submit = useEffectEvent(onComplete);

  useEffect(() => {
    if (code.length === CODE_LENGTH) submit(code);
  }, [code]);

  useEffect(() => {
    listen(() => SmsUtil.startListener(setCode));
    return () => listen(() => SmsUtil.removeListener());
  }, []);

  return {
    code,
    enter: (text: string) => setCode((current) => nextCode(current, text)),
    awaitNewCode: () => listen(() => SmsUtil.reStartListener(setCode)),
  };
}

const RESEND_LOCK_TIME = 10_000;

/** Keeps the customer from asking for a new code right after the page has opened or the last one was sent. */
export function useResendLock() {
  const [resends, setResends] = useState(0);
  const [waitedAfter, setWaitedAfter] = useState<number>();

  useEffect(() => {
    const timer = setTimeout(() => setWaitedAfter(resends), RESEND_LOCK_TIME);
    return () => clearTimeout(timer);
  }, [resends]);

  return {
    isLocked: waitedAfter !== resends,
    hasResent: resends > 0,
    lock: () => setResends(resends + 1),
  };
}
