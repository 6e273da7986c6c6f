import { logger } from '@/framework';
import { onPhoneEvent } from '@/platform/native/phoneEvents';
import {
  ApplePayManager,
  type ApplePayRequest,
  GooglePayManager,
  type GooglePayRequest,
  type PaymentCompletion,
  type SheetStatus,
  type Wallet,
} from '@/platform/native/wallet';
import type { Subscription } from '@/platform/Subscription';

/** The message of the error with which a sheet ends when the customer closes it. */
export const ABORTED = 'Aborted';

const NO_SECRET = { errorMessage: 'Failed to get client secret' };

/** One pay sheet, from showing it to completing it. Sessions aren't reused. */
export abstract class WalletSession {
  private readonly subscriptions: Subscription[];
  private pending?: { resolve(paymentMethodId: string): void; reject(error: unknown): void };

  constructor(wallet: Wallet) {
    const manager = `${wallet}Manager`;
    this.subscriptions = [
      onPhoneEvent<string>(manager, `${wallet}.didCreatePaymentMethod`, (id) => this.pending?.resolve(id)),
      onPhoneEvent<SheetStatus>(manager, `${wallet}.didCompleteWithStatus`, (status) => this.onClose(status)),
    ];
  }

  /** Resolves to the payment method's id once the customer has agreed to pay. */
  show(): Promise<string> {
    return new Promise((resolve, reject) => {
      this.pending = { resolve, reject };
      this.begin().catch((error: unknown) => {
        this.stopListening();
        reject(error);
      });
    });
  }

  abstract completePayment(result: PaymentCompletion, flag?: boolean): void;

  /** Completes the sheet after the backend has accepted a purchase. Without a secret the sheet shows a failure. */
  completeWithSecret(clientSecret: string | null | undefined): void {
    this.completePayment(clientSecret ? { clientSecret } : NO_SECRET);
  }

  /** Completes a sheet that has no charge to confirm, such as one that has only supplied a token for later. */
  completeWithoutCharge(): void {
    this.completePayment({ clientSecret: '' }, true);
  }

  /** Completes the sheet after the purchase request has failed. */
  completeAsFailed(flag = true): void {
    this.completePayment(NO_SECRET, flag);
  }

  protected abstract begin(): Promise<void>;

  private onClose(event: SheetStatus): void {
    const { status, errorCode, errorMessage } = event;
    this.stopListening();
    if (status === 'OtherError' || status === 'OtherActivityError') {
      logger.warn({
        action: 'GOOGLE_PAY',
        errorCode: String(errorCode ?? ''),
        errorMessage: errorMessage ?? '',
        elapsedTime: 0,
        info: { errorObject: JSON.stringify(event) },
      });
    }
    if (status !== 'Success') {
      this.pending?.reject(new Error(status === 'UserCancellation' ? ABORTED : errorMessage || status));
    }
  }

  private stopListening(): void {
    this.subscriptions.forEach((subscription) => subscription.remove());
  }
}

export class ApplePaySession extends WalletSession {
  constructor(
    readonly merchantId: string,
    readonly paymentRequest: ApplePayRequest,
  ) {
    super('ApplePay');
  }

  completePayment(result: PaymentCompletion, flag = false): void {
    ApplePayManager.completePayment(result, flag);
  }

  protected async begin(): Promise<void> {
    await ApplePayManager.begin(this.merchantId, this.paymentRequest);
  }
}

export class GooglePaySession extends WalletSession {
  constructor(
    readonly merchantId: string,
    readonly paymentRequest: GooglePayRequest,
    readonly env: string,
  ) {
    super('GooglePay');
  }

  /** Google Pay closes its sheet by itself. */
  completePayment(): void {}

  protected async begin(): Promise<void> {
    await GooglePayManager.begin(this.merchantId, this.paymentRequest, this.env);
  }
}
