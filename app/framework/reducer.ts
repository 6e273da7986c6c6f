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
  return { ...counts, [identifier]: (counts[identifier] ?? 0) + (show ? 1 : -1) };
}

function setStateReducer(branches: Branches = {}, action: Action): Branches {
  return isSetStateAction(action) ? { ...branches, [action.payload.module]: action.payload.state } : branches;
}

export function rootReducer(): Reducer<{ loading: Loading; app: Branches }, Action> {
  return combineReducers({ loading: loadingReducer, app: setStateReducer });
}

export function showLoading(rootState: Pick<RootState, 'loading'>, identifier = GLOBAL_LOADING): boolean {
  return (rootState.loading[identifier] ?? 0) > 0;
}
