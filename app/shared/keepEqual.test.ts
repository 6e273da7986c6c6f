import { keepEqual } from './keepEqual';

const noon = '2026-05-12T12:00:00Z';
const orders = () => ({
  next: { at: new Date(noon), dishes: [{ id: 'a' }, { id: 'b' }] },
  past: [],
  note: null,
});

test.each<[string, object, (keyof ReturnType<typeof orders>)[]]>([
  ['an equal response is the former one', orders(), ['next', 'past', 'note']],
  ['another time', { ...orders(), next: { ...orders().next, at: new Date(0) } }, ['past', 'note']],
  ['a dish less', { ...orders(), next: { ...orders().next, dishes: [{ id: 'a' }] } }, ['past', 'note']],
  ['a field that is missing now', { next: orders().next, past: [] }, ['next', 'past']],
])('%s', (_, reloaded, same) => {
  const former = orders();
  const kept: Partial<ReturnType<typeof orders>> = keepEqual(former, reloaded);
  expect(kept).toEqual(reloaded);
  expect(same.filter((name) => kept[name] !== former[name])).toEqual([]);
  expect(kept === former).toBe(same.length === 3);
});

test('an entry that has moved doesn’t bring back another', () => {
  const [a, b] = [{ id: 'a' }, { id: 'b' }];
  expect(keepEqual([a, b], [{ id: 'b' }])).toEqual([{ id: 'b' }]);
});
