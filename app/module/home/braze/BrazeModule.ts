import { Module, type Operation, register } from '@/framework';
import { Braze, type ContentCard, onContentCardsUpdated } from '@/platform/vendor/Braze';
import { carryOn } from '@/service/carryOn';

declare module '@/framework/modules' {
  interface ModuleTypes {
    braze: BrazeModule;
  }
}

interface BrazeState {
  /** In the reverse of the SDK's order. */
  cards: ContentCard[];
}

/** The marketing cards that the Home and Restaurants tabs show as banners. */
class BrazeModule extends Module<'braze', BrazeState> {
  /** The subscription is kept for as long as the app runs. */
  private isSubscribed = false;

  *getContentCard(): Operation {
    void carryOn('GET_CONTENT_CARD', () => {
      if (!this.isSubscribed)
        onContentCardsUpdated((cards) => this.setState({ cards: [...cards].reverse() }));
      this.isSubscribed = true;
      return Braze.requestContentCardsRefresh();
    });
  }
}

register(new BrazeModule('braze', { cards: [] }));
