/*
 * Describes the crash reporter's calls that the app makes, and hands `phoneModule` an in-memory
 * object that implements them by remembering the latest user.
 */
import { phoneModule } from '../phoneModule';

export interface CrashReportUser {
  readonly id?: string;
  readonly email?: string;
}

interface Bugsnag {
  start(settings: { user: CrashReportUser }): void;
  /** Without an e-mail the former one is forgotten. */
  setUser(id?: string, email?: string): void;
}

class BugsnagStandIn implements Bugsnag {
  user: CrashReportUser | null = null;

  start({ user }: { user: CrashReportUser }): void {
    this.user = user;
  }

  /**
   * Replaces the user as a whole, without merging: `setUser('7')` after a start with an e-mail
   * leaves `email` undefined.
   */
  setUser(id?: string, email?: string): void {
    this.user = { id, email };
  }
}

export const bugsnagStandIn = new BugsnagStandIn();

/** The crash reporter's SDK. */
export const Bugsnag = phoneModule<Bugsnag>('Bugsnag', bugsnagStandIn);
