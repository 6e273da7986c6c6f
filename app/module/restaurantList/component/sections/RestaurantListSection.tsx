import type { ReactElement } from 'react';
import type { RestaurantCardRecord } from '../../delivery/type';
import { RestaurantItem, type RestaurantItemProps } from '../card/RestaurantItem';

/** A restaurant in its place in the list. */
export interface ListedCard {
  id: string;
  /** Absent for cuisine results. */
  restaurant?: RestaurantCardRecord;
  /** Stays the same element while nothing changes that the card shows. */
  element: ReactElement;
}

export interface CardSection {
  /** Without one the section has no title row. */
  title: string;
  cards: readonly ListedCard[];
}

export interface RestaurantListSection extends CardSection {
  /** The section's title row carries the switch between delivery and pickup. */
  showToggle: boolean;
}

/** What a section's cards have in common. */
export interface SectionLook extends Omit<RestaurantItemProps, 'restaurant' | 'index' | 'length'> {
  restaurants: readonly RestaurantCardRecord[];
  title?: string;
}

export const cardSection = ({ title = '', restaurants, ...look }: SectionLook): CardSection => ({
  title,
  cards: restaurants.map((restaurant, index) => ({
    id: restaurant.id,
    restaurant,
    element: (
      <RestaurantItem
        {...look}
        // A group without a title row has its heading on the first card.
        showPausedForOrders={look.showPausedForOrders && index === 0}
        showComingSoonHeader={look.showComingSoonHeader && index === 0}
        restaurant={restaurant}
        index={index}
        length={restaurants.length}
      />
    ),
  })),
});

/** The switch between delivery and pickup stands on the first section that holds a restaurant. */
export function withToggle(
  sections: readonly CardSection[],
  hasToggle: boolean,
): readonly RestaurantListSection[] {
  const first = sections.find(({ cards }) => cards.length > 0);
  return sections.map((section) => ({ ...section, showToggle: hasToggle && section === first }));
}
