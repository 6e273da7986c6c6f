/*
 * Opens a `tel:` link, ignoring missing numbers and failed openings.
 */
import { openLink } from '@/platform/native/linkOpener';

export const PhoneActionUtil = {
  callPhone(number?: string | null): void {
    if (number) {
      openLink(`tel:${number}`).catch(() => undefined);
    }
  },
};
