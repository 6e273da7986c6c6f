import * as linkOpener from '@/platform/native/linkOpener';

/** Opens the address outside the app if the phone can; errors are ignored. */
export function openLink(address: string): void {
  linkOpener
    .canOpenLink(address)
    .then((canOpen) => (canOpen ? linkOpener.openLink(address) : undefined))
    .catch(() => undefined);
}

/** Addresses that run a script or reach into the phone; web views skip blanks and control characters before a scheme. */
const unsafe = /^(javascript|data|file|content|blob|intent):/i;
export const isSafeLink = (url: string): boolean => !unsafe.test(url.replaceAll(/[^!-\u{10ffff}]/gu, ''));
