import { pickUpModule } from '../PickUpModule';

/** Renders nothing; the pickup list's visit lasts while it is mounted. */
export const PickupEmpty = pickUpModule.attachLifecycle(() => null);
