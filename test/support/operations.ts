import { act } from '@testing-library/react-native';
import type { OperationAction } from '@/framework';
import { type ActionHandler, app, executeAction, loadModule } from '@/framework/app';

const loadOwnerOf = (type: string) => loadModule(type.split('/')[0] ?? '');

/** Runs the operation that an action calls, and waits for its end. */
export async function run({ type, payload }: OperationAction): Promise<void> {
  loadOwnerOf(type);
  const operation = app.actionHandlers.get(type) as ActionHandler;
  await act(() => app.taskRunner.run(executeAction, type, operation, ...payload).toPromise());
}

const replacedHandlers = new Map<string, ActionHandler | undefined>();

/** Keeps the actions of these types as [type, ...arguments], in the place of the features that would handle them. */
export function hearActions(...types: readonly string[]): unknown[][] {
  const heard: unknown[][] = [];
  // A module that registered later would take its actions back.
  types.forEach(loadOwnerOf);
  for (const type of types) {
    if (!replacedHandlers.has(type)) replacedHandlers.set(type, app.actionHandlers.get(type));
    app.actionHandlers.set(type, (...payload: unknown[]) => void heard.push([type, ...payload]));
  }
  return heard;
}

/** Gives the actions back to their features. */
export function stopHearing(): void {
  replacedHandlers.forEach((handler, type) => {
    if (handler) app.actionHandlers.set(type, handler);
    else app.actionHandlers.delete(type);
  });
  replacedHandlers.clear();
}
