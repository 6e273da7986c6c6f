import type { SharedContent, ShareResult } from './shareSheet';

const DISMISSED: ShareResult = { action: 'dismissedAction' };

export const shareSheetStandIn = {
  shown: [] as SharedContent[],
  /** What the customer chooses where the browser has no sheet of its own. */
  result: DISMISSED,
};

export async function openShareSheet(content: SharedContent): Promise<ShareResult> {
  shareSheetStandIn.shown.push(content);
  if (!globalThis.navigator?.share) return shareSheetStandIn.result;
  try {
    await navigator.share({ text: content.message, url: content.url, title: content.title });
    return { action: 'sharedAction' };
  } catch {
    return DISMISSED;
  }
}
