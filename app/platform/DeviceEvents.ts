import type { Subscription } from './Subscription';

/**
 * What each event carries. The owner of a further event adds it beside its own code:
 * `declare module '@/platform/DeviceEvents' { interface DeviceEventValues { MY_EVENT: [id: string] } }`
 */
export interface DeviceEventValues {
  CHECKOUT_ERROR_MESSAGE: [error: { message?: string | null; errorCode?: string | null }];
  CLOSE_CHOICE_SECTION: [sectionId: string];
  GIFT_CARD_BALANCE_UPDATED: [balance: string];
  GLOBAL_CART_EMIT: [isShown: boolean];
  HOME_LIST_SCROLL: [position: { offsetY: number; screenHeight: number; scrollViewHeight: number }];
  MPD_SET_ACTIVE_MENU: [categoryTitle: string];
  OPEN_CHOICE_SECTION: [sectionId: string];
  RLP_SCROLL: [offset: number];
  SCROLL_TO_CHOICE_SECTION: [
    target: {
      id?: string;
      disableAutoScroll?: boolean;
      isPreset?: boolean;
      itemId?: string;
      needHopUp?: boolean;
    },
  ];
  SEARCH_RESULT_KEYWORD: [keyword: string, isCuisineShortcut?: boolean];
}

type ValuesOf<Name extends string> = Name extends keyof DeviceEventValues
  ? DeviceEventValues[Name]
  : [first?: unknown, second?: unknown];

export type Listener<Name extends string> = (...values: ValuesOf<Name>) => void;

interface Registration<Name extends string> {
  listener: Listener<Name>;
}

const registrations = new Map<string, Set<unknown>>();

function registrationsOf<Name extends string>(name: Name): Set<Registration<Name>> {
  const known = registrations.get(name) ?? new Set();
  registrations.set(name, known);
  // A set is only ever filled through `addListener` under its own name.
  return known as Set<Registration<Name>>;
}

/** The process-wide event emitter. A listener added later doesn't get earlier events. */
export const DeviceEvents = {
  emit<Name extends string>(name: Name, ...values: ValuesOf<Name>): void {
    [...registrationsOf(name)].forEach(({ listener }) => listener(...values));
  },

  addListener<Name extends string>(name: Name, listener: Listener<Name>): Subscription {
    const registration = { listener };
    registrationsOf(name).add(registration);
    return { remove: () => registrationsOf(name).delete(registration) };
  },

  removeAllListeners(name: string): void {
    registrationsOf(name).clear();
  },
};
