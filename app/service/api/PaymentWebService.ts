import type { PaymentMethodView } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export class PaymentWebService {
  /** Null leaves the account without a default wallet. */
  static updateDefaultPaymentMethod(request: {
    default_payment_method: PaymentMethodView | null;
  }): Promise<void> {
    return NetworkService.ajax('PUT', '/default-payment-method', {}, request);
  }

  static checkDefaultPaymentMethod(request: {
    payment_method: PaymentMethodView;
  }): Promise<{ is_default: boolean }> {
    return NetworkService.ajax('PUT', '/default-payment-method/check', {}, request);
  }
}
