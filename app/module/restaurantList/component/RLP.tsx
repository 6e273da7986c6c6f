/*
 * Composes the tab from the two empty states, the list and the cart bar, and ties it to the
 * module's lifecycle.
 */
import { memo } from 'react';
import { CustomSafeArea } from '@/component';
import { CartBarForHomePage, CartBarForHomePageSource } from '@/module/home';
import { CommonStyles } from '@/shared/CommonStyles';
import { DeliveryEmpty } from '../delivery/component/DeliveryEmpty';
import { PickupEmpty } from '../pickUp/component/PickupEmpty';
import { rlpModule } from '../RLPModule';
import { RLPList } from './list/RLPList';

/**
 * It takes no props, so `memo` keeps a re-rendering parent from rendering it again.
 */
const RLPComponent = memo(() => (
  <CustomSafeArea topColor={CommonStyles.Surface.Subdued}>
    <PickupEmpty />
    <DeliveryEmpty />
    <RLPList />
    <CartBarForHomePage
      source={CartBarForHomePageSource.RLP}
      innerTestID="view_order_button_on_restaurant_list_page"
    />
  </CustomSafeArea>
));

/** The Restaurants tab. */
export const RLP = rlpModule.attachLifecycle(RLPComponent);
