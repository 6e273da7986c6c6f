export { YKOrderConfirmEvent } from './order/YKOrderConfirmEvent';
