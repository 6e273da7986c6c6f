/*
 * Lets the user pick a delivery day from the dates in the route parameters. The pick lives in
 * local state, which starts from `defaultDate`, and it reaches the order when the page saves and
 * `updateDeliveryDate` is dispatched.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { dispatch } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { YKManageOrderActions } from '../../../common/actions';
import { DeliveryDatePage } from '../../../common/component/DeliveryDatePage';

export function YKManageOrderDeliveryDateList({
  route: { params },
}: StackScreenProps<RouteParams, 'YKManageOrderDeliveryDateList'>) {
  const [chosen, setChosen] = useState(params.defaultDate);
  return (
    <DeliveryDatePage
      dates={params.deliveryDateList}
      chosen={chosen}
      onChoose={setChosen}
      onSave={(date) => dispatch(YKManageOrderActions.updateDeliveryDate(date))}
    />
  );
}
