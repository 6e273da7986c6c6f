import { showAlert } from '../native/systemAlert';
import { phoneModule } from '../phoneModule';

/** Empty for the whole help centre. */
interface HelpCenterOptions {
  readonly type?: 'section';
  readonly ids?: readonly [string];
}

interface Zendesk {
  /** Applies to the calls that follow. */
  setAnonymousIdentity(name: string, email: string): void;
  /** Opens above the app. */
  gotoHelpCenter(options: HelpCenterOptions): void;
}

export const Zendesk = phoneModule<Zendesk>('Zendesk', {
  setAnonymousIdentity() {},
  gotoHelpCenter: ({ ids = [] }) => showAlert('Help centre', ids.join()),
});
