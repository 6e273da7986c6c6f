/*
 * Flattens the sections into one array of rows for the virtualised list. A section gives a title
 * row, if it has a title, and then its cards in their order. Rows hold finished elements, while
 * `restaurant` lets the hooks around the list find a card by its index.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import type { RestaurantCardRecord } from '../../delivery/type';
import { RestaurantSectionTitle } from '../header/RestaurantSectionTitle';
import type { ListedCard, RestaurantListSection } from '../sections/RestaurantListSection';

/** A line of the virtualised list. */
export interface ListRow {
  key: string;
  /** Rows of one type reuse each other's views. Only local cards have a logo, which fades in whenever its view is new. */
  type: 'title' | 'card' | 'local card' | 'found';
  element: ReactElement;
  /**
   * Missing on titles and on cards of type 'found', which the distance and view hooks therefore
   * pass over.
   */
  restaurant?: RestaurantCardRecord;
}

interface TitleLook {
  showCuisine: boolean;
  showCuisineSkeleton: boolean;
}

const roomAbove = { paddingTop: scale(16) };

const titleRow = (
  section: RestaurantListSection,
  at: number,
  isFirst: boolean,
  look: TitleLook,
): ListRow => ({
  key: `title ${at}`,
  type: 'title',
  element: (
    <View style={isFirst ? undefined : roomAbove}>
      <RestaurantSectionTitle {...look} title={section.title} showToggle={section.showToggle} />
    </View>
  ),
});

function cardType(restaurant?: RestaurantCardRecord): ListRow['type'] {
  if (!restaurant) return 'found';
  return GlobalUtil.checkIsMP(restaurant.brand_category) ? 'local card' : 'card';
}

/**
 * Restaurant 42 in sections 0 and 2 gets the keys "0 42" and "2 42". Within one section the ids
 * must differ.
 */
const cardRow = ({ id, restaurant, element }: ListedCard, at: number): ListRow => ({
  // A restaurant may stand in two sections.
  key: `${at} ${id}`,
  type: cardType(restaurant),
  element,
  restaurant,
});

export function rowsOf(sections: readonly RestaurantListSection[], look: TitleLook): readonly ListRow[] {
  const rows: ListRow[] = [];
  sections.forEach((section, at) => {
    if (section.title) {
      // Counts rows, not sections: if section 0 has neither title nor cards, the title of section
      // 1 is still first and gets no room above.
      rows.push(titleRow(section, at, rows.length === 0, look));
    }
    rows.push(...section.cards.map((card) => cardRow(card, at)));
  });
  return rows;
}
