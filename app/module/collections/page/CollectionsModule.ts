import { actionsOf, call, Module, type Operation, put, register } from '@/framework';
import { TolvikFeaturedCollectionWebService } from '@/service/api/TolvikFeaturedCollectionWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { ResponseOrder } from '@/service/ResponseOrder';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { CollectionsEvent } from '../CollectionsEvent';
import { collectionsQuery } from '../collectionsQuery';
import {
  CollectionsPageSource,
  type CollectionsRouteParams,
  type TolvikGetFeaturedCollectionResponse,
} from '../type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    collections: CollectionsModule;
  }
}

interface CollectionsState {
  collectionsData: TolvikGetFeaturedCollectionResponse | null;
  routeParams: CollectionsRouteParams | null;
  loading: boolean;
  refreshing: boolean;
}

const initState: CollectionsState = {
  collectionsData: null,
  routeParams: null,
  loading: false,
  refreshing: false,
};

/** Leaves a collection that no longer exists, and reloads the page that still offered it. */
function* leaveInvalidCollection(pageSource: CollectionsPageSource | undefined): Operation {
  if (Navigation.currentRoute?.name !== 'Collections') return;
  Navigation.goBack();
  if (pageSource === CollectionsPageSource.Home_Page) {
    yield put(actionsOf('home').getAllData({}));
  } else if (pageSource === CollectionsPageSource.Collection_Library) {
    yield put(actionsOf('collectionsLibrary').getList(false));
  }
}

class CollectionsModule extends Module<'collections', CollectionsState> {
  private readonly responses = new ResponseOrder();

  override *onEnter(routeParams: CollectionsRouteParams = {}): Operation {
    this.setState({ routeParams });
    if (routeParams.id) yield* this.getData(routeParams.id, true);
  }

  override *onDestroy(): Operation {
    this.setState(initState);
  }

  *getData(id: string, firstLoad: boolean): Operation {
    const { routeParams } = this.state;
    if (id !== routeParams?.id) {
      // A link has put another collection into the open page.
      this.visits.start();
      this.setState({ ...initState, routeParams: { ...routeParams, id } });
    }
    const visit = this.visits.current;
    const mayStore = this.responses.next();
    const { home, rlp } = this.rootState.app;
    const diningOption = home.diningOption || rlp.diningOption || TolvikDiningOptionView.DELIVERY;
    const pageSource = routeParams?.pageSource;
    const setBusy = (isBusy: boolean) =>
      this.setState(firstLoad ? { loading: isBusy } : { refreshing: isBusy });

    setBusy(true);
    try {
      const collectionsData = yield* call(() =>
        TolvikFeaturedCollectionWebService.get(id, collectionsQuery(diningOption)),
      );
      if (visit.isOver) return;
      if (mayStore()) this.setState({ collectionsData });
      if (firstLoad) {
        const hdrInfo = collectionsData.hdr_info;
        CollectionsEvent.logCollectionPageViewed({ collectionsData, pageSource, diningOption, hdrInfo });
      }
    } catch (error) {
      if (visit.isOver) return;
      if (responseErrorCode(error) !== ErrorCode.INVALID_FEATURED_COLLECTION) throw error;
      yield* leaveInvalidCollection(pageSource);
    } finally {
      if (!visit.isOver) setBusy(false);
    }
  }

  *refreshData(): Operation {
    const id = this.state.routeParams?.id;
    if (id) yield* this.getData(id, false);
  }
}

export const collectionsModule = register(new CollectionsModule('collections', initState));
