import { NetworkService } from '../NetworkService';

export class TolvikComingSoonHDRWebService {
  static signUpComingSoonHDR(request: { email: string; hdr_id: string }): Promise<void> {
    return NetworkService.ajax('POST', '/coming-soon-hdr/sign-up', {}, request);
  }
}
