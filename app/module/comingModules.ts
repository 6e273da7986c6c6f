/**
 * Modules that lower layers already send actions to and whose features aren't there yet.
 * The feature that brings the class declares it beside the class and takes its line out here.
 */
declare module '../framework/modules' {
  interface ModuleTypes {
    main: {
      setCurrentLocation(currentLocation: string | null, tolvikSpotClientName: string | null): void;
      addressChanged(): void;
    };
    user: {
      reset(): void;
      getAccountMembership(options: { source: string }): void;
    };
    cart: { clearCartSummary(): void };
    settings: { reset(): void };
    credit: { clearCreditData(): void };
    rlp: { loadBannerStatusFromStorage(): void };
    ykRdp: { getYKCycles(options: object): void };
  }
}

export {};
