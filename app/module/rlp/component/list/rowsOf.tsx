/*
 * Flattens the sections into one run of rows for a virtualised list, in the order given: a
 * section's title first, if it has one, then its cards.
 */
import type { ReactElement } from 'react';

import type { RestaurantCardRecord } from '../../../restaurant/type';
import { RestaurantSectionTitle } from '../header/RestaurantSectionTitle';
import type { RestaurantListSection } from '../sections/RestaurantListSection';

/** A line of the virtualised list. */
export interface ListRow {
  key: string;
  /** Rows of one type take over each other's views. */
  type: 'title' | 'card' | 'found';
  /**
   * Built in advance by the section or by `rowsOf`, so the list only has to place it.
   */
  element: ReactElement;
  restaurant?: RestaurantCardRecord;
}

interface TitleLook {
  showCuisine: boolean;
  showCuisineSkeleton: boolean;
}

/**
 * Section 1 with a title and the cards `a` and `b` gives the keys `title 1`, `1 a` and `1 b`. Card
 * ids therefore have to be unique within a section.
 */
export const rowsOf = (sections: readonly RestaurantListSection[], look: TitleLook): readonly ListRow[] =>
  sections.flatMap(({ title, showToggle, cards }, at) => [
    ...(title
      ? [
          {
            key: `title ${at}`,
            type: 'title' as const,
            element: <RestaurantSectionTitle {...look} title={title} showToggle={showToggle} />,
          },
        ]
      : []),
    ...cards.map(({ id, restaurant, element }) => ({
      // A restaurant may stand in two sections.
      key: `${at} ${id}`,
      type: restaurant ? ('card' as const) : ('found' as const),
      element,
      restaurant,
    })),
  ]);
