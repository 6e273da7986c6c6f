import type { Task } from 'redux-saga';
import { call, race, take } from 'redux-saga/effects';
import { type ActionHandler, app } from '@/framework/app';

const END_OF_TEST = '@@test/end';

const lifecycleTasks: Task[] = [];

function cancellable(handler: ActionHandler): ActionHandler {
  function* run(...args: never[]) {
    yield race([call(handler, ...args), take(END_OF_TEST)]);
  }
  return Object.assign(run, handler);
}

/** Lets `cancelTasks` reach the operations that actions and mounted pages start from now on. */
export function watchTasks(): void {
  app.actionHandlers.forEach((handler, type) => app.actionHandlers.set(type, cancellable(handler)));
  const { taskRunner } = app;
  const run = taskRunner.run.bind(taskRunner);
  taskRunner.run = (saga, ...args) => {
    const task = run(saga, ...args);
    lifecycleTasks.push(task);
    return task;
  };
}

/** An operation that outlived its test would write into the next one's state. */
export function cancelTasks(): void {
  app.store.dispatch({ type: END_OF_TEST });
  lifecycleTasks.splice(0).forEach((task) => task.cancel());
}
