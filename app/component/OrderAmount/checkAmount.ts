import type { Maybe } from '@/shared/format/Maybe';

/** Whether there is such an amount, and it isn't zero. */
export const checkAmount = (amount: Maybe<string>): boolean =>
  !!amount && amount !== '$0.00' && amount !== '-$0.00';
