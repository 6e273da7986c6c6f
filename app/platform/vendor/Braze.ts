import { onPhoneEvent } from '../native/phoneEvents';
import { sendPhoneEvent } from '../native/phoneEvents.web';
import { phoneModule } from '../phoneModule';
import type { Subscription } from '../Subscription';

export interface ContentCard {
  id: string;
  type: string;
  image?: string;
  url?: string | null;
  /** Set in the campaign; `page` and `location` place the card. */
  extras?: Readonly<Record<string, string>> | null;
}

interface Braze {
  requestImmediateDataFlush(): void;
  requestContentCardsRefresh(): void;
  logContentCardImpression(id: string): void;
  logContentCardClicked(id: string): void;
}

const CARDS_UPDATED = 'contentCardsUpdated';

/** The cards that the next refresh delivers, and the ids of those that were seen and pressed. */
export const brazeStandIn = {
  cards: [] as ContentCard[],
  impressions: [] as string[],
  clicks: [] as string[],
};

/** The marketing messages' own SDK. */
export const Braze = phoneModule<Braze>('Braze', {
  requestImmediateDataFlush() {},
  requestContentCardsRefresh() {
    setTimeout(() => sendPhoneEvent('Braze', CARDS_UPDATED, { cards: [...brazeStandIn.cards] }));
  },
  logContentCardImpression: (id) => void brazeStandIn.impressions.push(id),
  logContentCardClicked: (id) => void brazeStandIn.clicks.push(id),
});

/** The listener gets the whole list after every refresh, also when nothing has changed. */
export const onContentCardsUpdated = (listener: (cards: readonly ContentCard[]) => void): Subscription =>
  onPhoneEvent<{ cards?: ContentCard[] }>('Braze', CARDS_UPDATED, ({ cards }) => listener(cards ?? []));
