/*
 * Fetches tip options for an order and its hdr; the list may be missing or null, so default it.
 */
import type { SelfServiceTipOptionRecord } from '@/module/support/type';
import { NetworkService } from '../NetworkService';

export class TolvikTipWebService {
  static getTipOption(request: {
    hdr_id: string;
    order_id: string;
  }): Promise<{ tip_options?: SelfServiceTipOptionRecord[] | null }> {
    return NetworkService.ajax('GET', '/tip/option', {}, request);
  }
}
