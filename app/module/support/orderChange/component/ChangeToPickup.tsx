/*
 * Shows the pickup side of a dining option switch: the order's kitchen on a map and as a card,
 * with a button that asks for a preview of the change. A customer who needs another location is
 * led to cancelling instead. Everything is drawn from the order passed in, and nothing is rendered
 * when it has no kitchen.
 */
import { useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { PreviewImage, testID, Text } from '@/component';
import { dispatch } from '@/framework';
import { PickUpMap } from '@/module/address';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { SelfServiceSubTypeView, TolvikDiningOptionView } from '@/shared/vocabulary';
import { openCancelPage } from '../../cancel/navigation';
import { PageBody, PageButton, Paragraph } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { SupportContactedPageSource } from '../../constants';
import { supportActions } from '../../index';
import { SupportEvent } from '../../SupportEvent';
import type { ActiveOrderDataRecord, SelfServiceHdrRecord } from '../../type';
import { changeStep, pickupLocationOf } from '../change';

const { SWITCH_TO_PICKUP } = SelfServiceSubTypeView;

/**
 * A cancelable order gets the modal, told that the wish to switch to pickup led there. Any other
 * order goes to the cancel page, with the same origin given as a contact source.
 */
function cancel(order: ActiveOrderDataRecord): void {
  if (order.order_cancelable) {
    dispatch(supportActions.showCancelModal(order.order_id, SWITCH_TO_PICKUP));
  } else {
    openCancelPage(order, SupportContactedPageSource.Switch_To_Pickup);
  }
}

/**
 * No location goes along with the request, since the page offers no choice of one. The customer's
 * step is logged before the request is dispatched.
 */
function update(order: ActiveOrderDataRecord): void {
  SupportEvent.activeOrderProgressed(changeStep(order, 'CHANGE_DINING_OPTION', SWITCH_TO_PICKUP));
  dispatch(supportActions.getChangeDiningOptionPreview({}));
}

/**
 * A null or empty logo URL falls back to the bundled logo. The name and the first address line are
 * cut after two lines each, so long texts can't stretch the card without limit.
 */
const HDRItem = ({ item }: { item: SelfServiceHdrRecord }) => (
  <View {...testID(`${item.name}_hdr_card`)} style={[supportStyles.row, supportStyles.rule, styles.kitchen]}>
    <View style={styles.logo}>
      {item.logo_image_url ? (
        <PreviewImage showPlaceholderImg source={{ uri: item.logo_image_url }} size="80x80" />
      ) : (
        <Image source={Resources.imgs.hdr.logo} style={styles.logo} />
      )}
    </View>
    <View style={supportStyles.grow}>
      <Text numberOfLines={2} style={FontStyle.ParagraphMediumMed}>
        {item.name}
      </Text>
      <Text numberOfLines={2} style={supportStyles.detail}>
        {item.formatted_address_line1}
      </Text>
      <Text style={supportStyles.detail}>{item.formatted_address_line2}</Text>
    </View>
  </View>
);

/** An order can only be picked up at the kitchen that cooks it. */
export function ChangeToPickup({ activeOrderData: order }: { activeOrderData: ActiveOrderDataRecord }) {
  const kitchen = order.hdr_info;
  // Keeps the same array while the kitchen object stays the same, so the map isn't handed a new
  // list on every render. A missing kitchen gives an empty list, as the hook runs before the check
  // below.
  const locations = useMemo(() => (kitchen ? [pickupLocationOf(kitchen)] : []), [kitchen]);
  // Must stay after useMemo: React needs the same hooks to run on every render, and an earlier
  // return would skip one.
  if (!kitchen) return null;
  // An order that is already for pickup can still view the kitchen, but its Update button is
  // disabled.
  const isPickup = order.dining_option === TolvikDiningOptionView.PICKUP;
  return (
    <PageBody
      footer={
        <PageButton disabled={isPickup} onPress={() => update(order)}>
          Update
        </PageButton>
      }
    >
      <View style={styles.map}>
        <PickUpMap type="support" activeHDR={locations[0] ?? null} list={locations} />
      </View>
      <HDRItem item={kitchen} />
      <Paragraph>
        Need a different location?{' '}
        <Text role="link" style={supportStyles.link} onPress={() => cancel(order)}>
          Cancel your order
        </Text>
      </Paragraph>
    </PageBody>
  );
}

const styles = StyleSheet.create({
  map: {
    height: scale(180),
    borderRadius: scale(8),
    overflow: 'hidden',
    backgroundColor: Color.Surface.Subdued,
  },
  kitchen: { paddingVertical: scale(16) },
  logo: { width: scale(80), height: scale(80), borderRadius: scale(8), overflow: 'hidden' },
});
