import './address.ts';
import './firstRunDelivery.ts';
import './firstRunPickup.ts';
import './waitList.ts';
