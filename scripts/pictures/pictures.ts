import type { Picture } from './drawing';
import { iconPictures } from './iconPictures';
import { scenePictures } from './scenePictures';

const filesOf = (folder: string, drawings: Record<string, Picture>, type = 'png') =>
  Object.fromEntries(
    Object.entries(drawings).map(([name, picture]) => [`${folder}/${name}.${type}`, picture]),
  );

/** Every raster picture that the app ships, by its file below app/resources. */
export const pictures: Record<string, Picture> = {
  ...filesOf('icons', iconPictures),
  ...filesOf('icons', scenePictures.small),
  ...filesOf('imgs', scenePictures.large),
  ...filesOf('imgs', scenePictures.photos, 'jpg'),
};
