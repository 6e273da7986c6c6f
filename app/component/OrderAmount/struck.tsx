import type { Maybe } from '@/shared/format/Maybe';
import { Text } from '../Text/Text';
import { discountStyle } from './amountStyles';

/** Renders the amount struck through, if there is one. */
export const struck = (amount: Maybe<string>) =>
  amount ? <Text style={discountStyle}>{amount}</Text> : undefined;
