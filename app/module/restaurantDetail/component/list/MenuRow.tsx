/*
 * Turns one list row into its component, chosen by the row's type, inside a box of fixed height.
 * Section and carousel rows are settled first; what remains is drawn as a menu item and needs an
 * entry with an id.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { RDPListItemType } from '@/shared/vocabulary';
import { entryId } from '../../menuEntry';
import { checkIsSectionType } from '../../menuRows';
import type { RDPListRow } from '../../type';
import { CarouselList } from '../card/CarouselList';
import { CategoryItem } from '../card/CategoryItem';
import { GotosItem } from '../card/GotosItem';
import { SectionHeader } from './SectionHeader';

interface MenuRowProps {
  row: RDPListRow;
  index: number;
  /** Given to a section header that shows the search icon. */
  onSearch?: () => void;
}

function RowContent({ row, index, onSearch }: MenuRowProps) {
  const { type, sectionInfo, itemInfo } = row;
  if (checkIsSectionType(type)) return <SectionHeader row={row} onSearch={onSearch} />;
  if (type === RDPListItemType.CAROUSEL_LIST) return <CarouselList row={row} />;
  const categoryItem = itemInfo?.categoryItem;
  const id = categoryItem && entryId(categoryItem);
  // The box around it keeps its height, so the places of later rows still hold.
  if (!id) return null;
  const card = { type, sectionInfo, itemInfo: { ...itemInfo, categoryItem } };
  // The section the item belongs to decides here, not the row's own type. The key remounts
  // GotosItem when another entry takes this place, since the list's own keys go by position.
  return itemInfo.sectionType === RDPListItemType.GO_TOS_SECTION ? (
    <GotosItem key={id} row={row} card={card} index={index} />
  ) : (
    <CategoryItem row={row} card={card} />
  );
}

/** Exactly as high as the list assumes, whatever its content needs. */
export const MenuRow = memo(function MenuRow(props: MenuRowProps) {
  return (
    <View style={{ height: props.row.height }}>
      <RowContent {...props} />
    </View>
  );
});
