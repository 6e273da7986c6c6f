import { phoneModule } from './phoneModule';
import { showAlert } from './systemAlert';

type HelpCenterOptions = Record<string, never> | { type: 'section'; ids: readonly [string] };

interface Zendesk {
  /** Holds for the calls that follow. */
  setAnonymousIdentity(name: string, email: string): void;
  /** Opens the help centre, or one section of it, above the app. */
  gotoHelpCenter(options: HelpCenterOptions): void;
}

export const Zendesk = phoneModule<Zendesk>('Zendesk', {
  setAnonymousIdentity() {},
  gotoHelpCenter: ({ ids = [] }) => showAlert('Help centre', ids.join()),
});
