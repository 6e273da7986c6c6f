/*
 * Calls actionsOf once for each meal-kit name when the module loads, so importers of a constant
 * share one result and the name strings stand in a single place.
 */
import { actionsOf } from '@/framework';

export const YKRDPActions = actionsOf('ykRdp');
export const YKSSRDPActions = actionsOf('ykSSRdp');
export const YKCartBannerActions = actionsOf('ykCartBanner');
export const YKIDPActions = actionsOf('ykIdp');
export const YKLandingPageActions = actionsOf('ykLandingPage');
export const YKManageOrderActions = actionsOf('ykManageOrder');
export const YKShopCartAction = actionsOf('ykShopCart');
export const YKCheckoutActions = actionsOf('ykCheckout');
export const YKOrderConfirmActions = actionsOf('ykOrderConfirm');
export const YKOrderSurveyActions = actionsOf('ykOrderSurvey');
