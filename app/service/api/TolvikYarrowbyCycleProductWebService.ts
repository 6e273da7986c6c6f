/*
 * Fetches the details of one product within a cycle. Both ids are strings in a row, so swapping
 * them would compile and ask for the wrong product.
 */
import type { DateOnly, YKProductDetailRecord } from '@/module/mealKit/common/type';
import { NetworkService } from '../NetworkService';

export class TolvikYarrowbyCycleProductWebService {
  static product(
    cycleId: string,
    productId: string,
    request: { current_date: DateOnly },
  ): Promise<YKProductDetailRecord> {
    return NetworkService.ajax(
      'GET',
      '/yarrowby/cycle/:cycleId/product/:productId',
      { cycleId, productId },
      request,
    );
  }
}
