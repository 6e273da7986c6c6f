import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { plainEvent } from '@/analytics/plainEvent';

type LoginErrorType = 'Phone Does Not Exist';

export class LoginEvent {
  static readonly loginErrorMessage = harmless('Login_Error_Message', (Error_Type: LoginErrorType) =>
    EventCollectService.logCustomAction('Login_Error_Message', { Error_Type }),
  );

  static readonly phoneVerificationViewed = plainEvent('Phone_Verification_Viewed');

  static readonly waitListPhoneVerificationViewed = plainEvent('Waitlist_Phone_Verification_Viewed');
}
