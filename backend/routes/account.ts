/*
 * Answers the account routes: notification settings, completing an account, and credit. The
 * handlers find the account through accountOf and change it, or data held by the backend, in
 * place, so later requests see the result until the backend is reset.
 */
import type { NotificationSettingsRecord } from '@/module/account/settings/type';
import type { CreditHistoryPageRecord, TotalCreditRecord } from '@/module/credit/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import type { Account } from '../world/account/accounts';
import { balancesOf } from '../world/account/balances';
import { advanceChallenge } from '../world/account/challenge';
import { creditHistoryOf, expiredCreditsOf } from '../world/account/creditHistory';
import { priceText, toDollars } from '../world/formatting';

/**
 * The backend stores data under the factory function itself. Every caller must therefore pass this
 * same constant, as a new inline function would start an empty map.
 */
const createSettings = (): Map<Account, NotificationSettingsRecord> => new Map();

/**
 * Builds a new object on each call because the marketing route changes the record in place. A
 * shared constant would carry one account's choice over to others.
 */
const firstSettings = (): NotificationSettingsRecord => ({
  delivery_notifications: { text_message: true, push_notifications: false },
  marketing: { text_message: false, push_notifications: true },
});

function settingsOf(request: BackendRequest): NotificationSettingsRecord {
  const settings = request.backend.data(createSettings);
  const account = accountOf(request);
  // Defaults are stored on the first read, so a caller that changes the returned record changes
  // the kept one.
  const own = settings.get(account) ?? firstSettings();
  settings.set(account, own);
  return own;
}

function completeAccount(request: BackendRequest<{ password: string }>): void {
  const account = accountOf(request);
  // Checked before anything is written, so a repeated request can't replace the password.
  if (account.info.user_completed) {
    throw new BackendError(ErrorCode.USER_ALREADY_COMPLETED);
  }
  account.password = request.body.password;
  account.info.user_completed = true;
}

function totalCredit(request: BackendRequest): TotalCreditRecord {
  // Runs before the balance is read, so that any credit it adds is already in the answer.
  advanceChallenge(request.backend, accountOf(request));
  const { cents } = balancesOf(request.backend, accountOf(request)).credit;
  return { total_credit: toDollars(cents), formatted_total_credit: priceText(cents) };
}

function creditHistory(request: BackendRequest): CreditHistoryPageRecord {
  const { backend, query } = request;
  const entriesOf = query.credit_category === 'EXPIRED' ? expiredCreditsOf : creditHistoryOf;
  const entries = entriesOf(backend, accountOf(request));
  // Pages count from 0. With 23 entries and a size of 10 there are 3 pages, and index 2 returns
  // the last three entries. No entries give 0 pages.
  const index = Number(query.page_index);
  const size = Number(query.page_size);
  return {
    page_index: index,
    total_page: Math.ceil(entries.length / size),
    credit_histories: entries.slice(index * size, (index + 1) * size),
  };
}

export const accountRoutes = {
  'PUT /account/complete': completeAccount,
  'GET /account/settings': settingsOf,
  'PUT /account/settings': (request: BackendRequest<NotificationSettingsRecord>): void => {
    // Replaces the whole record, whereas the marketing route below changes a single field.
    request.backend.data(createSettings).set(accountOf(request), request.body);
  },
  'PUT /account/settings/marketing-text': (
    request: BackendRequest<{ marketing_text_message: boolean }>,
  ): void => {
    settingsOf(request).marketing.text_message = request.body.marketing_text_message;
  },
  'GET /account/total-credit': totalCredit,
  'GET /account/credit-history': creditHistory,
  'PUT /account/survey-referral-showed': () => undefined,
} satisfies Routes;
