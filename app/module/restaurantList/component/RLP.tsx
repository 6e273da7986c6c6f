import { memo } from 'react';
import { CustomSafeArea } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { DeliveryEmpty, PickupEmpty } from '..';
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
