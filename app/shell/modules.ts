/*
 * Imports the state modules for their side effect and then hands the framework the list of coming
 * modules.
 */
import { setComingModules } from '@/framework';
import { comingModules } from '@/module/comingModules';
// Loading a state module registers it: from then on it handles its actions.
import './main/AppModule';
import './message/MessageModule';
import '@/module/account/user/UserModule';
import '@/module/address/list/AddressListModule';
import '@/module/address/list/DeliveryAddressListModule';
import '@/module/address/search/AddressSearchModule';
import '@/module/address/edit/AddressEditModule';
import '@/module/restaurantList/delivery/RestaurantModule';
import '@/module/restaurantList/pickUp/PickUpModule';
import '@/module/address/pickUpLocation/PickUpLocationModule';
import '@/module/restaurantList/RLPModule';
import '@/module/login/LoginModule';
import '@/module/payment/PaymentModule';
import '@/module/waitList/WaitListModule';
import '@/module/waitList/WaitListRegisterModule';

// Imports are evaluated before this call wherever it stands, so the modules above are already
// registered when the framework receives the list.
setComingModules(comingModules);
