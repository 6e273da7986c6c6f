import {
  all as allEffect,
  call as callEffect,
  delay as delayEffect,
  fork as forkEffect,
  getContext,
  put as putEffect,
  race as raceEffect,
  spawn as spawnEffect,
  type Effect,
} from 'redux-saga/effects';
import type { Action } from './actions';

/** What a running generator operation is: it yields effects to the task runner and ends with its result. */
export type Operation<Result = void> = Generator<Effect, Result, unknown>;

/** What remains of a result once it has been waited for. */
type Settled<Returned> =
  Returned extends Generator<infer _Yielded, infer Result, infer _Next> ? Result : Awaited<Returned>;

type SettledAll<Effects> = { -readonly [Key in keyof Effects]: Settled<Effects[Key]> };

/** `yield* call(fetchOrder, id)` waits for a promise or a generator operation and returns its result. */
export function* call<Args extends unknown[], Returned>(
  fn: (...args: Args) => Returned,
  ...args: Args
): Operation<Settled<Returned>> {
  return (yield callEffect(fn, ...args)) as Settled<Returned>;
}

/** `yield* all([call(a), call(b)])` gives both results. */
export function* all<const Effects extends readonly unknown[] | Readonly<Record<string, unknown>>>(
  effects: Effects,
): Operation<SettledAll<Effects>> {
  return (yield allEffect(effects as never)) as SettledAll<Effects>;
}

/** `yield* race({response: call(a), late: delay(3000)})` gives a record in which only the first to end has a value. */
export function* race<const Effects extends Readonly<Record<string, unknown>>>(
  effects: Effects,
): Operation<Partial<SettledAll<Effects>>> {
  return (yield raceEffect(effects as never)) as Partial<SettledAll<Effects>>;
}

const logOnly = () => {};

/** What a silent operation dispatches is silent too. */
export function put(action: Action): Effect {
  return callEffect(function* () {
    const isSilent: unknown = yield getContext('isSilent');
    yield putEffect(isSilent ? { onError: logOnly, ...action } : action);
  });
}

export function delay(ms: number): Effect {
  return delayEffect(ms);
}

/** Starts a task that nobody waits for; its error is logged and stops nothing else. */
export function spawn<Args extends unknown[]>(fn: (...args: Args) => unknown, ...args: Args): Effect {
  return spawnEffect(fn, ...args);
}

/** Starts a task that ends with this one; its error is this one's error. */
export function fork<Args extends unknown[]>(fn: (...args: Args) => unknown, ...args: Args): Effect {
  return forkEffect(fn, ...args);
}
