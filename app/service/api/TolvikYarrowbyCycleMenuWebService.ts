/*
 * Fetches the menu and the delivery dates of one meal kit cycle. The caller supplies current_date,
 * so both answers can rest on the same day; the list of dates may be missing or null.
 */
import type { DateOnly, YKDeliveryDateRecord, YKMenuRecord } from '@/module/mealKit/common/type';
import { NetworkService } from '../NetworkService';

export class TolvikYarrowbyCycleMenuWebService {
  static listDeliveryDate(
    cycleId: string,
    request: { current_date: DateOnly },
  ): Promise<{ delivery_dates?: YKDeliveryDateRecord[] | null }> {
    return NetworkService.ajax('GET', '/yarrowby/cycle/:cycleId/delivery-date/list', { cycleId }, request);
  }

  static menu(cycleId: string, request: { current_date: DateOnly }): Promise<YKMenuRecord> {
    return NetworkService.ajax('GET', '/yarrowby/cycle/:cycleId/menu', { cycleId }, request);
  }
}
