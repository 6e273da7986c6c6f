/** The channels to which features send messages for the toast of one screen. */
export const AddQuibToastRoutePage = {
  IDP: 'AddQuibToastRoutePageIDP',
  BDP: 'AddQuibToastRoutePageBDP',
  CART: 'AddQuibToastRoutePageCart',
  YKRDP: 'YKRDP',
  YKManageOrder: 'YKManageOrder',
} as const;

export type QuibToastRoute = (typeof AddQuibToastRoutePage)[keyof typeof AddQuibToastRoutePage];

export const QuibToastInPageType = {
  Null: 0,
  Caution: 1,
  Success: 2,
  0: 'Null',
  1: 'Caution',
  2: 'Success',
} as const;

export interface QuibMessage {
  /** A message with the id of another one takes its place. */
  id: string;
  text: string;
  /** Defaults to "Caution". */
  type?: 0 | 1 | 2;
  /** The message with the highest value is shown. */
  zIndex?: number;
  /** Time on top in ms; 0 until the customer closes it. */
  duration?: number | null;
  /** Called each time the stack changes while this message is on top, with whether its id was shown before. */
  onShow?: (hasBeenShown: boolean) => void;
  /** Called with whether the message closed itself. Not called when the message is cleared. */
  onClose?: (byItself: boolean) => void;
  innerTestID?: string;
}

type AddEvents = Record<QuibToastRoute, [message: QuibMessage]>;

/** Removes the messages with these ids, or all. */
type ClearEvents = Record<`${QuibToastRoute}_CLEAR`, [ids?: readonly string[]]>;

declare module '@/platform/DeviceEvents' {
  interface DeviceEventValues extends AddEvents, ClearEvents {}
}
