import { openLink } from '../platform/linkOpener';

export const PhoneActionUtil = {
  callPhone(number?: string | null): void {
    if (number) {
      openLink(`tel:${number}`).catch(() => undefined);
    }
  },
};
