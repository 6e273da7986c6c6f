/*
 * Builds the search page in one of three frames, chosen by the source in the route params: a
 * titled screen for an order change, a screen with an optional header type for meal kits, and
 * delivery and pickup tabs for the rest. All three hold the same AddressSearchList. The component
 * is wrapped by the module's attachLifecycle, which ties the page to the module that fills the
 * list's state.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { Screen } from '@/component';
import { HeaderType$Screen } from '@/component/Screen/screenLook';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { AddressSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { AddressUtil } from '../../common/AddressUtil';
import { AddressDiningOption } from '../../common/component/AddressDiningOption';
import { KeptPages } from '../../common/component/KeptPages';
import { usePickupTab } from '../../common/component/usePickupTab';
import { chooseDiningOption } from '../../common/marketplaceCart';
import type { AddressRouteParams } from '../../common/type';
import { addressSearchModule } from '../AddressSearchModule';
import { isOrderChange } from '../orderChange';
import { AddressSearchList } from './AddressSearchList';

type AddressSearchProps = StackScreenProps<RouteParams, 'AddressSearch'>;

interface PageProps {
  params: AddressRouteParams;
}

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

const OrderAddressPage = ({ params }: PageProps) => (
  <Screen titleConfig={{ title: 'NEW ADDRESS' }}>
    <AddressSearchList params={params} />
  </Screen>
);

const MealKitAddressPage = ({ params }: PageProps) => {
  // Only these two meal kit sources set a header type; the others pass undefined and get the
  // default of Screen.
  const hasOwnLook = params.source === AddressSource.YK_SS || params.source === AddressSource.YK_MANAGE_ORDER;
  return (
    <Screen headerType={hasOwnLook ? HeaderType$Screen.YARROWBY : undefined}>
      <AddressSearchList params={params} />
    </Screen>
  );
};

function AddressPage({ params }: PageProps) {
  // Delivery is selected whenever the page mounts; the choice is not kept beyond it.
  const [tab, setTab] = useState<TolvikDiningOptionView>(DELIVERY);
  const pickup = usePickupTab(params);
  // setTab is handed over and not called here, so chooseDiningOption decides whether and when the
  // tab changes.
  const changeTab = (option: TolvikDiningOptionView) => chooseDiningOption(option, params, setTab);

  return (
    <Screen
      titleConfig={{ titleView: <AddressDiningOption diningOption={tab} onChange={changeTab} /> }}
      rightIconConfig={tab === PICKUP ? pickup.icon : {}}
    >
      <KeptPages
        index={tab === PICKUP ? 1 : 0}
        pages={[() => <AddressSearchList params={params} />, pickup.render]}
      />
    </Screen>
  );
}

/**
 * Calls no hooks itself, so it may return early. The tab state and usePickupTab sit in AddressPage
 * and run only when that page is drawn. An order change is tested first and so wins over the meal
 * kit test.
 */
function SearchPage({ route: { params } }: AddressSearchProps) {
  if (isOrderChange(params.source)) return <OrderAddressPage params={params} />;
  return AddressUtil.isMealKitSource(params.source) ? (
    <MealKitAddressPage params={params} />
  ) : (
    <AddressPage params={params} />
  );
}

/** The page for searching a delivery address. */
export const AddressSearch = addressSearchModule.attachLifecycle(SearchPage);
