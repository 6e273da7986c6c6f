export { YKOrderConfirmEvent } from './order/YKOrderConfirmEvent';
export { YKCartPageViewSource } from './common/sources';
export { YKCartBanner } from './menu/component/YKCartBanner';
