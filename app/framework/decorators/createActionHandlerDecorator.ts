import { payloadText, type ActionHandler } from '../app';
import type { Operation } from '../effects';
import type { Module } from '../Module';

/** An operation bound to its module and its arguments: the interceptor runs it when and as often as it likes. */
interface InterceptedHandler<Result> {
  (): Operation<Result>;
  /** The operation's action type. */
  readonly actionName: string;
  /** The arguments as JSON text, without secrets. */
  readonly maskedParams: string;
}

type Interceptor<Result> = (
  handler: InterceptedHandler<Result>,
  module: Module<string, object>,
) => Operation<Result>;

/** `Result` is what a decorated operation may give; an interceptor that may swallow the result allows only void. */
export function createActionHandlerDecorator<Result = unknown>(interceptor: Interceptor<Result>) {
  return function decorate<
    Owner extends Module<string, object>,
    Args extends unknown[],
    Yielded,
    Given extends Result,
  >(
    operation: (this: Owner, ...args: Args) => Generator<Yielded, Given, unknown>,
    { name }: ClassMethodDecoratorContext<Owner>,
  ) {
    function* decorated(this: Owner, ...args: Args): Operation<Result> {
      const handler = Object.defineProperties(() => operation.apply(this, args), {
        actionName: { value: `${this.name}/${String(name)}` },
        maskedParams: { get: () => payloadText(args, operation as ActionHandler) },
      });
      return yield* interceptor(handler as unknown as InterceptedHandler<Result>, this);
    }
    // The marks of inner decorators go on to the outermost form, where the framework reads them.
    return Object.assign(decorated, operation) as unknown as typeof operation;
  };
}
