import { Module, type Operation, register, requestDuring } from '@/framework';
import { TolvikFeaturedCollectionWebService } from '@/service/api/TolvikFeaturedCollectionWebService';
import { keepEqual } from '@/shared/keepEqual';
import { CollectionsLibraryEvent } from '../CollectionsEvent';
import { collectionsQuery } from '../collectionsQuery';
import type { CollectionsLibraryRouteParams, FeaturedCollectionRecord } from '../type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    collectionsLibrary: CollectionsLibraryModule;
  }
}

interface CollectionsLibraryState {
  /** Null until they have loaded. */
  featuredCollections: readonly FeaturedCollectionRecord[] | null;
  loading: boolean;
  refreshing: boolean;
  routeParams: CollectionsLibraryRouteParams | null;
}

const initialState: CollectionsLibraryState = {
  featuredCollections: null,
  loading: true,
  refreshing: false,
  routeParams: null,
};

class CollectionsLibraryModule extends Module<'collectionsLibrary', CollectionsLibraryState> {
  override *onEnter(routeParams: CollectionsLibraryRouteParams = {}): Operation {
    this.setState({ routeParams, refreshing: false });
    yield* this.getList(true);
  }

  *getList(firstLoad: boolean): Operation {
    const visit = this.visits.current;
    const takeTurn = this.visits.inOrder('list');
    const { routeParams } = this.state;
    const { diningOption } = this.rootState.app.rlp;
    const setBusy = (isBusy: boolean) =>
      this.setState(firstLoad ? { loading: isBusy } : { refreshing: isBusy });

    setBusy(true);
    try {
      const response = yield* requestDuring(visit, () =>
        TolvikFeaturedCollectionWebService.list(collectionsQuery(diningOption)),
      );
      if (!response) return;
      const featuredCollections = keepEqual(
        this.state.featuredCollections,
        response.featured_collections ?? [],
      );
      if (takeTurn()) this.setState({ featuredCollections });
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
      if (!visit.isOver) setBusy(false);
    }
  }
}

export const collectionsLibraryModule = register(
  new CollectionsLibraryModule('collectionsLibrary', initialState),
);
