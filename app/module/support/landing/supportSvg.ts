/**
 * Keeps the landing page's drawing as SVG markup in a string: two overlapping circles, one with a
 * question mark and one with a smiling face. The fills refer to the gradients by their ids, so
 * rename both together. The page draws it at 70 by 60, the same proportions as the view box.
 */
export const supportSvg = {
  homeIcon: `<svg width="70" height="60" viewBox="0 0 70 60" fill="none" xmlns="http://www.w3.org/2000/svg">
  <defs>
    <linearGradient id="supportAsks" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#FFEECD"/><stop offset="1" stop-color="#E8C69B"/></linearGradient>
    <linearGradient id="supportAnswers" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#DDF3C4"/><stop offset="1" stop-color="#6FC16B"/></linearGradient>
  </defs>
  <circle cx="21.6" cy="21.6" r="21.6" fill="url(#supportAsks)"/>
  <path d="M15.2 16.4A5.4 5.4 0 0 1 25.7 18.2C25.7 21.8 20.3 22.4 20.3 25.6M20.3 30.8V30.9" stroke="#044123" stroke-width="2.4" stroke-linecap="round"/>
  <circle cx="48.4" cy="38.4" r="21.6" fill="url(#supportAnswers)"/>
  <path d="M42 33.6V35.4M54.8 33.6V35.4M40.6 42A9.4 9.4 0 0 0 56.2 42" stroke="#044123" stroke-width="2.4" stroke-linecap="round"/>
</svg>`,
} as const;
