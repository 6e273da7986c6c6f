/*
 * Turns what the user does on the order page into route changes and dispatched actions. Most
 * helpers take the shown order, the loaded record paired with its id, so callers don't have to
 * pick out fields. Editing is the one with two steps: it first hands the order to the support
 * module, then opens the page that changes it.
 */
import { dispatch } from '@/framework';
import { supportActions, SupportContactedPageSource } from '@/module/support';
import { Navigation } from '@/service/Navigation';
import {
  BrandCategoryType,
  SupportClickSource,
  SupportSource,
  TolvikDiningOptionView,
} from '@/shared/vocabulary';
import { YKOrderConfirmActions } from '../common/actions';
import type { YKOrderDetailRecord, YKOrderItemRecord } from './type';

export interface ShownOrder {
  orderData: YKOrderDetailRecord;
  orderId: string;
}

export const getHelp = ({ orderData, orderId }: ShownOrder): void =>
  Navigation.switch('Support', {
    orderId,
    orderNumber: orderData.order_number,
    source: SupportSource.Post_Purchase_Page,
    clickSource: SupportClickSource.Support_Icon,
  });

export const getHelpAfterRating = (orderId: string, orderNumber: string): void =>
  Navigation.switch('Support', { orderId, orderNumber, source: SupportSource.ORDER_REVIEW });

export function openDish({ orderData, orderId }: ShownOrder, item: YKOrderItemRecord): void {
  // Undefined and null both count as unrated, but a rating of 0 doesn't, which a plain truth test
  // would get wrong.
  const showRatingCTA = orderData.show_item_rating && (item.rating ?? null) === null;
  dispatch(YKOrderConfirmActions.goToIDP({ item, showRatingCTA, orderId }));
}

export function editOrder({ orderData: order, orderId }: ShownOrder): void {
  const {
    brand_id,
    brand_category,
    schedule_type,
    order_number,
    order_date,
    shipping_address: address,
  } = order;
  const name = BrandCategoryType.YARROWBY;
  // The support record wants several name fields, and one brand name fills them all.
  const names = { brand_id, name, nickname: name, brand_name: name, brand_nickname: name };
  dispatch(
    supportActions.setActiveOrderData({
      order_id: orderId,
      brand_category,
      schedule_type,
      order_number,
      order_date,
      address: address && { ...address, drop_off: address.drop_off_type },
      hdr_info: null,
      dining_option: TolvikDiningOptionView.DELIVERY,
      order_cancelable: false,
      has_alcohol_item: false,
      subtotal: order.price_summary?.subtotal ?? '',
      restaurants: [
        {
          restaurant_id: brand_id,
          restaurant_name: names,
          restaurant_name_view: names,
          small_logo_image_url: null,
        },
      ],
    }),
  );
  // Comes after the dispatch, so the active order is already set when the edit page opens.
  Navigation.switch('ModifyOrderItems', { pageSource: SupportContactedPageSource.YK_Order_Tracking });
}
