import { createContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface OrderAmountValues {
  /** The suffix of the rows' test ids. */
  pageId?: string;
  itemStyle?: StyleProp<ViewStyle>;
  formatBrandCategory?: string;
  /** The order comes from a marketplace restaurant. */
  isMKP?: boolean;
  /** The order is a meal kit. */
  isYK?: boolean;
  sendSmallOrderEvent?: boolean;
}

/** What all rows of one price summary share. */
export const OrderAmountContext = createContext<OrderAmountValues>({});
