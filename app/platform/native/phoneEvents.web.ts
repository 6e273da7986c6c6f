/*
 * Keeps listeners in an in-memory set and hands them the payloads that other code in the page
 * sends. Listening and sending meet in the id built from module and event name.
 */
import type { Subscription } from '../Subscription';

interface Registration {
  eventId: string;
  hear(payload: unknown): void;
}

const registrations = new Set<Registration>();

const idOf = (moduleName: string, eventName: string) => `${moduleName}/${eventName}`;

export function onPhoneEvent<Payload>(
  moduleName: string,
  eventName: string,
  listener: (payload: Payload) => void,
): Subscription {
  // A new record for each call, so a function registered twice is heard twice and remove drops one
  // of them.
  const registration: Registration = { eventId: idOf(moduleName, eventName), hear: listener };
  registrations.add(registration);
  return { remove: () => registrations.delete(registration) };
}

/** Simulates an event that only a phone would send. */
export function sendPhoneEvent(moduleName: string, eventName: string, payload?: unknown): void {
  const eventId = idOf(moduleName, eventName);
  // The filtered copy fixes the round: a listener removed during it is still called.
  [...registrations]
    .filter((registration) => registration.eventId === eventId)
    .forEach((registration) => registration.hear(payload));
}
