import { actionsOf } from '@/framework';

export const giftCardActions = actionsOf('giftCard');
export const redeemActions = actionsOf('redeem');
export const RedeemHistoryActions = actionsOf('redeemHistory');
export const redeemSuccessActions = actionsOf('redeemSuccessPage');
