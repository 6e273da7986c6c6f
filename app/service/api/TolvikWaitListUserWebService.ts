/*
 * Lets a person join the wait list and keeps their address and popup state up to date. Joining
 * resolves to the same UserInfoRecord type that getWaitListUser returns, so either can fill the
 * same user state.
 */
import type { JoinWaitListRequest, WaitListStatusRecord } from '@/module/waitList/type';
import { NetworkService } from '../NetworkService';
import type { PhoneData, UserInfoRecord, WaitListAddressRecord } from './records/customer';

export class TolvikWaitListUserWebService {
  static getWaitListUser(): Promise<UserInfoRecord> {
    return NetworkService.ajax('GET', '/wait-list-user', {}, null);
  }

  /**
   * Returns the new wait list status, so no second call is needed to learn what the address change
   * did.
   */
  static updateAddress(request: WaitListAddressRecord): Promise<WaitListStatusRecord> {
    return NetworkService.ajax('PUT', '/wait-list-user/address', {}, request);
  }

  /**
   * Checks phone and email together and resolves to nothing; a conflict can show itself only as a
   * rejection.
   */
  static checkExistence(request: PhoneData & { email: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/wait-list-user/existence', {}, request);
  }

  static joinWaitList(request: JoinWaitListRequest): Promise<UserInfoRecord> {
    return NetworkService.ajax('POST', '/wait-list-user/join', {}, request);
  }

  static sendSMSVerificationCode(request: PhoneData): Promise<void> {
    return NetworkService.ajax('POST', '/wait-list-user/join/sms-verification-code', {}, request);
  }

  static updateHopUpShowed(): Promise<void> {
    return NetworkService.ajax('GET', '/wait-list-user/serviceable-hop-up-showed', {}, null);
  }
}
