import { memo } from 'react';
import { CustomSafeArea } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { DeliveryEmpty } from '../delivery/component/DeliveryEmpty';
import { PickupEmpty } from '../pickUp/component/PickupEmpty';
import { rlpModule } from '../RLPModule';
import { RLPList } from './list/RLPList';

const RLPComponent = memo(() => (
  <CustomSafeArea topColor={CommonStyles.Surface.Subdued}>
    <PickupEmpty />
    <DeliveryEmpty />
    <RLPList />
  </CustomSafeArea>
));

/** The Restaurants tab. */
export const RLP = rlpModule.attachLifecycle(RLPComponent);
