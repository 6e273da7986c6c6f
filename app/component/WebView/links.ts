import { Navigation } from '@/service/Navigation';
import { isSafeLink } from '@/shared/openLink';

/** Stops the web view from navigating, and reports the tapped link instead. */
export const reportLinks = `
  document.addEventListener('click', (event) => {
    const link = event.target.closest('a');
    if (!link) return;
    event.preventDefault();
    ReactNativeWebView.postMessage(JSON.stringify({ url: link.getAttribute('href') }));
  });
`;

/** The address in a message of `reportLinks`, if the app may open it. */
export function linkIn(message: string): string | undefined {
  try {
    const data: unknown = JSON.parse(message);
    if (typeof data !== 'object' || data === null || !('url' in data)) return undefined;
    const { url } = data;
    return typeof url === 'string' && url !== '' && isSafeLink(url) ? url : undefined;
  } catch {
    return undefined;
  }
}

export function openLinkIn(message: string): void {
  const url = linkIn(message);
  if (url) Navigation.switch('CommonWebView', { url });
}
