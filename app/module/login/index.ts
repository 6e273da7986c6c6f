import { actionsOf } from '../../framework/modules';

export { BlockAuthenticationAttemptsPage } from './type';

export const LoginAction = actionsOf('login');
