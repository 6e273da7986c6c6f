/*
 * Keeps the wait list form's values and works out whether they can be sent. The block after too
 * many attempts lives in `useAttemptsBlock`, so `change` has to end it explicitly.
 */
import { useState } from 'react';
import {
  BlockAuthenticationAttemptsPage,
  checkAccountName,
  checkEmail,
  useAttemptsBlock,
} from '@/module/login';
import { deepEqual } from '@/shared/deepEqual';
import { PhoneUtil } from '@/shared/PhoneUtil';

const emptyForm = { first_name: '', last_name: '', email: '', phone: '', country_calling_code: '' };

type Form = typeof emptyForm;

/**
 * The three checks return something truthy for a bad value, hence the negations.
 */
const isComplete = ({ first_name, last_name, email, phone, country_calling_code }: Form): boolean =>
  !checkAccountName(first_name) &&
  !checkAccountName(last_name) &&
  !checkEmail(email) &&
  PhoneUtil.validatePhoneNumber(country_calling_code + phone);

/** What the customer has typed. After too many attempts the form is blocked until something in it changes. */
export function useWaitListForm() {
  const [form, setForm] = useState(emptyForm);
  const { isBlocked, endBlock } = useAttemptsBlock(BlockAuthenticationAttemptsPage.JoinWaitList);
  const change = (fields: Partial<Form>) => {
    const next = { ...form, ...fields };
    // Returning early also leaves a block in place when the values are the same as before.
    if (deepEqual(form, next)) return;
    setForm(next);
    endBlock();
  };

  return { form, change, isBlocked, canJoin: !isBlocked && isComplete(form) };
}
