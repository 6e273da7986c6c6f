export { AccountCreatedEvent } from './AccountCreatedEvent';
export { checkAccountName } from './checkAccountName';
export { AccountCreatedSource, AccountType } from './type';
