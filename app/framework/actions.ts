/*
 * Defines the plain action objects that the framework dispatches, with a builder and a type guard
 * for both state updates and loading changes. Loading actions are recognised by their fixed
 * `type`; state updates have a `type` that varies by module, so a constant `name` identifies them
 * instead.
 */
import type { Exception } from './exceptions';

export interface Action {
  readonly type: string;
}

/** Calls the operation that its type names with the payload as its arguments. */
export interface OperationAction<Args extends readonly unknown[] = readonly unknown[]> extends Action {
  readonly payload: Args;
  /** Gets an error in place of the app's error listener. */
  readonly onError?: (exception: Exception) => void;
}

const SET_STATE_ACTION = '@@framework/setState';

interface SetStateAction extends Action {
  readonly name: typeof SET_STATE_ACTION;
  readonly payload: { readonly module: string; readonly state: object };
}

export function setStateAction(module: string, state: object, type: string): SetStateAction {
  return { type, name: SET_STATE_ACTION, payload: { module, state } };
}

export function isSetStateAction(action: Action): action is SetStateAction {
  // `Action` declares no `name`, hence the `in` check before the comparison.
  return 'name' in action && action.name === SET_STATE_ACTION;
}

export const LOADING_ACTION = '@@framework/loading';
export const GLOBAL_LOADING = 'global';

interface LoadingAction extends Action {
  readonly type: typeof LOADING_ACTION;
  readonly payload: { readonly identifier: string; readonly show: boolean };
}

/**
 * Without an identifier, `loadingAction(true)` carries `{ identifier: 'global', show: true }`.
 */
export function loadingAction(show: boolean, identifier = GLOBAL_LOADING): LoadingAction {
  return { type: LOADING_ACTION, payload: { identifier, show } };
}

export function isLoadingAction(action: Action): action is LoadingAction {
  return action.type === LOADING_ACTION;
}
