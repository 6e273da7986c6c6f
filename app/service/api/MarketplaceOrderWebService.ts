import type { MarketplaceOrderReceiptRecord } from '@/module/marketplace/type';
import { NetworkService } from '../NetworkService';

export class MarketplaceOrderWebService {
  static getOrderReceipt(orderId: string): Promise<MarketplaceOrderReceiptRecord> {
    return NetworkService.ajax('GET', '/marketplace-order/:orderId/receipt', { orderId }, null);
  }
}
