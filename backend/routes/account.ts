import type { NotificationSettingsRecord } from '@/module/account/settings/type';
import type { MembershipSummaryRecord } from '@/module/account/user/type';
import type { CreditHistoryPageRecord, TotalCreditRecord } from '@/module/credit/type';
import { ErrorCode } from '@/service/ErrorCode';
import { TolvikMembershipSubscriptionStatusView } from '@/shared/vocabulary/membership';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf, sessionOf } from '../session';
import type { Account } from '../world/account/accounts';
import { balancesOf } from '../world/account/balances';
import { priceText, toDollars } from '../world/formatting';
import { browsingOf, orderingParamsOf } from '../world/restaurant/ordering';

const createSettings = (): Map<Account, NotificationSettingsRecord> => new Map();

const firstSettings = (): NotificationSettingsRecord => ({
  delivery_notifications: { text_message: true, push_notifications: false },
  marketing: { text_message: false, push_notifications: true },
});

function settingsOf(request: BackendRequest): NotificationSettingsRecord {
  const settings = request.backend.data(createSettings);
  const account = accountOf(request);
  const own = settings.get(account) ?? firstSettings();
  settings.set(account, own);
  return own;
}

function completeAccount(request: BackendRequest<{ password: string }>): void {
  const account = accountOf(request);
  if (account.info.user_completed) {
    throw new BackendError(ErrorCode.USER_ALREADY_COMPLETED);
  }
  account.password = request.body.password;
  account.info.user_completed = true;
}

function membershipSummary(request: BackendRequest): MembershipSummaryRecord {
  const { account, address } = sessionOf(request);
  const { kitchen, now } = browsingOf(request, orderingParamsOf(request));
  const isMember = account?.info.is_member ?? false;
  return {
    is_member: isMember,
    has_been_subscribed: isMember,
    show_membership_banner: !isMember,
    membership_subscription_status: isMember ? TolvikMembershipSubscriptionStatusView.ACTIVE : null,
    subscription_time: isMember ? new Date(now.getFullYear() - 1, now.getMonth(), 1) : null,
    formatted_can_save_amount: '$14',
    formatted_total_savings: isMember ? '$86.40' : null,
    asterisk_text: 'Savings are what members saved on average last month.',
    address_name: address?.address_name ?? null,
    hdr_id: kitchen.id,
    hdr_name: kitchen.name,
    delivery_zone_name: address?.city ?? null,
  };
}

function totalCredit(request: BackendRequest): TotalCreditRecord {
  const { cents } = balancesOf(request.backend, accountOf(request)).credit;
  return { total_credit: toDollars(cents), formatted_total_credit: priceText(cents) };
}

function creditHistory(request: BackendRequest): CreditHistoryPageRecord {
  accountOf(request);
  return { page_index: Number(request.query.page_index), total_page: 0, credit_histories: [] };
}

export const accountRoutes = {
  'PUT /account/complete': completeAccount,
  'GET /account/settings': settingsOf,
  'PUT /account/settings': (request: BackendRequest<NotificationSettingsRecord>): void => {
    request.backend.data(createSettings).set(accountOf(request), request.body);
  },
  'PUT /account/settings/marketing-text': (
    request: BackendRequest<{ marketing_text_message: boolean }>,
  ): void => {
    settingsOf(request).marketing.text_message = request.body.marketing_text_message;
  },
  'GET /account/membership-summary': membershipSummary,
  'GET /account/total-credit': totalCredit,
  'GET /account/credit-history': creditHistory,
  'PUT /account/survey-referral-showed': () => undefined,
} satisfies Routes;
