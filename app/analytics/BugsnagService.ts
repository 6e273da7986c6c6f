import { Device } from '@/platform/Device';
import { Bugsnag, type CrashReportUser } from '@/platform/vendor/Bugsnag';
import { harmlessWith } from './harmless';

const harmless = harmlessWith('BUGSNAG_FAILED');

/** Identifies the user to the crash reporter, or the device when nobody is logged in. */
export class BugsnagService {
  static client: typeof Bugsnag | null = null;

  static readonly init = harmless('BugsnagService.init', (user: CrashReportUser = { id: Device.id() }) => {
    Bugsnag.start({ user });
    BugsnagService.client = Bugsnag;
  });

  static readonly setUserInfo = harmless(
    'BugsnagService.setUserInfo',
    ({ id, email }: CrashReportUser = { id: Device.id() }) => BugsnagService.client?.setUser(id, email),
  );
}
