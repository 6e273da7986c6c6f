import { readdirSync } from 'node:fs';

const phone = { width: 390, height: 844 };

/** The app's own images, in the density without a suffix. Reversed, since Home's are in the last folder, `imgs`. */
const images = readdirSync('app/resources', { recursive: true, encoding: 'utf8' })
  .filter((file) => /^[^@]+\.(png|jpg)$/.test(file))
  .map((file) => `/assets/app/resources/${file.replaceAll('\\', '/')}`)
  .reverse();

/**
 * The page of one script bundle. The app sizes itself by its window, so on a wide window it stands in a frame
 * of a phone's size, and under 500 points it fills the window. Like a phone, it shows the splash screen until the
 * app hides it.
 */
export const page = (title: string, bundle: string, hasSplash = true): string => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <title>${title}</title>
    <meta name="viewport" content="width=device-width, initial-scale=1, minimum-scale=1, viewport-fit=cover" />
    <link rel="icon" href="data:," />
    <style>
      html, body, #root { height: 100%; margin: 0; }
      body { overflow: hidden; overscroll-behavior: none; -webkit-tap-highlight-color: transparent; }
      #root { display: flex; flex-direction: column; }
      /* A phone keeps its scroll offset when the content above it shrinks. */
      * { overflow-anchor: none; }
      /* On a phone nothing shrinks unless its style says so. */
      svg { flex-shrink: 0; }
      /* A browser cuts an icon off at a whole pixel, and a round one would lose its edge. */
      svg { overflow-clip-margin: content-box 1px; }
      /* The focus of a button is on its label, but the ring belongs around its face. */
      [tabindex='-1']:has(> * > [role='button']:focus-visible) { outline: auto; outline-offset: 2px; }
      [tabindex='-1'] > * > [role='button']:focus-visible { outline: none; }
      #splash {
        position: fixed; inset: 0; z-index: 1; display: grid; place-items: center;
        background: #00271a; color: #fbf5ef; font: 48px Georgia, serif;
      }
      body.desk { display: grid; place-items: center; background: #e9e4da; }
      body.desk #root { display: none; }
      body.desk > iframe {
        width: ${phone.width}px; height: min(${phone.height}px, calc(100vh - 48px));
        border: 10px solid #1d1d1b; border-radius: 44px; background: white;
      }
    </style>
  </head>
  <body>
    <div id="root"></div>
    <script>
      window.appImageFiles = ${JSON.stringify(images)};
      // Lists render further rows when the browser is idle, and beside a video it hardly ever is.
      const whenIdle = window.requestIdleCallback;
      if (whenIdle) window.requestIdleCallback = (callback) => whenIdle(callback, { timeout: 50 });
      const add = (tag, fields) => document.body.appendChild(Object.assign(document.createElement(tag), fields));
      if (window.innerWidth >= 500 && window.self === window.top) {
        document.body.className = 'desk';
        add('iframe', { src: location.href, title: '${title}' });
        addEventListener('hashchange', () => (frames[0].location.hash = location.hash));
      } else {
        if (${hasSplash}) add('div', { id: 'splash', textContent: '${title}' });
        add('script', { src: '${bundle}' });
      }
    </script>
  </body>
</html>
`;
