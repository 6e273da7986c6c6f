import { randomUUID } from 'node:crypto';
import type { PaymentTokenRequest } from '@/service/api/records/payment';
import { ErrorCode } from '@/service/ErrorCode';
import { PaymentMethodView } from '@/shared/vocabulary/payment';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { Account } from './accounts';
import { cardInfo, isExpired, requireCard } from './cards';

export interface Charge {
  userId: string;
  cents: number;
  /** What was bought, such as "order" or "tip". */
  purpose: string;
  method: PaymentMethodView;
  /** As receipts show it: "Visa - 4242", "Apple Pay". */
  paymentInfo: string;
  cardId: string | null;
  walletToken: string | null;
  /** Completes the wallet's sheet; null for a card. */
  clientSecret: string | null;
}

type Payer = Pick<Charge, 'method' | 'paymentInfo' | 'cardId' | 'walletToken' | 'clientSecret'>;

/** Cards that are saved like any other, and fail when they are charged. */
const errorsByLastFour: Readonly<Record<string, string>> = {
  '0002': ErrorCode.PAYMENT_FAILED,
  '0019': ErrorCode.PAY_FAILED_BY_HIGH_RISK,
  '0127': ErrorCode.PAY_FAILED_BY_CARD_CHECKING,
};

const createCharges = (): Charge[] => [];

/** Every charge so far, oldest first. */
export const chargesOf = (backend: Backend): Charge[] => backend.data(createCharges);

function walletPayer(backend: Backend, walletToken: string, isApplePay: boolean): Payer {
  const wasUsed = chargesOf(backend).some((earlier) => earlier.walletToken === walletToken);
  if (wasUsed || !walletToken.startsWith('pm_wallet_')) throw new BackendError(ErrorCode.PAYMENT_FAILED);
  return {
    method: isApplePay ? PaymentMethodView.APPLE_PAY : PaymentMethodView.GOOGLE_PAY,
    paymentInfo: isApplePay ? 'Apple Pay' : 'Google Pay',
    cardId: null,
    walletToken,
    clientSecret: `secret_${randomUUID()}`,
  };
}

function cardPayer(backend: Backend, account: Account, cardId: string | null | undefined): Payer {
  const card = requireCard(backend, account, cardId);
  const errorCode = isExpired(backend, card)
    ? ErrorCode.PAY_FAILED_BY_CARD_CHECKING
    : errorsByLastFour[card.lastFour];
  if (errorCode) throw new BackendError(errorCode);
  return {
    method: PaymentMethodView.CREDIT_CARD,
    paymentInfo: cardInfo(card),
    cardId: card.id,
    walletToken: null,
    clientSecret: null,
  };
}

/** Charges the wallet token or else the card that a purchase request names. Throws when the payment fails. */
export function charge(
  backend: Backend,
  account: Account,
  payment: Partial<PaymentTokenRequest>,
  purchase: Pick<Charge, 'cents' | 'purpose'>,
): Charge {
  const walletToken = payment.apple_pay_token ?? payment.google_pay_token;
  const payer = walletToken
    ? walletPayer(backend, walletToken, !!payment.apple_pay_token)
    : cardPayer(backend, account, payment.credit_card_id);
  const made = { userId: account.info.user_id, ...purchase, ...payer };
  chargesOf(backend).push(made);
  return made;
}
