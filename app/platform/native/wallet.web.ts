/*
 * Plays both wallets in the browser. A manager's begin opens a PaySheet and resolves without
 * waiting for the customer; the outcome arrives later as phone events. An Apple Pay sheet stays
 * open after paying until completePayment closes it, while a Google Pay sheet closes within pay.
 * The readiness and the sheets are shared through walletStandIn.
 */
import { pageParam } from '../browser/pageParams.web';
import { type PaySheetView, renderPaySheet } from '../browser/paySheet.web';
import { uuid } from '../uuid';
import { sendPhoneEvent } from './phoneEvents.web';
import type * as phone from './wallet';

/** A wallet's sheet, with what the customer can do on it. */
export class PaySheet {
  isOpen = true;
  /** How the app has completed the sheet. Google Pay's closes by itself. */
  readonly completions: { result: phone.PaymentCompletion; flag: boolean }[] = [];
  private readonly view: PaySheetView | undefined;

  constructor(
    readonly wallet: phone.Wallet,
    readonly lines: readonly phone.WalletLine[],
    readonly total: string,
  ) {
    this.view = renderPaySheet(this);
  }

  /** The local backend declines the card "declined". */
  pay(card: 'wallet' | 'declined' = 'wallet'): void {
    this.view?.showProgress();
    this.send('didCreatePaymentMethod', `pm_${card}_${uuid()}`);
    // Sent after the payment method, so listeners hear the id before the status.
    if (this.wallet === 'GooglePay') this.close({ status: 'Success' });
  }

  cancel(): void {
    this.close({ status: 'UserCancellation' });
  }

  fail(): void {
    this.close({ status: 'Error', errorMessage: 'The wallet could not make the payment' });
  }

  close(status: phone.SheetStatus): void {
    // Keeps the final status to one per sheet: a cancel after closing sends nothing.
    if (!this.isOpen) return;
    this.isOpen = false;
    this.view?.remove();
    this.send('didCompleteWithStatus', status);
  }

  private send(event: string, payload: unknown): void {
    // The timer lets the calling code finish before listeners hear the event, for example
    // "ApplePay.didCompleteWithStatus" from "ApplePayManager".
    setTimeout(() => sendPhoneEvent(`${this.wallet}Manager`, `${this.wallet}.${event}`, payload));
  }
}

/**
 * Other values, or none, fall back to 1 below.
 */
const readinessByParam: Readonly<Record<string, phone.WalletReadiness>> = { none: -1, empty: 0 };

/** The simulated wallet holds a card, unless the page's address says `?wallet=none` or `?wallet=empty`. */
export const walletStandIn = {
  readiness: (readinessByParam[pageParam('wallet') ?? ''] ?? 1) as phone.WalletReadiness | Error,
  /** Every sheet so far, oldest first. */
  sheets: [] as PaySheet[],
};

export const CheckPay: phone.CheckPay = {
  async checkPay() {
    // An Error placed in readiness makes the check reject.
    if (walletStandIn.readiness instanceof Error) throw walletStandIn.readiness;
    return walletStandIn.readiness;
  },
  addApplePayCard() {
    walletStandIn.readiness = 1;
  },
};

export const ApplePayManager: phone.ApplePayManager = {
  async begin(_merchantId, { lineItems = [], total }) {
    walletStandIn.sheets.push(new PaySheet('ApplePay', lineItems, total.amount));
  },
  completePayment(result, flag) {
    // Applies to the newest sheet and does nothing without one. A closed sheet still records the
    // completion but sends no second status.
    const sheet = walletStandIn.sheets.at(-1);
    sheet?.completions.push({ result, flag });
    sheet?.close('errorMessage' in result ? { status: 'Error', ...result } : { status: 'Success' });
  },
};

export const GooglePayManager: phone.GooglePayManager = {
  async begin(_merchantId, { lineItems = [], totalPrice }) {
    // Subtotals are dropped; the total is passed separately.
    const lines = lineItems.filter(({ type }) => type === 'LINE_ITEM');
    walletStandIn.sheets.push(new PaySheet('GooglePay', lines, totalPrice));
  },
};
