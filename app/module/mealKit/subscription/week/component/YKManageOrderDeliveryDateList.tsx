import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '@/component';
import { dispatch } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { scale } from '@/shared/scale';
import { YKManageOrderActions } from '../../../common/actions';
import { formatDeliveryDate } from '../../../common/dates';
import { ChoiceBox } from '../../component/ChoiceBox';
import { PageButton } from '../../component/SubscriptionScreen';

export function YKManageOrderDeliveryDateList({
  route: { params },
}: StackScreenProps<RouteParams, 'YKManageOrderDeliveryDateList'>) {
  const [chosen, setChosen] = useState(params.defaultDate);
  return (
    <Screen titleConfig={{ title: 'Choose a  Delivery date' }} showLine>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {params.deliveryDateList.map(({ date, available }) => (
          <ChoiceBox
            key={date}
            label={formatDeliveryDate(date)}
            isChosen={date === chosen}
            isAvailable={available}
            style={styles.date}
            onPress={() => setChosen(date)}
          />
        ))}
      </ScrollView>
      <PageButton
        disabled={!chosen}
        onPress={() => chosen && dispatch(YKManageOrderActions.updateDeliveryDate(chosen))}
      >
        Save
      </PageButton>
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { padding: scale(30), gap: scale(16) },
  date: { height: scale(60) },
});
