/*
 * Asks how many units of each chosen line were affected and expands the lines into a list with one
 * entry per unit. The quantities are kept by order item id in the page's state, and the cards only
 * show them and report changes. "Next" sends the event with the counts and starts the reason step,
 * which goes through the expanded list unit by unit.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { QuantityIcon, testID, Text } from '@/component';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Thumbnail } from '../../common/component/images';
import { PageBody, PageButton } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { type PageProps, ReportScreen } from '../../common/component/SupportScreen';
import { SelfServiceScreenNames } from '../../constants';
import { SupportEvent } from '../../SupportEvent';
import type { SelfServiceOrderItemRecord } from '../../type';
import { itemCounts } from '../report';

/**
 * The card keeps no state: the quantity comes from the page and goes back to it through onChange.
 */
interface QuantityCardProps {
  item: SelfServiceOrderItemRecord;
  quantity: number;
  onChange: (quantity: number) => void;
}

function QuantityCard({ item, quantity, onChange }: QuantityCardProps) {
  // Builds either button; a press passes on the new total and not the difference, so at quantity 2
  // "plus" calls onChange(3).
  const step = (type: 'minus' | 'plus', disabled = false) => (
    <TouchableOpacity
      accessibilityLabel={type === 'plus' ? 'One more' : 'One less'}
      {...testID(`${type}_${item.menu_item_name}`)}
      accessibilityRole="button"
      hitSlop={CommonStyles.hitSlop12}
      disabled={disabled}
      onPress={() => onChange(quantity + (type === 'plus' ? 1 : -1))}
    >
      <View style={disabled && styles.dimmed}>
        <QuantityIcon isCircle type={type} />
      </View>
    </TouchableOpacity>
  );
  // Both ends of the range are kept here: "minus" is missing at 1 and "plus" is disabled at the
  // ordered quantity. For a line with 3 units the choice is 1 to 3; a line that wasn't affected
  // has to be unticked on the page before.
  return (
    <View style={[supportStyles.card, supportStyles.section]}>
      <View style={[supportStyles.row, supportStyles.rule, styles.line]}>
        <Thumbnail uri={item.thumbnail_image_url} />
        <Text numberOfLines={2} style={[FontStyle.ParagraphSmallMed, supportStyles.grow]}>
          {item.menu_item_name}
        </Text>
      </View>
      <View style={[supportStyles.row, styles.line]}>
        <Text style={[FontStyle.ParagraphSmall, supportStyles.grow]}>Quantity</Text>
        {quantity > 1 && step('minus')}
        <Text style={styles.quantity}>{quantity}</Text>
        {step('plus', quantity >= item.quantity)}
      </View>
    </View>
  );
}

export function SupportSelectMultipleItem({ route: { params } }: PageProps<'SupportSelectMultipleItem'>) {
  const { selfServiceData } = useModuleState('support', ['selfServiceData']);
  // Has entries only for lines whose quantity was changed; quantityOf() takes the others as 1,
  // which is also what an untouched card shows.
  const [selectedQty, setSelectedQty] = useState<Record<string, number>>({});
  const quantityOf = ({ order_item_id }: SelfServiceOrderItemRecord) => selectedQty[order_item_id] ?? 1;
  // Counts the affected units, not the ordered ones: if 1 of 3 is picked, the line counts as a
  // single quantity.
  const eventAttributes = {
    ...params.eventAttributes,
    Self_Service_Screen_Names: SelfServiceScreenNames.SELECT_ITEM_QUANTITY,
    ...itemCounts(params.orderItems.map(quantityOf)),
  };

  const gotoNextPage = () => {
    // The next page can't show a step without this data, so the press does nothing until it is
    // there.
    if (!selfServiceData) return;
    // Repeats a line's record once for each affected unit: 2 of dish A and 1 of dish B become [A,
    // A, B], and totalItems is 3. Units of the same line stay next to each other.
    const orderItems = params.orderItems.flatMap((item) =>
      Array.from({ length: quantityOf(item) }, () => item),
    );
    SupportEvent.selfServiceProgressed(eventAttributes);
    Navigation.switch('OrderItemIssue', {
      orderItems,
      totalItems: orderItems.length,
      type: 'selection',
      eventAttributes,
    });
  };

  return (
    <ReportScreen
      pageTestID="SELECT_QUANTITY_PAGE"
      received={params.eventAttributes}
      current={eventAttributes}
    >
      <PageBody
        heading="How many items were affected?"
        footer={<PageButton onPress={gotoNextPage}>Next</PageButton>}
      >
        {params.orderItems.map((item) => (
          <QuantityCard
            key={item.order_item_id}
            item={item}
            quantity={quantityOf(item)}
            onChange={(quantity) => setSelectedQty({ ...selectedQty, [item.order_item_id]: quantity })}
          />
        ))}
      </PageBody>
    </ReportScreen>
  );
}

const styles = StyleSheet.create({
  line: { paddingVertical: scale(16) },
  quantity: { ...FontStyle.ParagraphSmallMed, minWidth: scale(24), textAlign: 'center' },
  dimmed: { opacity: 0.3 },
});
