import { useMemo } from 'react';
import { shallowEqual } from 'react-redux';
import { type RootState, useSelector } from '@/framework';
import { type CardSection, cardSection, type SectionLook } from './RestaurantListSection';

export type AppState = RootState['app'];

/** Memoizes a section and its cards until one of its inputs changes. */
export function useCardSection(lookOf: (state: AppState) => SectionLook): CardSection {
  const look = useSelector(({ app }: RootState) => lookOf(app), shallowEqual);
  return useMemo(() => cardSection(look), [look]);
}
