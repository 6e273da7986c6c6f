import type { UserRegisterTypeView } from '../../shared/vocabulary';
import type { PhoneData } from '../login/type';

export interface RegisterRequest extends PhoneData {
  email: string;
  first_name: string;
  last_name: string;
  password: string;
  code: string;
  type: UserRegisterTypeView | null;
  allow_push_notification: boolean | null;
}
