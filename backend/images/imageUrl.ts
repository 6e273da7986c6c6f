import type { ItemVideoRecord } from '@/service/api/records/dish';
import type { Food } from './foods';
import type { Icon } from './marks';

/** The app puts the size that it wants in the place of "origin". */
const urlOf = (backendAddress: string, name: string): string =>
  `${backendAddress}/images/${name}/origin.webp`;

/** A table with one typical dish in the middle, and up to two beside it. */
export const imageUrl = (backendAddress: string, ...dishes: readonly [Food, Food?, Food?]): string =>
  urlOf(backendAddress, dishes.filter(Boolean).join('-'));

/** The same table with a title of plain words across its lower edge. */
export const titledUrl = (
  backendAddress: string,
  title: string,
  ...dishes: readonly [Food, Food?, Food?]
): string => urlOf(backendAddress, `title.${title.replaceAll(' ', '_')}.${dishes.filter(Boolean).join('-')}`);

/** A dish made to a recipe such as "bowl rice salmon sesame": one of the forms in serve.ts, then ingredients. */
export const recipeUrl = (backendAddress: string, recipe: string): string =>
  urlOf(backendAddress, recipe.replaceAll(' ', '.'));

/** For an image that the app shows at the size that it has. */
export const sizedUrl = (backendAddress: string, name: string, width: number, height: number): string =>
  urlOf(backendAddress, name).replace('origin', `${width}x${height}`);

const markUrlOf = (backendAddress: string, name: string): string => sizedUrl(backendAddress, name, 210, 210);

/** The initials of a restaurant. */
export const monogramUrl = (backendAddress: string, name: string): string =>
  markUrlOf(
    backendAddress,
    `monogram.${(name.replace(/^The /, '').match(/\b[A-Z]/g) ?? ['T']).slice(0, 2).join('')}`,
  );

export const portraitUrl = (backendAddress: string, chefName: string): string =>
  markUrlOf(backendAddress, `portrait.${chefName.replaceAll(/\W/g, '')}`);

export const iconUrl = (backendAddress: string, icon: Icon): string =>
  markUrlOf(backendAddress, `icon.${icon}`);

/** A PDF of one page with this title. */
export const documentUrl = (backendAddress: string, title: string): string =>
  `${backendAddress}/images/documents/pdf/${encodeURIComponent(title)}.pdf`;

/** The one video that there is: a steaming bowl of soup. */
export const videoOf = (backendAddress: string): ItemVideoRecord => ({
  video_url: `${backendAddress}/images/videos/mp4/soup.mp4`,
  thumbnail_image_url: imageUrl(backendAddress, 'soup'),
  original_file_name: 'soup.mp4',
});
