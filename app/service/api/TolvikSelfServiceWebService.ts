/*
 * Covers what a customer can do about an order without an agent: change its address or dining
 * option, ask for a refund or remake, and escalate. Changes tend to come as a preview followed by
 * a separate submitting call, with the caller carrying the chosen values from one to the other.
 * Calls for active orders name the order inside the request, while refunds and remakes put its id
 * in the path. Mixing up the two styles leaves the order id out of the place where the call
 * expects it.
 */
import type {
  ChangeDeliveryAddressPreviewRecord,
  ChangeDiningOptionPreviewRecord,
  ChangeDiningOptionPreviewRequest,
  ChangeDiningOptionSubmitRequest,
  CreateSelfServiceEscalationRequest,
  ItemIssueRecord,
  RatingSelfServiceRequest,
  RefundResponse,
  RemakeOrRefundPreviewRecord,
  RemakeOrRefundPreviewRequest,
  RemakeRequest,
  RemakeResponse,
  SelfServiceActiveOrderRecord,
  SelfServiceAddressRecord,
  SelfServiceOrderListRecord,
} from '@/module/support/type';
import type { Coordinate } from '@/shared/Coordinate';
import { NetworkService } from '../NetworkService';
import type { AddressRecord } from './records/address';

export class TolvikSelfServiceWebService {
  /**
   * Refunds are given per item issue, so the affected items have to be listed in the request; the
   * order id alone isn't enough.
   */
  static refundWithCredit(
    orderId: string,
    request: { item_issues: ItemIssueRecord[] },
  ): Promise<RefundResponse> {
    return NetworkService.ajax('PUT', '/self-service/:orderId/refund-with-credit', { orderId }, request);
  }

  static changeDeliveryAddressPreview(request: {
    order_id: string;
  }): Promise<ChangeDeliveryAddressPreviewRecord> {
    return NetworkService.ajax(
      'PUT',
      '/self-service/active-order/change-delivery-address/preview',
      {},
      request,
    );
  }

  /**
   * Preview and submit have different request types, so the preview's request can't be assumed to
   * fit changeDiningOptionSubmit.
   */
  static changeDiningOptionPreview(
    request: ChangeDiningOptionPreviewRequest,
  ): Promise<ChangeDiningOptionPreviewRecord> {
    return NetworkService.ajax('PUT', '/self-service/active-order/change-dining-option/preview', {}, request);
  }

  /**
   * client_secret is optional and nullable. Treat its absence as a normal result and not as a
   * failed submit, which would come as a rejection.
   */
  static changeDiningOptionSubmit(
    request: ChangeDiningOptionSubmitRequest,
  ): Promise<{ client_secret?: string | null }> {
    return NetworkService.ajax('POST', '/self-service/active-order/change-dining-option/submit', {}, request);
  }

  /**
   * Resolves to nothing, so there is no flag to read: a refused location can reach the caller only
   * as a rejected promise. Awaiting the call without handling rejection would lose that case.
   */
  static checkAddressInHdr(request: { order_id: string; location: Coordinate }): Promise<void> {
    return NetworkService.ajax('PUT', '/self-service/active-order/location-check', {}, request);
  }

  /**
   * Takes a full AddressRecord, where checkAddressInHdr needs just the coordinates, so a passed
   * check doesn't by itself change the order.
   */
  static changeDeliveryInfo(request: { order_id: string; address: AddressRecord }): Promise<void> {
    return NetworkService.ajax('PUT', '/self-service/change-delivery-info', {}, request);
  }

  static remake(orderId: string, request: RemakeRequest): Promise<RemakeResponse> {
    return NetworkService.ajax('POST', '/self-service/completed-order/:orderId/remake', { orderId }, request);
  }

  /**
   * One preview serves both outcomes; afterwards the caller goes on to remake or to
   * refundWithCredit, which have request types of their own.
   */
  static remakeOrRefundPreview(
    orderId: string,
    request: RemakeOrRefundPreviewRequest,
  ): Promise<RemakeOrRefundPreviewRecord> {
    return NetworkService.ajax(
      'PUT',
      '/self-service/completed-order/:orderId/remake-or-refund/preview',
      { orderId },
      request,
    );
  }

  static createSelfServiceEscalation(
    request: CreateSelfServiceEscalationRequest,
  ): Promise<{ id?: string | null }> {
    return NetworkService.ajax('PUT', '/self-service/escalation', {}, request);
  }

  static list(): Promise<SelfServiceOrderListRecord> {
    return NetworkService.ajax('GET', '/self-service/list', {}, null);
  }

  /**
   * orders may be missing or null here, whereas listAddress promises an array; default it before
   * mapping.
   */
  static listActive(): Promise<{ orders?: SelfServiceActiveOrderRecord[] | null }> {
    return NetworkService.ajax('GET', '/self-service/list-active', {}, null);
  }

  static listAddress(request: { order_id: string }): Promise<{ addresses: SelfServiceAddressRecord[] }> {
    return NetworkService.ajax('PUT', '/self-service/list/address', {}, request);
  }

  static ratingSelfService(request: RatingSelfServiceRequest): Promise<void> {
    return NetworkService.ajax('PUT', '/self-service/rating', {}, request);
  }
}
