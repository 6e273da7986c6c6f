// Loading a state module registers it: from then on it answers its actions.
import './main/AppModule';
import './message/MessageModule';
import '../module/user/UserModule';
import '../module/addressList/AddressListModule';
import '../module/addressList/DeliveryAddressListModule';
import '../module/addressSearch/AddressSearchModule';
import '../module/addressEdit/AddressEditModule';
import '../module/restaurant/RestaurantModule';
import '../module/pickUp/PickUpModule';
import '../module/pickUpLocation/PickUpLocationModule';
import '../module/rlp/RLPModule';
import '../module/login/LoginModule';
import '../module/waitList/WaitListModule';
import '../module/waitList/WaitListRegisterModule';
