import { animations } from './animationTable';
import { SVGSource } from './icons/SVGSource';
import { alcohol, icons, screenCommonIcons } from './iconTable';
import { imgs, membership, overlay } from './imgTable';
import { lazily } from './lazily';

/** The images, animations and markup that ship with the app, by name. */
export const Resources = lazily({
  animations,
  icons,
  imgs,
  overlay,
  alcohol,
  screenCommonIcons,
  membership,
  svg: () => SVGSource,
});
