/*
 * Turns a customer's referral code into a link, a share message or a copied code. `createLink`
 * posts the offer and the code to the link vendor and gives the URL that `shareLink` takes.
 * `shareLink` builds the same text again as the message of the share sheet, while `copyCode` needs
 * no link. Nothing is stored here between calls.
 */
import { logger } from '@/framework';
import type { ReferralBannerRecord } from '@/module/account/user/type';
import { appConfig } from '@/platform/appConfig';
import { copyText } from '@/platform/native/clipboard';
import { openShareSheet } from '@/platform/native/shareSheet';
import { isAndroid } from '@/platform/os';
import { ajax } from '@/service/ajax';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { ReferralEvent } from './ReferralEvent';
import type { ReferralEarningRecord } from './type';

const IOS_COPY_ACTION = 'com.apple.UIKit.activity.CopyToPasteboard';

/** What follows "first": "order", or "3 orders". */
export const discountedOrders = ({
  referral_promotion_applicable_count: count,
}: ReferralBannerRecord): string => (count > 1 ? `${count} orders` : 'order');

/**
 * The closing space matters, because `shareLink` appends the URL directly. With an amount of $10
 * and a count of 3 it reads "$10 off your first 3 orders"; without an amount, "money off".
 */
const shareText = (offer: ReferralBannerRecord, code: string) =>
  `Hey, I’d love for you to try Tolvik. You can order from multiple award-winning restaurants, all in one delivery. You'll get ${offer.formatted_referral_promotion_amount ?? 'money'} off your first ${discountedOrders(offer)} with my code: ${code} `;

/** Asks the link vendor for a link that applies the code, in the app or else on the web. */
export async function createLink(
  offer: ReferralBannerRecord,
  { referral_code, promotion_campaign_name }: ReferralEarningRecord,
  userId: string | undefined,
): Promise<string> {
  // Encoded for the query strings below: A&B becomes A%26B and stays one parameter. The
  // description shows the code as it is.
  const code = encodeURIComponent(referral_code);
  const webURL = `${appConfig.tolvikWebURL}?auto_applied_promo_code=${code}`;
  const data = {
    '~feature': 'app',
    '~channel': 'referral',
    '~campaign': promotion_campaign_name,
    $marketing_title: promotion_campaign_name,
    $og_title: 'Tolvik',
    $og_description: shareText(offer, referral_code),
    $og_image_url: appConfig.referralImageURL,
    user_id: userId,
    $canonical_identifier: userId,
    $deeplink_path: `auto_applied_promo_code?code=${code}`,
    $fallback_url: webURL,
    $desktop_url: webURL,
  };
  const request = { branch_key: appConfig.branchKey, data };
  const { url } = await ajax<{ url?: string }>(
    'POST',
    `${appConfig.branchURL}/v1/url`,
    {},
    request,
    '/v1/url',
  );
  // Rejects on a missing or empty link, so the caller has nothing to share.
  if (!url) throw new Error('The response has no link');
  return url;
}

export async function shareLink(url: string, offer: ReferralBannerRecord, code: string): Promise<void> {
  // Logged before the sheet opens, so a dismissed sheet counts too.
  logger.info({ action: 'REFERRAL_LINK_CLICKED', elapsedTime: 0, info: { url } });
  ReferralEvent.logReferralButton(code);
  const text = shareText(offer, code);
  const { action, activityType } = await openShareSheet({
    message: isAndroid ? text + url : text,
    url,
    title: 'Tolvik App',
    subject: 'Tolvik App',
  });
  // After Copy on iOS the clipboard is written again, so that it holds the text together with the
  // link.
  if (action !== 'dismissedAction' && activityType === IOS_COPY_ACTION) copyText(text + url);
}

export function copyCode(code: string): void {
  ReferralEvent.logReferralCopied(code);
  copyText(code);
  Navigation.quibMessage({
    type: 'SUCCESS',
    text: 'Your referral code has been copied',
    offsetY: CommonStyles.headerHeight,
    delay: 2000,
  });
}
