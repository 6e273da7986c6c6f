export { YKOrderConfirmEvent } from './order/YKOrderConfirmEvent';
export { YKCartBannerActions, YKRDPActions } from './common/actions';
export { YKCartPageViewSource, YKLandingPageClickSource, YKLandingPagePageSource } from './common/sources';
export { YKOrderConfirmUtil, YKOrderStatus } from './common/YKOrderConfirmUtil';
export { YKCartBanner } from './menu/component/YKCartBanner';
