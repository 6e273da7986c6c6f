import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { plainEvent } from '@/analytics/plainEvent';
import type { AddressRecord } from '@/module/address/common/type';
import type { WaitListCheckErrorType } from './type';

const withAddress = (name: string) =>
  harmless(name, (address: AddressRecord | undefined) =>
    EventCollectService.logCustomAction(name, {
      Onboarding_Address: EventCollectService.getFullAddress(address),
    }),
  );

export class WaitListRegisterEvent {
  static readonly signUpViewed = withAddress('Waitlist_Sign_Up_Viewed');

  static readonly signUpSubmitted = withAddress('Waitlist_Sign_Up_Submitted');

  static readonly codeSubmitted = plainEvent('Waitlist_Phone_Verification_Submitted');

  static readonly waitListCheck = harmless(
    'Create_Account_Error_Message',
    (Error_Type: WaitListCheckErrorType) =>
      EventCollectService.logCustomAction('Create_Account_Error_Message', { Error_Type, Source: 'Waitlist' }),
  );
}
