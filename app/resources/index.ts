import { animations } from './animationTable';
import { alcohol, icons, screenCommonIcons } from './iconTable';
import { SVGSource } from './icons/SVGSource';
import { imgs, membership, overlay } from './imgTable';
import { lazily } from './lazily';

/** The pictures, animations and markup that ship with the app, by name. */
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
