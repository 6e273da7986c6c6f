/*
 * Draws the icon of a bottom tab from SVG markup kept here as strings. The route name picks a pair
 * of pictures from a map, with the restaurants pair as the fallback, and the focus picks one of
 * the two. The pictures carry their own colours, grey strokes when outlined and dark green when
 * filled, and the chosen one is handed to the shared icon component.
 */
import { TabsType } from '@/service/navigation/TabsType';
import { CommonIcon } from './CommonIcon';
import type { IconProps } from './createIcon';

interface Looks {
  /**
   * For a tab without focus; its shapes are only stroked, in #7A7572.
   */
  outlined: string;
  /**
   * For the focused tab, in #044123.
   */
  filled: string;
}

/**
 * Both pictures use the same two paths and the filled one adds a fill, so a change of shape must
 * be made in both.
 */
const account: Looks = {
  outlined: `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M7.75 7.25A4.25 4.25 0 1 0 16.25 7.25 4.25 4.25 0 1 0 7.75 7.25Z" stroke="#7A7572" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M4.25 20.75C4.25 17 7.6 14.75 12 14.75S19.75 17 19.75 20.75Z" stroke="#7A7572" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`,
  filled: `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M7.75 7.25A4.25 4.25 0 1 0 16.25 7.25 4.25 4.25 0 1 0 7.75 7.25Z" stroke="#044123" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round" fill="#044123"/>
    <path d="M4.25 20.75C4.25 17 7.6 14.75 12 14.75S19.75 17 19.75 20.75Z" stroke="#044123" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round" fill="#044123"/>
  </svg>`,
};

/**
 * The viewBoxes differ, 24 by 25 and 24 by 24, and so do the paths. The outline gets its full size
 * from the stroke: its left edge at 4.25 less half of 1.5 is 3.5, which is where the filled path
 * itself begins. Swapping paths between the two would therefore change the icon's size.
 */
const home: Looks = {
  outlined: `<svg width="24" height="25" viewBox="0 0 24 25" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M14.75 21.75V16A1 1 0 0 0 13.75 15H10.25A1 1 0 0 0 9.25 16V21.75H5.75A1.5 1.5 0 0 1 4.25 20.25V11.15A1.5 1.5 0 0 1 4.73 10.05L10.98 4.3A1.5 1.5 0 0 1 13.02 4.3L19.27 10.05A1.5 1.5 0 0 1 19.75 11.15V20.25A1.5 1.5 0 0 1 18.25 21.75Z" stroke="#7A7572" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`,
  filled: `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M13.75 15.25H10.25A0.25 0.25 0 0 0 10 15.5V21.25A0.75 0.75 0 0 1 9.25 22H5.75A2.25 2.25 0 0 1 3.5 19.75V10.65A2.25 2.25 0 0 1 4.22 9L10.47 3.25A2.25 2.25 0 0 1 13.53 3.25L19.78 9A2.25 2.25 0 0 1 20.5 10.65V19.75A2.25 2.25 0 0 1 18.25 22H14.75A0.75 0.75 0 0 1 14 21.25V15.5A0.25 0.25 0 0 0 13.75 15.25Z" fill="#044123"/>
  </svg>`,
};

/**
 * The outline is stroked at 1.4, not at 1.5 like the other tabs; the filled picture is a single
 * path without a stroke.
 */
