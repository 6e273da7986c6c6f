/*
 * Connects the delivery date page to the checkout module: opening it requests the dates, which
 * come back through the module state, while the preselected date comes through a callback.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { dispatch, useModuleState } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { YKCheckoutActions } from '../../common/actions';
import { DeliveryDatePage } from '../../common/component/DeliveryDatePage';
import type { DateOnly } from '../../common/type';

export function DeliveryDateList({ route }: StackScreenProps<RouteParams, 'DeliveryDateList'>) {
  const { deliveryDateList } = useModuleState('ykCheckout', ['deliveryDateList']);
  // Holds the first value of the parameter, so later route changes neither load again nor
  // overwrite the customer's choice.
  const [defaultDate] = useState(route.params.defaultDate);
  const [chosen, setChosen] = useState<DateOnly | null>(null);
  useEffect(() => {
    dispatch(YKCheckoutActions.getDeliveryDateList({ defaultDate, setDefaultItem: setChosen }));
  }, [defaultDate]);

  return (
    <DeliveryDatePage
      dates={deliveryDateList}
      chosen={chosen}
      onChoose={setChosen}
      onSave={(date) => dispatch(YKCheckoutActions.updateDeliveryDate(date))}
    />
  );
}
