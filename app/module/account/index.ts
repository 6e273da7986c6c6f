export { AccountEvent } from './AccountEvent';
