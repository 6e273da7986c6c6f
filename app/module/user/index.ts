import { actionsOf } from '../../framework/modules';

export const userActions = actionsOf('user');
