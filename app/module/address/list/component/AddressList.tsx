/*
 * Builds the page that switches between delivery addresses and pickup locations. The route's
 * parameters decide the first tab; a switch by the customer goes through chooseDiningOption, which
 * reports the tab to show. That tab then sets the right icon, the option in the title and which of
 * the two kept pages is in front. Leaving by the header or the back button takes the same path
 * through leaveAddressList.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useRef, useState } from 'react';
import { Screen } from '@/component';
import { useBackButton } from '@/component/useBackButton';
import { actionsOf, dispatch } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { AddressUtil } from '../../common/AddressUtil';
import { AddressDiningOption } from '../../common/component/AddressDiningOption';
import { KeptPages } from '../../common/component/KeptPages';
import { usePickupTab } from '../../common/component/usePickupTab';
import { chooseDiningOption, isForMarketplaceCart, switchCartToPickup } from '../../common/marketplaceCart';
import type { AddressRouteParams } from '../../common/type';
import { addressListModule } from '../AddressListModule';
import { useAddresses } from '../hooks';
import { leaveAddressList } from '../navigation';
import { DeliveryAddressList } from './DeliveryAddressList';

type AddressListProps = StackScreenProps<RouteParams, 'AddressList'>;

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

const reload = (option: TolvikDiningOptionView) =>
  dispatch(
    option === PICKUP
      ? actionsOf('pickUpLocation').loadPickupList(false)
      : actionsOf('deliveryAddressList').loadAddressList(false),
  );

/** The shown tab: it follows the switch, and the route's parameters whenever they change. */
function useTab(params: AddressRouteParams) {
  const opened = params.diningOption ?? DELIVERY;
  const isCartChanged = opened === PICKUP && isForMarketplaceCart(params);
  const [shown, setShown] = useState({ params, tab: opened });
  // State is set during rendering, so React renders again with the right tab before the old one is
  // painted. The comparison is by identity, and storing the new params ends the repetition.
  // Example: with DELIVERY shown, new params asking for PICKUP turn the tab to PICKUP, but for a
  // marketplace cart it stays on DELIVERY and the effect below calls switchCartToPickup.
  if (shown.params !== params) {
    setShown({ params, tab: isCartChanged ? shown.tab : opened });
  }
  useEffect(() => {
    if (isCartChanged) switchCartToPickup(params);
  }, [isCartChanged, params]);

  const changeTab = (option: TolvikDiningOptionView) =>
    chooseDiningOption(option, params, (tab) => setShown({ params, tab }));
  return [shown.tab, changeTab] as const;
}

/** Another page may have changed what the tab shows. The first time, the tab loads itself. */
function useReloadOnReturn(navigation: AddressListProps['navigation'], tab: TolvikDiningOptionView): void {
  // The ref lets the focus listener read the current tab without subscribing again at each switch.
  // A new subscription would start with hasEntered false and skip the next reload.
  const shownTab = useRef(tab);
  useEffect(() => {
    shownTab.current = tab;
  }, [tab]);
  useEffect(() => {
    // Belongs to one subscription: the first focus only sets it, and the second and later ones
    // reload.
    let hasEntered = false;
    return navigation.addListener('focus', () => {
      if (hasEntered) reload(shownTab.current);
      hasEntered = true;
    });
  }, [navigation]);
}

function AddressPage({ navigation, route: { params } }: AddressListProps) {
  const addresses = useAddresses();
  const [tab, changeTab] = useTab(params);
  const pickup = usePickupTab(params);
  const leave = () => leaveAddressList(params, addresses);

  useReloadOnReturn(navigation, tab);
  useBackButton(leave);

  return (
    <Screen
      leftIconConfig={{ onPress: leave }}
      titleConfig={
        AddressUtil.isMealKitSource(params.source)
          ? { title: 'Address' }
          : { titleView: <AddressDiningOption diningOption={tab} onChange={changeTab} /> }
      }
      rightIconConfig={tab === PICKUP ? pickup.icon : {}}
    >
      <KeptPages
        index={tab === PICKUP ? 1 : 0}
        pages={[() => <DeliveryAddressList params={params} />, pickup.render]}
      />
    </Screen>
  );
}

/** The page for choosing a delivery address or a pickup location. */
export const AddressList = addressListModule.attachLifecycle(AddressPage);
