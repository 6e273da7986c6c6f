export const AddAddressType = {
  HOTSPOT: 'Hotspot',
  MANUAL_ENTRY: 'Manual Entry',
  LOCATION_SERVICES: 'Location Services',
} as const;
export type AddAddressType = (typeof AddAddressType)[keyof typeof AddAddressType];

export const TooltipName$Event = {
  SMALL_ORDER: 'Small Order Delivery Fee',
  TIP: 'Tip',
  DELIVERY_FEE: 'Delivery_Fee',
  TIME_ESTIMATE: 'Time_Estimate',
} as const;
export type TooltipName$Event = (typeof TooltipName$Event)[keyof typeof TooltipName$Event];

export const ItemSubType = {
  STANDARD: 'Standard',
  PRESET: 'Preset',
  BYO: 'BYO',
} as const;
export type ItemSubType = (typeof ItemSubType)[keyof typeof ItemSubType];

export const CartStatus = {
  INACTIVE: 'Inactive',
  SINGLE: 'Single',
  MULTI: 'Multi',
} as const;
export type CartStatus = (typeof CartStatus)[keyof typeof CartStatus];
