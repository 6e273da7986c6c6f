import { loadingAction } from '../actions';
import { put } from '../effects';
import { createActionHandlerDecorator } from './createActionHandlerDecorator';

/** Counts the identifier up while the operation runs, however it ends. */
export function Loading(identifier?: string) {
  return createActionHandlerDecorator(function* countLoading(handler) {
    yield put(loadingAction(true, identifier));
    try {
      return yield* handler();
    } finally {
      yield put(loadingAction(false, identifier));
    }
  });
}
