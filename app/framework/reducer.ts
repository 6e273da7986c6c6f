/*
 * Keeps the two parts of the store: the number of running operations under each loading
 * identifier, and the state of each module under its name. Both reducers return the object they
 * were given for an action that isn't theirs, so nothing counts as changed.
 */
import { combineReducers, type Reducer } from 'redux';
import { GLOBAL_LOADING, isLoadingAction, isSetStateAction, type Action } from './actions';
import type { RootState } from './modules';

type Loading = RootState['loading'];
type Branches = Readonly<Record<string, object>>;

function loadingReducer(counts: Loading = {}, action: Action): Loading {
  if (!isLoadingAction(action)) {
    return counts;
  }
  const { identifier, show } = action.payload;
  // A count, not a flag: when one of two operations under an identifier ends, 2 becomes 1 and
  // showLoading still says true.
  return { ...counts, [identifier]: (counts[identifier] ?? 0) + (show ? 1 : -1) };
}

/** Every state inherits from this record the branches that no action has changed yet. See `declareModules`. */
export const initialBranches: Branches = {};

function setStateReducer(branches: Branches = Object.create(initialBranches), action: Action): Branches {
  if (!isSetStateAction(action)) {
    return branches;
  }
  const { module, state } = action.payload;
  // The spread copies own branches only, without running the inherited getters, and its result has
  // lost the link to `initialBranches`. Unless that is set again, a branch not yet changed would
  // read as undefined.
  return Object.setPrototypeOf({ ...branches, [module]: state }, initialBranches);
}

export function rootReducer(): Reducer<{ loading: Loading; app: Branches }, Action> {
  return combineReducers({ loading: loadingReducer, app: setStateReducer });
}

export function showLoading(rootState: Pick<RootState, 'loading'>, identifier = GLOBAL_LOADING): boolean {
  return (rootState.loading[identifier] ?? 0) > 0;
}
