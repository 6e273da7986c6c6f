import type {
  CreateCardRequest,
  SavedCardDetailRecord,
  SavedCardRecord,
  UpdateCardRequest,
} from '@/module/payment/type';
import { NetworkService } from '../NetworkService';
import type { CreditCardRecord } from './records/payment';

export class CreditCardWebService {
  static list(): Promise<{ payments?: SavedCardRecord[] }> {
    return NetworkService.ajax('GET', '/credit-card', {}, null);
  }

  static get(id: string): Promise<SavedCardDetailRecord> {
    return NetworkService.ajax('GET', '/credit-card/:id', { id }, null);
  }

  static update(id: string, request: UpdateCardRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/credit-card/:id', { id }, request);
  }

  static delete(id: string): Promise<void> {
    return NetworkService.ajax('DELETE', '/credit-card/:id', { id }, null);
  }

  static createV2(request: CreateCardRequest): Promise<CreditCardRecord> {
    return NetworkService.ajax('POST', '/v2/credit-card', {}, request);
  }
}
