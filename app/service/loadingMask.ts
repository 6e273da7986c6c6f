import { createActionHandlerDecorator, type Operation } from '@/framework';
import { Navigation } from './Navigation';

interface LoadingMaskOptions {
  /** The animation starts at once, where it usually waits a moment for a quick response. */
  immediately?: boolean;
  /** For an operation that runs behind the mask only in some cases. */
  when?: boolean;
}

/** Shows the loading mask while the operation runs, however it ends: `yield* withLoadingMask(call(save))`. */
export function* withLoadingMask<Result>(
  operation: Operation<Result>,
  { immediately = false, when = true }: LoadingMaskOptions = {},
): Operation<Result> {
  if (!when) return yield* operation;
  if (immediately) Navigation.showLoadingImmediately();
  else Navigation.showLoading();
  try {
    return yield* operation;
  } finally {
    Navigation.hideLoading();
  }
}

/** `withLoadingMask` around a module's whole operation. */
export function WithLoadingMask(options?: LoadingMaskOptions) {
  return createActionHandlerDecorator((handler) => withLoadingMask(handler(), options));
}
