import { customEvent, plainEvent } from '@/analytics/customEvent';
import { EventCollectService } from '@/analytics/EventCollectService';
import type { AddressRecord } from '@/service/api/records/address';
import type { WaitListCheckErrorType } from './type';

const withAddress = (name: string) =>
  customEvent(name, (address: AddressRecord | undefined) => ({
    Onboarding_Address: EventCollectService.getFullAddress(address),
  }));

export class WaitListRegisterEvent {
  static readonly signUpViewed = withAddress('Waitlist_Sign_Up_Viewed');

  static readonly signUpSubmitted = withAddress('Waitlist_Sign_Up_Submitted');

  static readonly codeSubmitted = plainEvent('Waitlist_Phone_Verification_Submitted');

  static readonly waitListCheck = customEvent(
    'Create_Account_Error_Message',
    (Error_Type: WaitListCheckErrorType) => ({ Error_Type, Source: 'Waitlist' }),
  );
}
