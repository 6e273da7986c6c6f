import { actionsOf } from '@/framework';

export { useAttemptsBlock } from './hooks';
export { AccountCreatedEvent } from './register/AccountCreatedEvent';
export { checkAccountName } from './LoginUtil';
export { AccountCreatedSource, AccountType } from './register/type';
export { BlockAuthenticationAttemptsPage } from './type';

export const LoginAction = actionsOf('login');
