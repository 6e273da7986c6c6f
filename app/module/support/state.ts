import type { OrderStatusRecord } from '@/module/order/status/type';
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import type { AddressRecord } from '@/service/api/records/address';
import type {
  ActiveOrderDataRecord,
  CancelReasonRecord,
  ChangeDeliveryAddressPreviewRecord,
  ChangeDiningOptionPreviewRecord,
  RemakeOrRefundPreviewRecord,
  Report,
  SelfServiceActiveOrderRecord,
  SelfServiceAddressRecord,
  SelfServiceData,
  SelfServiceOrderListRecord,
  SelfServicePaymentMethodRecord,
  SelfServiceTipOptionRecord,
  SupportParams,
  TipSummaryRecord,
} from './type';

/** The change of an active order, filled step by step. */
export interface OrderChangeState {
  activeOrderData: ActiveOrderDataRecord | null;
  addressList: SelfServiceAddressRecord[] | null;
  /** Where the order is to go. */
  updateAddress: AddressRecord | null;
  tipResponse: { tip_options?: SelfServiceTipOptionRecord[] | null } | null;
  tipSummary: TipSummaryRecord | null;
  changeDiningOptionPreview: ChangeDiningOptionPreviewRecord | null;
  /** Only its presence counts. */
  changeDeliveryAddressPreview: ChangeDeliveryAddressPreviewRecord | null;
  /** Pays what the change adds. */
  paymentMethod: SelfServicePaymentMethodRecord | null;
  /** What the confirmation page lists. */
  paymentMethodArr: SelfServicePaymentMethodRecord[];
}

export interface SupportState extends OrderChangeState {
  routeParams: SupportParams | null;
  supportHint: string | null;
  faqArticles: HelpArticle[];
  /** The last load has ended without any article to show. */
  areArticlesMissing: boolean;
  /** The number of active orders, for analytics. */
  activeTolvikOrder: number;
  activeOrderList: SelfServiceActiveOrderRecord[];
  completedOrderList: SelfServiceOrderListRecord | null;
  haveOrdersFailed: boolean;
  orderStatus: (OrderStatusRecord & { order_id: string }) | null;
  hasStatusFailed: boolean;
  selfServiceData: SelfServiceData | null;
  /** The report that the preview is for. */
  remakeOrRefundRequestParams: Report;
  remakeOrRefundPreview: RemakeOrRefundPreviewRecord | null;
  cancelReasonsList: CancelReasonRecord[];
}

/** All but the change of an active order. */
export const initialVisitState: Omit<SupportState, keyof OrderChangeState> = {
  routeParams: null,
  supportHint: null,
  faqArticles: [],
  areArticlesMissing: false,
  activeTolvikOrder: 0,
  activeOrderList: [],
  completedOrderList: null,
  haveOrdersFailed: false,
  orderStatus: null,
  hasStatusFailed: false,
  selfServiceData: null,
  remakeOrRefundRequestParams: { itemIssues: [], eventAttributes: {} },
  remakeOrRefundPreview: null,
  cancelReasonsList: [],
};

export const initialState: SupportState = {
  ...initialVisitState,
  activeOrderData: null,
  addressList: null,
  updateAddress: null,
  tipResponse: null,
  tipSummary: null,
  changeDiningOptionPreview: null,
  changeDeliveryAddressPreview: null,
  paymentMethod: null,
  paymentMethodArr: [],
};
