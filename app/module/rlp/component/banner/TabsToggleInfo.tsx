interface TabsToggleInfoProps {
  /** The list shows what was found for a cuisine. */
  showCuisine: boolean;
}

/** What the chosen kind of restaurant offers. */
export const TabsToggleInfo = (_props: TabsToggleInfoProps) => null;
