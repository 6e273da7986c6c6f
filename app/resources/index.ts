import { animations } from './animationTable';
import { SVGSource } from './icons/SVGSource';
import { alcohol, icons, screenCommonIcons } from './iconTable';
import { imgs, membership, overlay } from './imgTable';
import { lazily } from './lazily';

/** The images, animations and markup that ship with the app, by name. */
export const Resources = lazily({
  animations: () => lazily(animations),
  icons: () => lazily(icons),
  imgs: () => lazily(imgs),
  overlay: () => lazily(overlay),
  alcohol: () => lazily(alcohol),
  screenCommonIcons: () => lazily(screenCommonIcons),
  membership: () => lazily(membership),
  svg: () => SVGSource,
});
