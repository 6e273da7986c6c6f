import { isAndroid } from '../os.web';
import { pageParam } from './pageParams.web';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/** An iPhone with a notch and a home indicator, or an Android phone with the three buttons. */
const notched = isAndroid ? { ...none, top: 24, bottom: 48 } : { ...none, top: 47, bottom: 34 };

/** The strips at the window's edges that the system of the simulated phone keeps for its bars. */
export const systemInsets = pageParam('screen') === 'notched' ? notched : none;

const contents = isAndroid
  ? { top: '●', bottom: '<span>◀</span><span>●</span><span>■</span>' }
  : {
      top: '<span style="width: 40%; height: 30px; border-radius: 16px; background: black"></span>',
      bottom: '<span style="width: 36%; height: 5px; margin-top: 16px; border-radius: 3px; background: black"></span>',
    };

const bar = (edge: 'top' | 'bottom') =>
  `<div data-system-bar style="position: fixed; z-index: 10000; ${edge}: 0; left: 0; right: 0;
    height: ${systemInsets[edge]}px; display: flex; align-items: center; justify-content: space-around"
  >${contents[edge]}</div>`;

/** Draws the system's bars over the page, and makes it report their strips as a phone does. */
export function showSystemBars(): void {
  if (systemInsets === none) return;
  const { top, bottom } = systemInsets;
  document.body.insertAdjacentHTML(
    'beforeend',
    // The library reads the browser's own insets, which no page can set, from an element with this style.
    `<style>div[style*="safe-area-inset-top"] { padding: ${top}px 0 ${bottom}px !important }</style>
    ${bar('top')}${bar('bottom')}`,
  );
}
