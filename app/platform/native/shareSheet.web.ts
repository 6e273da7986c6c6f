import type { SharedContent, ShareResult } from './shareSheet';

/** Uses the browser's own sheet where there is one. */
export async function openShareSheet({ message, url, title }: SharedContent): Promise<ShareResult> {
  try {
    await navigator.share({ text: message, url, title });
    return { action: 'sharedAction' };
  } catch {
    return { action: 'dismissedAction' };
  }
}
