import { isAndroid } from '../os.web';
import { pageParam } from './pageParams.web';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/** An iPhone with a notch and a home indicator, or an Android phone with the three buttons. */
const notched = isAndroid ? { ...none, top: 24, bottom: 48 } : { ...none, top: 47, bottom: 34 };

/** The strips at the window's edges that the simulated phone's system asks for. */
export const systemInsets = pageParam('screen') === 'notched' ? notched : none;

const lowerBar = isAndroid
  ? '<div class="system-bar" style="bottom: 0; width: 100%; height: 48px">◀<span>●</span>■</div>'
  : '<div class="system-bar" style="bottom: 8px; width: 36%; height: 5px; background: black; border-radius: 3px"></div>';

/** Lays the system's bars over the page, where they take the presses, and makes the browser report their strips. */
export function showSystemBars(): void {
  if (systemInsets === none) return;
  const { top, bottom } = systemInsets;
  document.body.insertAdjacentHTML(
    'beforeend',
    `<style>
      .system-bar {
        position: fixed; z-index: 10000; left: 50%; transform: translateX(-50%);
        display: flex; align-items: center; justify-content: space-around;
      }
      .notch { width: 30%; height: 66%; border-radius: 16px; background: black; }
      /* The library reads the browser's insets, which no page can set, from the padding of this element. */
      div[style*="safe-area-inset-top"] { padding: ${top}px 0 ${bottom}px !important; }
    </style>
    <div class="system-bar" style="top: 0; width: 100%; height: ${top}px"><span class="notch"></span></div>
    ${lowerBar}`,
  );
}
