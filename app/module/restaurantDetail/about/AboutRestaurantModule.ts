/*
 * Holds the state behind the about page and fills it on entry. An open restaurant's text comes
 * with the route params, while a coming-soon one is requested from the backend. A visit marks how
 * long a result may still be stored, so a late answer can't land on another restaurant's page.
 * Enrolling for a notification relies on the kitchen that the load has stored.
 */
import { call, Loading, Module, type Operation, register, requestDuring } from '@/framework';
import { TolvikComingSoonRestaurantWebService } from '@/service/api/TolvikComingSoonRestaurantWebService';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { ComingSoonRestaurantRecord } from '../type';
import { AboutRestaurantEvent } from './AboutRestaurantEvent';
import type { AboutRestaurantRouteParams } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    aboutRestaurant: AboutRestaurantModule;
  }
}

export const GET_ABOUTRESTAURANT_DATA = 'GET_ABOUTRESTAURANT_DATA';

interface AboutRestaurantState {
  /** HTML. */
  aboutRestaurant: string | null;
  routeParams: AboutRestaurantRouteParams | null;
  comingSoonResponse: ComingSoonRestaurantRecord | null;
  /** The kitchen for which the coming-soon page was loaded. */
  hdrId: string;
  /**
   * Set by an enrolment during this visit; the loaded response isn't changed by it.
   */
  hasSendNotifyMe: boolean;
}

const initialAboutRestaurantState: AboutRestaurantState = {
  aboutRestaurant: null,
  routeParams: null,
  comingSoonResponse: null,
  hdrId: '',
  hasSendNotifyMe: false,
};

class AboutRestaurantModule extends Module<'aboutRestaurant', AboutRestaurantState> {
  override *onEnter(params: AboutRestaurantRouteParams): Operation {
    yield* this.getData(params);
  }

  override *onDestroy(): Operation {
    this.setState(initialAboutRestaurantState);
  }

  /** Shows a restaurant, also in place of another. Its opener has loaded all but a coming-soon page. */
  @Loading(GET_ABOUTRESTAURANT_DATA)
  *getData(routeParams: AboutRestaurantRouteParams): Operation {
    const { restaurant, hdrInfo, isPreview } = routeParams;
    // A new visit must begin before the request, which is bound to the current one.
    this.visits.start();
    // Starting from the initial state drops the text, kitchen and enrolment of the restaurant
    // shown before.
    this.setState({ ...initialAboutRestaurantState, routeParams });
    if (restaurant.isComingSoon) {
      AboutRestaurantEvent.comingSoonViewed(routeParams);
      yield* withLoadingMask(this.getComingSoonData(routeParams));
    } else {
      AboutRestaurantEvent[isPreview ? 'previewViewed' : 'pageViewed'](restaurant);
      this.setState({ aboutRestaurant: hdrInfo?.about_page || null });
    }
  }

  @WithLoadingMask()
  *notifyMe(): Operation {
    // Read before the request, since the state may belong to another restaurant by the time it
    // ends.
    const { routeParams, hdrId } = this.state;
    if (!routeParams) return;
    const { restaurant, diningOption = null } = routeParams;
    const visit = this.visits.current;
    // An empty kitchen ID is sent as null.
    const request = { hdr_id: hdrId || null, dining_option: diningOption };
    yield* call(() => TolvikComingSoonRestaurantWebService.activeEnrollV2(restaurant.id, request));
    // A failed request throws above, so neither the confirmation nor the event follows. If the
    // visit has ended the flag is left alone, but the enrolment did happen and is still logged.
    if (!visit.isOver) this.setState({ hasSendNotifyMe: true });
    AboutRestaurantEvent.notifyMeClicked(restaurant);
  }

  private *getComingSoonData({ restaurant, diningOption }: AboutRestaurantRouteParams): Operation {
    const { main, restaurant: list } = this.rootState.app;
    const kitchen = diningOption === TolvikDiningOptionView.PICKUP ? main.currentHdrItem : list.hdrInfo;
    // Empty without a dining option or a known kitchen.
    const hdrId = (diningOption && kitchen?.id) ?? '';
    const query = { hdr_id: hdrId, dining_option: diningOption ?? null };
    const response = yield* requestDuring(this.visits.current, () =>
      TolvikComingSoonRestaurantWebService.get(restaurant.id, query),
    );
    // The kitchen is stored together with its response, so that enrolling names the same one even
    // if the selection changes meanwhile.
    if (response)
      this.setState({ aboutRestaurant: response.about_page, comingSoonResponse: response, hdrId });
  }
}

export const aboutRestaurantModule = register(
  new AboutRestaurantModule('aboutRestaurant', initialAboutRestaurantState),
);
