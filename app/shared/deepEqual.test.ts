/*
 * Checks every pair in both argument orders, so a comparison that looked at one side only would be
 * caught.
 */
import { deepEqual } from './deepEqual';

/**
 * Both sets in the first table hold this same object; an equal copy would not match, since set
 * members are compared by identity.
 */
const record = { id: 1, tags: ['a', { b: null }] };

test.each([
  [record, { tags: ['a', { b: null }], id: 1 }],
  [new Date(5), new Date(5)],
  [/a/gi, /a/gi],
  [new Map([['a', [1]]]), new Map([['a', [1]]])],
  [new Set([record, 2]), new Set([2, record])],
])('%p equals %p', (a, b) => {
  expect([deepEqual(a, b), deepEqual(b, a)]).toEqual([true, true]);
});

test.each([
  [
    [1, 2],
    [2, 1],
  ],
  [[1], [1, 2]],
  [{ a: undefined }, {}],
  [{ a: undefined }, { b: undefined }],
  [null, undefined],
  [null, {}],
  [1, '1'],
  [NaN, NaN],
  [new Date(5), new Date(6)],
  [/a/g, /a/i],
  [new Map([['a', 1]]), new Map([['b', 1]])],
  [new Set([{ id: 1 }]), new Set([{ id: 1 }])],
])('%p differs from %p', (a, b) => {
  expect([deepEqual(a, b), deepEqual(b, a)]).toEqual([false, false]);
});
