import { useEffect, useEffectEvent, useState } from 'react';
import { SmsUtil } from '@/platform/native/SmsUtil';
import { carryOn } from '@/service/carryOn';
import { CODE_LENGTH, nextCode } from '../LoginUtil';

/** Customers can type the code on every phone, also where none is read from a message. */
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
