/*
 * Lets the customer choose the lines of an order that were missing or incorrect, and decides where
 * the report continues. Pressing a line ticks or unticks it, unless it has been resolved before;
 * then it is dimmed and a sheet offers a conversation with support instead. "Next" reports the
 * step and hands over the chosen records, to the quantity page if one of them has more than one
 * unit, otherwise straight to the reasons.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ActionSheet, Check16 } from '@/component';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Thumbnail } from '../../common/component/images';
import { PageBody, PageButton } from '../../common/component/PageBody';
import { Row } from '../../common/component/Row';
import { supportStyles } from '../../common/component/styles';
import { type PageProps, ReportScreen } from '../../common/component/SupportScreen';
import { textWithUs } from '../../common/escalation';
import { SelfServiceScreenNames, SupportContactedPageSource } from '../../constants';
import { SupportEvent } from '../../SupportEvent';
import type { SelfServiceOrderItemRecord, SelfServiceOrderRecord } from '../../type';
import { aboutItems, itemCounts, toggled } from '../report';

/**
 * The escalation names the item but has no notes and no reasons, because a resolved line never
 * gets to the steps that ask for them.
 */
const showResolvedItemSheet = (
  order: SelfServiceOrderRecord,
  { order_item_id }: SelfServiceOrderItemRecord,
) =>
  Navigation.modalV2(ActionSheet, {
    title: 'An issue with this item has already been resolved',
    description: 'If you have additional feedback, please contact customer support.',
    primaryText: 'Text with customer support',
    onPrimaryPress: () =>
      textWithUs({
        ...aboutItems(order, [{ order_item_id, issue_notes: null, item_issue_reason_codes: [] }]),
        entrance: 'RESOLVED_ITEM',
        source: ['Resolved_Item', SupportContactedPageSource.Select_Items_Page],
      }),
  });

export function SupportSelectItem({ route: { params } }: PageProps<'SupportSelectItem'>) {
  const order = useModuleState('support', ['selfServiceData']).selfServiceData?.self_service_order;
  // Holds the order's own records in the order of choosing. They are compared by identity, in
  // toggled() as in includes(), so a copy of a record would not count as chosen.
  const [chosen, setChosen] = useState<SelfServiceOrderItemRecord[]>([]);
  // A resolved line looks like the others until it is pressed.
  const [dimmed, setDimmed] = useState<SelfServiceOrderItemRecord[]>([]);
  // Without a choice the counts are left out rather than sent as zeros. Lines with quantities 1
  // and 3 give a count of 2, one of them single and one multiple.
  const eventAttributes = {
    ...params.eventAttributes,
    Self_Service_Screen_Names: SelfServiceScreenNames.SELECT_ITEMS,
    ...(chosen.length > 0 && itemCounts(chosen.map(({ quantity }) => quantity))),
  };

  const onOrderItemPress = (item: SelfServiceOrderItemRecord) => {
    // A resolved line leaves here and never enters the chosen ones, so it can't become part of the
    // report.
    if (!item.resolved) return setChosen((before) => toggled(before, item));
    setDimmed([...dimmed, item]);
    if (order) showResolvedItemSheet(order, item);
  };
  const gotoNextPage = () => {
    const next = { orderItems: chosen, eventAttributes };
    SupportEvent.selfServiceProgressed(eventAttributes);
    // The quantities here are those ordered. One line with several units is enough to ask how many
    // of them were affected.
    if (chosen.some(({ quantity }) => quantity > 1)) {
      Navigation.switch('SupportSelectMultipleItem', next);
    } else {
      // Each chosen line has a single unit here, so the number of lines is also the number of
      // units to go through.
      Navigation.switch('OrderItemIssue', { ...next, totalItems: chosen.length, type: 'selection' });
    }
  };

  return (
    <ReportScreen pageTestID="SELECT_ITEMS_PAGE" received={params.eventAttributes} current={eventAttributes}>
      {order && (
        <PageBody
          heading="Select the missing or incorrect items"
          footer={
            <PageButton disabled={chosen.length === 0} onPress={gotoNextPage}>
              Next
            </PageButton>
          }
        >
          <View style={supportStyles.section}>
            {order.order_items?.map((item) => (
              <Row
                key={item.order_item_id}
                title={item.menu_item_name}
                numberOfLines={2}
                start={<Thumbnail uri={item.thumbnail_image_url} isDimmed={dimmed.includes(item)} />}
                end={chosen.includes(item) && <Check16 />}
                isChecked={chosen.includes(item)}
                disabled={dimmed.includes(item)}
                onPress={() => onOrderItemPress(item)}
              />
            ))}
          </View>
        </PageBody>
      )}
    </ReportScreen>
  );
}
