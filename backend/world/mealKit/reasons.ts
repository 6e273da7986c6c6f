/*
 * Numbers the reasons for skipping a week or canceling the plan, and checks the numbers a client
 * sends back against the same lists.
 */
import type { YKReasonCodeRecord } from '@/module/mealKit/subscription/type';
import { BackendError } from '../../BackendError';

type Reason = readonly [description: string, ...details: string[]];

/**
 * Codes come from positions, so inserting a reason renumbers those after it. "Not enough variety",
 * the first detail of the second CANCEL reason, gets CANCEL_2_1 and C21, with CANCEL_2_0 as its
 * parent.
 */
const listOf = (prefix: string, reasons: readonly Reason[]): YKReasonCodeRecord[] =>
  reasons.flatMap((descriptions, index) =>
    descriptions.map((description, at) => ({
      code: `${prefix}_${index + 1}_${at}`,
      code_number: `${prefix[0]}${index + 1}${at}`,
      description,
      parent_code: at === 0 ? null : `${prefix}_${index + 1}_0`,
      sort: at === 0 ? index : at,
    })),
  );

export const reasons = {
  SKIP: listOf('SKIP', [
    ['I’m away that week'],
    ['The menu isn’t for me'],
    ['I have enough food at home'],
    ['I’m watching my budget'],
    ['Other'],
  ]),
  CANCEL: listOf('CANCEL', [
    ['It costs too much'],
    ['The meals', 'Not enough variety', 'Portions are too small', 'They take too long to cook'],
    ['The delivery', 'Boxes arrived late', 'Ingredients were missing', 'Too much packaging'],
    ['I’m moving'],
    ['Other'],
  ]),
};

/**
 * At least one number is required, and a single unknown one fails them all. Numbers of the other
 * type count as unknown.
 */
export function checkReasons(type: keyof typeof reasons, numbers: readonly string[]): void {
  const isKnown = (number: string) => reasons[type].some(({ code_number }) => code_number === number);
  if (numbers.length === 0 || !numbers.every(isKnown))
    throw new BackendError('VALIDATION_ERROR', 'Unknown reason');
}
