import { actionsOf, Module, type Operation, put, register, requestDuring } from '@/framework';
import { TolvikFeaturedCollectionWebService } from '@/service/api/TolvikFeaturedCollectionWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { Navigation } from '@/service/Navigation';
import { reloadInView } from '@/service/offerReload';
import { responseErrorCode } from '@/service/responseErrorCode';
import { keepEqual } from '@/shared/keepEqual';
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
  /** Null until a collection has loaded. */
  collectionsData: TolvikGetFeaturedCollectionResponse | null;
  routeParams: CollectionsRouteParams | null;
  loading: boolean;
  refreshing: boolean;
}

const initState: CollectionsState = {
  collectionsData: null,
  routeParams: null,
  loading: true,
  refreshing: false,
};

/** Leaves a collection that no longer exists, and reloads the page that still offered it. Under another page it stays. */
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
  override *onEnter(routeParams: CollectionsRouteParams = {}): Operation {
    this.setState({ routeParams });
    if (routeParams.id) yield* this.getData(routeParams.id, true);
  }

  /** What was sold out or closed may be on offer again. */
  override *onAppActive(): Operation {
    const { collectionsData, routeParams } = this.state;
    const id = routeParams?.id;
    if (!collectionsData || !id) return;
    const reload = actionsOf('collections').getData(id, false);
    reloadInView({ page: 'Collections', visit: this.visits.current, reload });
  }

  override *onDestroy(): Operation {
    this.setState(initState);
  }

  *getData(id: string, firstLoad: boolean): Operation {
    const { routeParams } = this.state;
    if (id !== routeParams?.id) {
      // A link puts another collection into the open page. The one before returns if this one doesn't load.
      this.visits.start();
      this.setState({ refreshing: false, routeParams: { ...routeParams, id } });
    }
    const visit = this.visits.current;
    const takeTurn = this.visits.inOrder('collection');
    const { diningOption } = this.rootState.app.rlp;
    const pageSource = routeParams?.pageSource;
    if (firstLoad) this.setState({ loading: true });
    try {
      const response = yield* requestDuring(visit, () =>
        TolvikFeaturedCollectionWebService.get(id, collectionsQuery(diningOption)),
      );
      if (!response) return;
      const collectionsData = keepEqual(this.state.collectionsData, response);
      if (takeTurn()) this.setState({ collectionsData });
      if (firstLoad) {
        const hdrInfo = collectionsData.hdr_info;
        CollectionsEvent.logCollectionPageViewed({ collectionsData, pageSource, diningOption, hdrInfo });
      }
    } catch (error) {
      if (this.state.collectionsData) this.setState({ routeParams });
      if (responseErrorCode(error) !== ErrorCode.INVALID_FEATURED_COLLECTION) throw error;
      yield* leaveInvalidCollection(pageSource);
    } finally {
      if (firstLoad && !visit.isOver) this.setState({ loading: false });
    }
  }

  /** For a pull, whose indicator shows until the load has ended. */
  *refreshData(): Operation {
    const id = this.state.routeParams?.id;
    if (!id) return;
    const visit = this.visits.current;
    this.setState({ refreshing: true });
    try {
      yield* this.getData(id, false);
    } finally {
      if (!visit.isOver) this.setState({ refreshing: false });
    }
  }
}

export const collectionsModule = register(new CollectionsModule('collections', initState));