const yarrowby: Looks = {
  outlined: `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M7.56 4.21A3.18 3.18 0 0 1 8.78 4.45 3.43 3.43 0 0 1 15.22 4.45 3.18 3.18 0 0 1 19.28 8.82 3.27 3.27 0 0 1 18.45 14.71L12.9 21.37A1.17 1.17 0 0 1 11.1 21.37L5.55 14.71A3.27 3.27 0 0 1 4.72 8.82 3.18 3.18 0 0 1 7.56 4.21ZM12 18.19V12.92C11.25 11 9.91 9.41 7.98 8.48M12 12.92C12.75 11 14.09 9.41 16.02 8.48" stroke="#7A7572" stroke-width="1.4" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`,
  filled: `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M15.6 3.6A3.88 3.88 0 0 1 20.13 8.59 3.97 3.97 0 0 1 18.86 15.31L13.44 21.82A1.87 1.87 0 0 1 10.56 21.82L5.14 15.31A3.97 3.97 0 0 1 3.87 8.59 3.88 3.88 0 0 1 8.4 3.6 4.13 4.13 0 0 1 15.6 3.6ZM11.05 13.1V18.19A0.95 0.95 0 0 0 12 19.14 0.95 0.95 0 0 0 12.95 18.19V13.1A7.05 7.05 0 0 1 16.43 9.34 0.95 0.95 0 0 0 16.87 8.08 0.95 0.95 0 0 0 15.61 7.63 8.79 8.79 0 0 0 12 10.83 8.79 8.79 0 0 0 8.39 7.63 0.95 0.95 0 0 0 7.13 8.08 0.95 0.95 0 0 0 7.57 9.34 7.05 7.05 0 0 1 11.05 13.1Z" fill="#044123"/>
  </svg>`,
};

/**
 * Not in the map below, but reached as its fallback. The filled picture has a viewBox of 24 by 26,
 * and its strokes of 0.1 and 0.2 in the fill's own colour thicken the shapes slightly.
 */
const restaurants: Looks = {
  outlined: `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M4.25 2.75V7.75A3 3 0 0 0 10.25 7.75V2.75" stroke="#7A7572" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M7.25 2.75V21.25" stroke="#7A7572" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
    <path d="M18.75 14.25V2.75C16.4 3.6 14.5 6.6 14.5 10.25V12.75A1.5 1.5 0 0 0 16 14.25Z" stroke="#7A7572" stroke-width="1.5" stroke-linejoin="round"/>
    <path d="M18.75 14.25V21.25" stroke="#7A7572" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`,
  filled: `<svg width="24" height="26" viewBox="0 0 24 26" fill="none" xmlns="http://www.w3.org/2000/svg">
    <path d="M5.25 7.5H6.25V3.75A1 1 0 0 1 7.25 2.75 1 1 0 0 1 8.25 3.75V7.5H9.25V3.75A1 1 0 0 1 10.25 2.75 1 1 0 0 1 11.25 3.75V8.75A4 4 0 0 1 8.25 12.62V22.25A1 1 0 0 1 7.25 23.25 1 1 0 0 1 6.25 22.25V12.62A4 4 0 0 1 3.25 8.75V3.75A1 1 0 0 1 4.25 2.75 1 1 0 0 1 5.25 3.75V7.5Z" fill="#044123" stroke="#044123" stroke-width="0.1"/>
    <path d="M16 16.25A2.5 2.5 0 0 1 13.5 13.75V11.25A10.53 10.53 0 0 1 14.88 5.94 8 8 0 0 1 16.43 4.02 6.02 6.02 0 0 1 18.41 2.81 1 1 0 0 1 19.75 3.75V22.25A1 1 0 0 1 18.75 23.25 1 1 0 0 1 17.75 22.25V16.25H16Z" fill="#044123" stroke="#044123" stroke-width="0.2"/>
  </svg>`,
};

/**
 * Keyed by route name. A tab without an entry gets the restaurants icon and raises no error, so a
 * new tab with its own icon must be added here.
 */
const looksByTab = new Map<string, Looks>([
  [TabsType.Account, account],
  [TabsType.Home, home],
  [TabsType.Yarrowby, yarrowby],
]);

interface BottomTabIconProps extends IconProps {
  /** The tab's route name. */
  name: string;
  focused: boolean;
}

/**
 * The name and the focus are taken out of the props, so they aren't passed on with the rest. A
 * size left out becomes 24 by 24, whatever the picture's viewBox.
 */
export function BottomTabIcon({ name, focused, width = 24, height = 24, ...rest }: BottomTabIconProps) {
  const { outlined, filled } = looksByTab.get(name) ?? restaurants;
  // Markup and size follow the spread, so they win over the same props in rest.
  return <CommonIcon {...rest} xml={focused ? filled : outlined} width={width} height={height} />;
}
