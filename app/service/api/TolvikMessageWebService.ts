import type { TolvikMessageType } from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export interface ServerMessage {
  type: TolvikMessageType;
  data?: Record<string, string> | null;
}

export class TolvikMessageWebService {
  static pull(): Promise<{ messages: ServerMessage[] }> {
    return NetworkService.ajax('POST', '/message/pull', {}, null);
  }
}
