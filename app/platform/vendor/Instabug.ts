/*
 * Describes the bug reporter's calls that the app makes, and hands `phoneModule` an in-memory
 * object that implements them. That object holds the identified user and the attributes in two
 * separate fields, while its set-up calls do nothing. Identifying a user leaves the attributes as
 * they are; only logging out empties both.
 */
import { phoneModule } from '../phoneModule';

export const InvocationEvent = { shake: 'shake' } as const;

export const WelcomeMessageMode = { disabled: 'disabled' } as const;

interface Instabug {
  init(settings: { token: string; invocationEvents: readonly string[] }): void;
  setWelcomeMessageMode(mode: string): void;
  /** Without effect on iOS. */
  setShakingThresholdForAndroid(threshold: number): void;
  setUserAttribute(name: string, value: string): void;
  identifyUser(email: string, name: string): void;
  /** Forgets who the user is, attributes included. */
  logOut(): void;
}

class InstabugStandIn implements Instabug {
  user: { email: string; name: string } | null = null;
  attributes: Record<string, string> = {};

  init(): void {}
  setWelcomeMessageMode(): void {}
  setShakingThresholdForAndroid(): void {}

  setUserAttribute(name: string, value: string): void {
    this.attributes[name] = value;
  }

  identifyUser(email: string, name: string): void {
    this.user = { email, name };
  }

  /**
   * Assigns a new object, so a reference to `attributes` that was taken earlier still shows the
   * former user's values.
   */
  logOut(): void {
    this.user = null;
    this.attributes = {};
  }
}

export const instabugStandIn = new InstabugStandIn();

/** The bug reporter's SDK: a shake of the phone opens it. */
export const Instabug = phoneModule<Instabug>('Instabug', instabugStandIn);
