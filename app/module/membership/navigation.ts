import type { ComponentProps } from 'react';
import { UpdateZipCode } from '@/component/UpdateZipCode/UpdateZipCode';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { SessionService } from '@/service/SessionService';
import { membershipAction } from './actions';
import type { MembershipEventParams } from './type';

const hasZipCode = () => !SessionService.address || !!SessionService.address.zip_code;

/** Asks for the zip code that the session's address lacks, and then goes on to the plans. */
const showZipCodeSheet = (
  plans: Pick<ComponentProps<typeof UpdateZipCode>, 'type' | 'membershipEventParams'>,
): void =>
  Navigation.modalV2(
    UpdateZipCode,
    { addressID: '', addressName: SessionService.address?.address_name, ...plans },
    onlyOnce('UpdateZipCode'),
  );

/** The plans depend on the zip code, so an address without one is completed first. */
export function openPurchase(): void {
  if (hasZipCode()) Navigation.switch('MembershipPurchase');
  else showZipCodeSheet({ type: 'Membership' });
}

/** The same for the plans as a sheet, over a cart for example. A pickup needs no zip code. */
export function showPlans(eventParams: MembershipEventParams, isPickup = false): void {
  if (isPickup || hasZipCode()) dispatch(membershipAction.showChooseAPlanHopup(eventParams));
  else showZipCodeSheet({ type: 'EntryPoint', membershipEventParams: eventParams });
}
