import * as linkOpener from '@/platform/native/linkOpener';

/** Opens the address outside the app if the phone can; errors are ignored. */
export function openLink(address: string): void {
  linkOpener
    .canOpenLink(address)
    .then((canOpen) => (canOpen ? linkOpener.openLink(address) : undefined))
    .catch(() => undefined);
}
