import { customEvent } from '@/analytics/customEvent';
import { NewAddressType } from '@/module/address';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { BrandCategoryType } from '@/shared/vocabulary';
import { WaitListSource } from './type';

const isOnWaitList = (): boolean =>
  userStorage.getObject<UserInfoRecord>(StorageKey.KEY_USER_INFO)?.is_wait_list_user ?? false;

const ofAccount = (name: string) =>
  customEvent(name, () => ({
    User_Type: isOnWaitList() ? NewAddressType.WAIT_LIST : NewAddressType.SERVICEABLE,
    Brand_Category: BrandCategoryType.TOLVIK_HDR,
  }));

export class WaitListEvent {
  static readonly completeAccountViewed = ofAccount('Complete_Account_Viewed');

  static readonly completeAccountSubmitted = ofAccount('Complete_Account_Submitted');

  static getSource(): WaitListSource {
    return isOnWaitList() ? WaitListSource.Waitlist : WaitListSource.Onboarding;
  }
}
