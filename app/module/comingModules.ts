import type { UserInfoRecord } from './user/type';

/**
 * Modules that lower layers already send actions to and whose features aren't there yet.
 * The feature that brings the class declares it beside the class and takes its line out here.
 */
declare module '../framework/modules' {
  interface ModuleTypes {
    main: {
      setCurrentLocation(currentLocation: string | null, tolvikSpotClientName: string | null): void;
      addressChanged(): void;
      listRefresh(): void;
      clearGeneralData(): void;
    };
    message: { setMessageInterval(): void; clearMessageInterval(): void };
    general: { getUnReviewList(options: { source: string; showLoading?: boolean }): void };
    user: {
      state?: { userInfo: UserInfoRecord | null };
      reset(): void;
      getAccountMembership(options: { source: string }): void;
    };
    cart: { clearCartSummary(): void };
    settings: { reset(): void };
    credit: { state?: { totalCredit: number }; clearCreditData(): void };
    rlp: { loadBannerStatusFromStorage(): void };
    ykRdp: {
      state?: {
        ykCycleData: { cycles?: readonly unknown[] | null } | null;
        deepLinkParams: object | null;
        isHandledDeepLink: boolean;
      };
      getYKCycles(options: object): void;
      setCartProgram(choice: { cartProgram: string | null; forceUpdate: boolean }): void;
      setFilterData(filter: object | null): void;
      handleDeepLink(deepLinkParams: object): void;
    };
    ykSSRdp: {
      state?: { modifiedPeriodDetail: Readonly<Record<string, unknown>> };
      setFilterData(filter: object | null): void;
      setModifiedPeriodDetail(weeks: Readonly<Record<string, unknown>>): void;
    };
  }
}
