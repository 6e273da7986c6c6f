import { actionsOf } from '../../framework/modules';

export { useAttemptsBlock } from './component/useAttemptsBlock';
export { BlockAuthenticationAttemptsPage } from './type';

export const LoginAction = actionsOf('login');
