import type { Operation, Visit } from '@/framework';
import { deepEqual } from '@/shared/deepEqual';

/**
 * For a response that depends on what the customer has chosen. When they choose something else while it loads, the response
 * or error is dropped, and the load runs again for the new choice:
 *
 *     const list = yield* loadForChoice(visit, () => this.state.sortType, (sortType) => this.requestList(sortType));
 *
 * Once the visit is over, nothing loads again.
 */
export function* loadForChoice<Choice, Result>(
  visit: Visit,
  getChoice: () => Choice,
  load: (choice: Choice) => Operation<Result>,
): Operation<Result> {
  const choice = getChoice();
  const isOutdated = () => !visit.isOver && !deepEqual(getChoice(), choice);
  try {
    const result = yield* load(choice);
    if (!isOutdated()) return result;
  } catch (error) {
    if (!isOutdated()) throw error;
  }
  return yield* loadForChoice(visit, getChoice, load);
}
