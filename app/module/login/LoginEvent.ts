import { EventCollectService } from '../../analytics/EventCollectService';
import { harmless } from '../../analytics/harmless';

type LoginErrorType = 'Phone Does Not Exist';

const viewed = (name: string) => harmless(name, () => EventCollectService.logCustomAction(name));

export class LoginEvent {
  static readonly loginErrorMessage = harmless('Login_Error_Message', (Error_Type: LoginErrorType) =>
    EventCollectService.logCustomAction('Login_Error_Message', { Error_Type }),
  );

  static readonly phoneVerificationViewed = viewed('Phone_Verification_Viewed');

  static readonly waitListPhoneVerificationViewed = viewed('Waitlist_Phone_Verification_Viewed');
}
