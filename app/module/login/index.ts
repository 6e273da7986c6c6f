import { actionsOf } from '@/framework';

export { useAttemptsBlock } from './component/useAttemptsBlock';
export { AccountCreatedEvent } from './register/AccountCreatedEvent';
export { checkAccountName } from './register/checkAccountName';
export { AccountCreatedSource, AccountType } from './register/type';
export { BlockAuthenticationAttemptsPage } from './type';

export const LoginAction = actionsOf('login');
