import './address.ts';
import './chooseRestaurant.ts';
import './firstRunDelivery.ts';
import './firstRunPickup.ts';
import './waitList.ts';
