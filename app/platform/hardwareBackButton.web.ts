import type { Subscription } from './Subscription';

interface Registration {
  handler: () => boolean;
}

const registrations = new Set<Registration>();

export function onBackButton(handler: () => boolean): Subscription {
  const registration = { handler };
  registrations.add(registration);
  return { remove: () => registrations.delete(registration) };
}

/** Plays a press, and tells whether a handler has used it. */
export const pressBackButton = (): boolean =>
  [...registrations].toReversed().some(({ handler }) => handler());

export function leaveApp(): void {}
