/*
 * Serves the referral pages: a fixed banner, the signed-in customer's earnings and code, and a
 * link to share. Only the earnings depend on the account, and they are summed from its credit
 * history. The link route needs no account, but it does demand the right key.
 */
import type { ReferralBannerRecord } from '@/module/account/user/type';
import type { ReferralEarningRecord } from '@/module/shareTolvik/type';
import settings from '@/platform/developmentSettings.json';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { referralCentsOf } from '../world/account/creditHistory';
import { priceText } from '../world/formatting';

/**
 * The same for everyone. The amounts are finished texts, so a change to one of them must be made
 * in each text that mentions it.
 */
const referral: ReferralBannerRecord = {
  formatted_referral_reward_credit: '$10',
  formatted_total_referral_promotion_amount: '$20',
  formatted_referral_promotion_amount: '$10',
  referral_promotion_applicable_count: 2,
  formatted_referral_promotion_min_order_value: '$25',
  referral_reward_credit_expiration_days: 30,
};

function referralEarning(request: BackendRequest): ReferralEarningRecord {
  const account = accountOf(request);
  const cents = referralCentsOf(request.backend, account);
  // The history is offered only once something has been earned. The code is built from the first
  // name, so Maya gets MAYA10.
  return {
    formatted_total_referral_earning: priceText(cents),
    show_referral_history: cents > 0,
    referral_code: `${account.info.first_name?.toUpperCase()}10`,
    promotion_campaign_name: 'Share a table',
  };
}

/** Stands in for the link vendor: its link leads straight to the web address. */
function createLink({ body }: BackendRequest<{ branch_key: string; data: { $fallback_url: string } }>) {
  // The key must equal the one in the app's development settings, or the answer is a 400.
  if (body.branch_key !== settings.branchKey) throw new BackendError('INVALID_KEY', 'Unknown key', 400);
  return { url: body.data.$fallback_url };
}

export const referralRoutes = {
  'GET /referral-banner': () => referral,
  'GET /referral-earning': referralEarning,
  'POST /v1/url': createLink,
} satisfies Routes;
