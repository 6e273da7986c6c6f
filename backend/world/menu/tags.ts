/*
 * Keeps the wording and colours of the tags a dish can carry and turns a tag's key into the record
 * that the API sends. The `Tag` type comes from the table's keys, so a new entry there is enough
 * to make a new tag valid.
 */
import type { SpotlightTag } from '@/service/api/records/restaurant';
import { iconUrl } from '../../images/imageUrl';

const tags = {
  new: { name: 'New', text: 'New this week', type: 'PILL', background_color: '#C42747' },
  seasonal: { name: 'Seasonal', text: 'Here until spring', type: 'PILL', background_color: '#9A5A12' },
  chefsPick: { name: 'Chef’s pick', text: 'Chef’s pick', type: 'ICON', background_color: '#1F4A38' },
} as const satisfies Record<string, Partial<SpotlightTag>>;

export type Tag = keyof typeof tags;

/**
 * No tag gives null. `address` is used only to build the icon's URL, which just the ICON type
 * gets; a PILL has a null icon.
 */
export const spotlightTagOf = (tag: Tag | undefined, address: string): SpotlightTag | null =>
  tag
    ? {
        ...tags[tag],
        text_color: '#FFFFFF',
        icon: tags[tag].type === 'ICON' ? { image_url: iconUrl(address, 'star') } : null,
      }
    : null;
