/*
 * Holds the wait list form and decides whether it can be sent. Typing goes through `change`, which
 * replaces the form object; a device event about too many attempts remembers the object that was
 * current. Comparing the two objects gives the block, so no step is needed to lift it.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { DeviceEvents } from '../../../platform/DeviceEvents';
import { deepEqual } from '../../../shared/deepEqual';
import { EventKeysConfig } from '../../../shared/EventKeysConfig';
import { PhoneUtil } from '../../../shared/PhoneUtil';
import { PromptConfig } from '../../../shared/PromptConfig';
import { RegexpUtil } from '../../../shared/RegexpUtil';
import { BlockAuthenticationAttemptsPage } from '../../login';
import { checkAccountName } from '../../register';

const emptyForm = { first_name: '', last_name: '', email: '', phone: '', country_calling_code: '' };

type Form = typeof emptyForm;

export const checkEmail = (email: string): string | undefined =>
  RegexpUtil.regexpEmail(email) ? undefined : PromptConfig.EMAIL_INVALID_MESSAGE;

/**
 * The name and email checks return a message when something is wrong, so a missing message means
 * valid. The phone is checked with its calling code in front.
 */
const isComplete = ({ first_name, last_name, email, phone, country_calling_code }: Form): boolean =>
  !checkAccountName(first_name) &&
  !checkAccountName(last_name) &&
  !checkEmail(email) &&
  PhoneUtil.validatePhoneNumber(country_calling_code + phone);

/** What the customer has typed. After too many attempts the form is blocked until something in it changes. */
export function useWaitListForm() {
  const [form, setForm] = useState(emptyForm);
  const [blockedForm, setBlockedForm] = useState<Form>();
  // Compares identity, not content: typing a letter and deleting it again makes new objects, and
  // the block stays lifted.
  const isBlocked = form === blockedForm;
  const change = (fields: Partial<Form>) => {
    const next = { ...form, ...fields };
    // Without this check, setting the same values again would make a new object and end a block
    // though nothing had changed.
    if (!deepEqual(form, next)) setForm(next);
  };

  // An effect event sees the latest form, while the listener below is registered just once.
  const block = useEffectEvent((page: number) => {
    if (page === BlockAuthenticationAttemptsPage.JoinWaitList) setBlockedForm(form);
  });
  useEffect(() => {
    const blocks = DeviceEvents.addListener(EventKeysConfig.BLOCK_AUTHENTICATION_ATTEMPTS, (page) =>
      block(page),
    );
    return () => blocks.remove();
  }, []);

  return { form, change, isBlocked, canJoin: !isBlocked && isComplete(form) };
}
