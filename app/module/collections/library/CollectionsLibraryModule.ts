import { call, Module, type Operation, register } from '@/framework';
import { TolvikFeaturedCollectionWebService } from '@/service/api/TolvikFeaturedCollectionWebService';
import { ResponseOrder } from '@/service/ResponseOrder';
import { CollectionsLibraryEvent } from '../CollectionsEvent';
import { collectionsQuery } from '../collectionsQuery';
import type { CollectionsLibraryRouteParams, FeaturedCollectionRecord } from '../type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    collectionsLibrary: CollectionsLibraryModule;
  }
}

interface CollectionsLibraryState {
  featuredCollections: FeaturedCollectionRecord[];
  loading: boolean;
  refreshing: boolean;
  routeParams: CollectionsLibraryRouteParams | null;
}

const initialState: CollectionsLibraryState = {
  featuredCollections: [],
  loading: false,
  refreshing: false,
  routeParams: null,
};

class CollectionsLibraryModule extends Module<'collectionsLibrary', CollectionsLibraryState> {
  private readonly responses = new ResponseOrder();

  override *onEnter(routeParams: CollectionsLibraryRouteParams = {}): Operation {
    this.setState({ routeParams });
    yield* this.getList(true);
  }

  *getList(firstLoad: boolean): Operation {
    const mayStore = this.responses.next();
    const { routeParams } = this.state;
    const { diningOption } = this.rootState.app.rlp;
    const setBusy = (isBusy: boolean) =>
      this.setState(firstLoad ? { loading: isBusy } : { refreshing: isBusy });

    setBusy(true);
    try {
      const response = yield* call(() =>
        TolvikFeaturedCollectionWebService.list(collectionsQuery(diningOption)),
      );
      const featuredCollections = response.featured_collections ?? [];
      if (mayStore()) this.setState({ featuredCollections });
      if (firstLoad && routeParams) {
        const { hdr_info } = response;
        CollectionsLibraryEvent.logCollectionLibraryViewed({
          routeParams,
          featuredCollections,
          diningOption,
          hdr_info,
        });
      }
    } finally {
      setBusy(false);
    }
  }
}

export const collectionsLibraryModule = register(
  new CollectionsLibraryModule('collectionsLibrary', initialState),
);
