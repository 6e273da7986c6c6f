/*
 * Checks that the loading mask goes up before an operation and comes down after it, even when the
 * operation fails. `save` and the mocked `Navigation` methods push into one shared `steps` list,
 * and each row compares that list with the order it expects.
 */
import { call, Module, register, type Operation } from '@/framework';
import { app } from '@/framework/app';
import { withLoadingMask, WithLoadingMask } from './loadingMask';
import { Navigation } from './Navigation';

let steps: string[] = [];

async function save(): Promise<string> {
  await Promise.resolve();
  steps.push('save');
  return 'saved';
}

class FormModule extends Module<'form', object> {
  @WithLoadingMask()
  *submit() {
    // The save runs before the error is thrown, so the row for the decorator expects `save`
    // between `show` and `hide`.
    yield* call(save);
    throw new Error('rejected');
  }
}

const form = new FormModule('form', {});
register(form);

/**
 * Turns a thrown error into a returned value, so that a failing row can be compared in the same
 * way as a result.
 */
function* outcomeOf(operation: Operation<unknown>) {
  try {
    return yield* operation;
  } catch (error) {
    return error;
  }
}

beforeEach(() => {
  steps = [];
  jest.spyOn(Navigation, 'showLoading').mockImplementation(() => steps.push('show'));
  jest.spyOn(Navigation, 'showLoadingImmediately').mockImplementation(() => steps.push('show at once'));
  jest.spyOn(Navigation, 'hideLoading').mockImplementation(() => steps.push('hide'));
});
afterEach(() => jest.restoreAllMocks());

// `withLoadingMask` is a generator, so the rows built here show no mask until the task runner
// starts them, when the mocks are in place.
test.each<[string, Operation<unknown>, unknown, string[]]>([
  ['by default', withLoadingMask(call(save)), 'saved', ['show', 'save', 'hide']],
  [
    'immediately',
    withLoadingMask(call(save), { immediately: true }),
    'saved',
    ['show at once', 'save', 'hide'],
  ],
  ['when switched off', withLoadingMask(call(save), { when: false }), 'saved', ['save']],
  ['as a decorator, on an error', form.submit(), new Error('rejected'), ['show', 'save', 'hide']],
])('the loading mask %s', async (_, operation, outcome, expected) => {
  expect(await app.taskRunner.run(outcomeOf, operation).toPromise()).toEqual(outcome);
  expect(steps).toEqual(expected);
});
