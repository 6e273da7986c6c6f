/*
 * Fetches the active meal kit cycles as of the date the caller passes; no clock is read here.
 */
import type { DateOnly, YKCycleDataRecord } from '@/module/mealKit/common/type';
import { NetworkService } from '../NetworkService';

export class TolvikYarrowbyCycleWebService {
  static listActiveCycle(request: { current_date: DateOnly }): Promise<YKCycleDataRecord> {
    return NetworkService.ajax('GET', '/yarrowby/cycle/active', {}, request);
  }
}
