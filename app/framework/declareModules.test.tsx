/*
 * Declares three modules by functions that stand in for their files and checks when those
 * functions run. An action or a component that reads a branch loads the module concerned and no
 * other, and a file that throws is logged without ending the dispatching. The tests share one
 * store, so a module loaded by one test stays loaded for the next.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { app } from './app';
import { actionsOf, declareModules, dispatch, getRootState, Module, register, useModuleState } from './index';

class LateModule<Name extends string> extends Module<Name, { count: number }> {
  *add(amount: number) {
    this.setState({ count: this.state.count + amount });
  }
}

declare module './modules' {
  interface ModuleTypes {
    actedOn: LateModule<'actedOn'>;
    shown: LateModule<'shown'>;
    broken: LateModule<'broken'>;
  }
}

const files = {
  actedOn: jest.fn(() => register(new LateModule('actedOn', { count: 1 }))),
  shown: jest.fn(() => register(new LateModule('shown', { count: 5 }))),
  broken: () => {
    throw new Error('The file fails');
  },
};
declareModules(files);

test('the first action loads its module, and no other', () => {
  expect(files.actedOn).not.toHaveBeenCalled();
  const before = getRootState();
  // No handler is known for `actedOn/add` yet, so the part before the slash names the file to
  // load. The second action finds the handler registered.
  dispatch(actionsOf('actedOn').add(2));
  dispatch(actionsOf('actedOn').add(3));
  // `before` was taken ahead of the registration and still gives the initial count of 1; the store
  // now holds 1 + 2 + 3 = 6.
  expect([before.app.actedOn, getRootState().app.actedOn]).toEqual([{ count: 1 }, { count: 6 }]);
  expect(files.actedOn).toHaveBeenCalledTimes(1);
  expect(files.shown).not.toHaveBeenCalled();
});

test('a screen that reads a branch loads its module without disturbing the store', () => {
  const Count = () => <Text>{useModuleState('shown', ['count']).count}</Text>;
  const listener = jest.fn();
  const unsubscribe = app.store.subscribe(listener);
  render(
    <Provider store={app.store}>
      <Count />
    </Provider>,
  );
  unsubscribe();
  expect(screen.getByText('5')).toBeTruthy();
  // A load that dispatched an action would have called this listener.
  expect(listener).not.toHaveBeenCalled();
});

test('a file that fails to load is logged, and later actions are handled', () => {
  // The failed load leaves the action without a handler, which prints an error in development.
  const printError = jest.spyOn(console, 'error').mockImplementation(() => {});
  // Read here, not written as a number, because the first test has already raised it.
  const { count } = getRootState().app.actedOn;
  dispatch(actionsOf('broken').add(1));
  dispatch(actionsOf('actedOn').add(1));
  printError.mockRestore();
  expect(app.logger.collect()).toContainEqual(expect.objectContaining({ action: 'broken/add' }));
  expect(getRootState().app.actedOn.count).toBe(count + 1);
});
