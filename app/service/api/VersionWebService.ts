/*
 * Sends the client's version to the backend and hands back its answer on whether an update is
 * needed.
 */
import { NetworkService } from '../NetworkService';

export interface VersionCheckResponse {
  latest_version: string;
  must_update: boolean;
  updated: boolean;
  latest_url: string;
}

export class VersionWebService {
  static check(request: { client_version: string }): Promise<VersionCheckResponse> {
    return NetworkService.ajax('GET', '/version', {}, request);
  }
}
