import type { Maybe } from '@/shared/format/Maybe';
import { TolvikGetFeaturedCollectionResponse$CollectionType as CollectionType } from '@/shared/vocabulary';
import type {
  CollectionEntryRow,
  CollectionListRow,
  FeaturedCollectionCategory,
  FeaturedCollectionCategoryItem,
  FeaturedCollectionDayPart,
  TolvikGetFeaturedCollectionResponse,
} from '../type';

type Collection = Maybe<TolvikGetFeaturedCollectionResponse>;

/** A line of the page: a category's heading, or up to two tiles. */
export type CollectionLine = FeaturedCollectionCategory | CollectionEntryRow[];

const isDayPart = (type: Maybe<CollectionType>): boolean => type === CollectionType.DATA_DRIVEN;

const dayPartsOf = (collection: Collection): FeaturedCollectionDayPart[] =>
  isDayPart(collection?.collection_type) ? (collection?.day_part_categories ?? []) : [];

const entryRows = (items: Maybe<readonly FeaturedCollectionCategoryItem[]>): CollectionEntryRow[] =>
  (items ?? []).map((item, itemPosition) => ({ item, itemPosition }));

function filterListData(collection: Collection, dayPartName: string | undefined): CollectionListRow[] {
  if (isDayPart(collection?.collection_type)) {
    const named = dayPartsOf(collection).filter(({ day_part_name }) => day_part_name === dayPartName);
    return entryRows(named.at(-1)?.items);
  }
  return (collection?.categories ?? []).flatMap((category): CollectionListRow[] => [
    { category, itemPosition: 0 },
    ...entryRows(category.items),
  ]);
}

/** The chosen day part while the collection has it, else the default one, else the first. */
function activeDayPart(collection: Collection, chosen: string | undefined): string | undefined {
  const parts = dayPartsOf(collection);
  const active =
    parts.find(({ day_part_name }) => day_part_name === chosen) ??
    parts.find(({ is_selected_default }) => is_selected_default) ??
    parts[0];
  return active?.day_part_name;
}

/** Virtualised lists can't wrap their cells, so the tiles are paired here. */
function toLines(rows: readonly CollectionListRow[]): CollectionLine[] {
  const lines: CollectionLine[] = [];
  for (const row of rows) {
    const last = lines.at(-1);
    if ('category' in row) {
      lines.push(row.category);
    } else if (row.itemPosition % 2 === 1 && Array.isArray(last)) {
      last.push(row);
    } else {
      lines.push([row]);
    }
  }
  return lines;
}

export const CollectionsUtil = {
  activeDayPart,
  dayPartsOf,
  filterListData,
  isDayPart,
  toLines,
  showToggle: (tabs: readonly string[]): boolean => tabs.length > 1,
};
