/*
 * Sends the name and id of the pickup location to analytics as user attributes, unless the
 * customer is known or the session has an address.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { MParticle, UserIdentityType } from '@/platform/vendor/MParticle';
import type { HdrItemRecord } from '@/service/api/records/address';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';

/** For a guest without an address, the pickup location is the only location that analytics get. */
export const reportPickupLocation = harmless('PRIMARY_HDR', async (pickupLocation: HdrItemRecord | null) => {
  const user = await MParticle.getCurrentUser();
  const isKnown = user?.identities?.[UserIdentityType.CustomerId] || UserService.isLogin;
  // A customer id or a login makes the user known. A null pickup location does not stop the
  // report: name and id are then sent as undefined.
  if (!user || isKnown || SessionService.addressLine) {
    return;
  }
  EventCollectService.logSetUserAttribute('Primary_HDR_Name', pickupLocation?.name);
  EventCollectService.logSetUserAttribute('Primary_HDR_ID', pickupLocation?.id);
  EventCollectService.logSetUserAttribute('HDR_Names_Lifetime', '{}');
});
