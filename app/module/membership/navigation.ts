import { UpdateZipCode } from '@/module/address';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';

/** The plans depend on the zip code, so an address without one is completed first. */
export function openPurchase(): void {
  const { address } = SessionService;
  if (!address || address.zip_code) {
    Navigation.switch('MembershipPurchase');
  } else {
    Navigation.modalV2(UpdateZipCode, {
      addressID: '',
      addressName: address.address_name,
      type: 'Membership',
    });
  }
}
