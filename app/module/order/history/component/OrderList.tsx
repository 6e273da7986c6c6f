import type { ComponentType, ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { OrderLists, OrderRowRecord } from '../type';
import { EmptyOrders } from './EmptyOrders';

interface OrderListProps<Active, Past> {
  lists: OrderLists<Active, Past>;
  ActiveItem: ComponentType<{ order: Active }>;
  PastItem: ComponentType<{ order: Past; isToRate?: boolean }>;
  onEndReached: () => void;
}

/** A heading and its rows; nothing without rows. */
function section(title: string, rows: ReactElement[]): ReactElement[] {
  const heading = (
    <Text key={title} role="heading" style={styles.heading}>
      {title}
    </Text>
  );
  return rows.length > 0 ? [heading, ...rows] : [];
}

export function OrderList<Active extends OrderRowRecord, Past extends OrderRowRecord>({
  lists: { active, toRate, past },
  ActiveItem,
  PastItem,
  onEndReached,
}: OrderListProps<Active, Past>) {
  const rows = [
    ...section(
      'ACTIVE',
      active.map((order) => <ActiveItem key={`active ${order.id}`} order={order} />),
    ),
    ...section(
      'TO RATE',
      toRate.map((order) => <PastItem key={`rate ${order.id}`} isToRate order={order} />),
    ),
    ...section(
      'PAST ORDERS',
      past.orders.map((order) => <PastItem key={order.id} order={order} />),
    ),
  ];

  return (
    <FlatList
      {...testID('list_on_orders_page')}
      accessible={false}
      data={rows}
      keyExtractor={({ key }) => key ?? ''}
      renderItem={({ item }) => item}
      ListEmptyComponent={EmptyOrders}
      contentContainerStyle={styles.content}
      onEndReached={onEndReached}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: scale(40) },
  heading: {
    ...FontStyle.EyebrowSmallAlt,
    marginTop: scale(24),
    marginHorizontal: scale(20),
    color: Color.Text.Subtle,
  },
});
