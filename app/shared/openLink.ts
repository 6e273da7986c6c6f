import * as linkOpener from '@/platform/native/linkOpener';

/** Opens the address outside the app where the phone can; a refusal or failure reaches nobody. */
export function openLink(address: string): void {
  linkOpener
    .canOpenLink(address)
    .then((canOpen) => (canOpen ? linkOpener.openLink(address) : undefined))
    .catch(() => undefined);
}
