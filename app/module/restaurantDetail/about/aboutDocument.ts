/*
 * Wraps the backend's about text in a page with styles and a script, and defines the messages in
 * both directions. The page reports the video's place, failed images and touched links as JSON
 * texts, which the app reads with readMessage. The app answers with short scripts that post a play
 * or pause message inside the page. Both sides live here because the script compares those
 * messages letter by letter.
 */
import { inlineBodyStyle } from '@/component/WebView/inlineBodyStyle';
import { reportLinks } from '@/component/WebView/links';
import { appConfig } from '@/platform/appConfig';
import type { HtmlViewProps } from '@/platform/view/HtmlView';
import { CommonStyles } from '@/shared/CommonStyles';

/** The web document around the backend's about text, and the messages that it exchanges with the app. */

export const IMAGE_FAILED = 'ABOUT_RESTAURANT_IMAGE_FAILED';
/**
 * Failures are counted per image address. With 3, failures one to three are reported and load the
 * same address again, the fourth switches to the fallback image, and a failure of that one hides
 * the element.
 */
const IMAGE_RETRIES = 3;

/** The about texts build their carousels with Glide and rely on these classes. */
const css = `
  p, div { margin: 0; }
  .glide { position: relative; width: 100%; box-sizing: border-box; }
  .glide * { box-sizing: inherit; }
  .glide__track { overflow: hidden; }
  .glide__slides {
    position: relative; display: flex; flex-wrap: nowrap; align-items: flex-end; width: 100%; margin: 0; padding: 0;
    overflow: hidden; list-style: none; white-space: nowrap; touch-action: pan-y; backface-visibility: hidden;
    transform-style: preserve-3d; will-change: transform;
  }
  .glide__slides--dragging { user-select: none; }
  .glide__slide {
    display: flex; flex-direction: column; flex-shrink: 0; align-items: center; justify-content: center;
    width: 100%; height: 100%; white-space: normal; user-select: none; -webkit-tap-highlight-color: transparent;
  }
  .glide--rtl { direction: rtl; }
  .glide__arrow {
    position: absolute; top: 50%; z-index: 2; padding: 9px 12px; border: 2px solid rgba(255, 255, 255, 0.5);
    border-radius: 4px; color: white; background: transparent; transform: translateY(-50%);
  }
  .glide__arrow--left { left: 2em; }
  .glide__arrow--right { right: 2em; }
  .glide__arrow--disabled { opacity: 0.33; }
  .glide__bullets { position: absolute; bottom: 2em; left: 50%; z-index: 2; display: inline-flex; transform: translateX(-50%); }
  .glide__bullet {
    width: 6px; height: 6px; margin: 0 0.25em; padding: 0; border: 0; border-radius: 50%; box-shadow: none;
    background: rgba(255, 255, 255, 0.5);
  }
  .glide__bullet--active { background: white; }
  .carouselText .glide__bullet { background: #F1E5DF; }
  .carouselText .glide__bullet--active { background: #044123; }
  .glide_slides_trans { transition: transform 400ms cubic-bezier(0.165, 0.84, 0.44, 1); }
  .glide__slide_trans { width: auto !important; }
  .scrollBar { overflow-x: auto; scrollbar-width: none; }
  .scrollBar::-webkit-scrollbar { display: none; }
  .scrollBarList { display: flex; width: max-content; }
  ${inlineBodyStyle}
`;

/**
 * Does nothing on a page without an element whose ID is "video". The place is reported at once and
 * again after loading, as images that arrive later can push the video down. The commands are
 * compared as whole texts, so videoCommand must keep producing exactly {"data":"play"}; it
 * stringifies twice, once for the message and once to make it a script literal. A refused play()
 * rejects its promise, which is swallowed.
 */
const controlVideo = `
  const video = document.getElementById('video');
  if (video) {
    const report = () => post({ offsetTop: String(video.offsetTop), offsetHeight: String(video.offsetHeight) });
    report();
    addEventListener('load', report);
    addEventListener('message', ({ data }) => {
      if (data === '{"data":"play"}') video.play()?.catch(() => {});
      if (data === '{"data":"pause"}') video.pause();
    });
  }
`;

/** An image is tried again a few times, then replaced; a replacement that fails too is hidden. */
const retryImages = (fallback: string) => `
  const failures = new Map();
  const retry = (image) => {
    const { src } = image;
    const count = (failures.get(src) ?? 0) + 1;
    failures.set(src, count);
    if (image.dataset.isFallback) {
      image.style.display = 'none';
    } else if (count > ${IMAGE_RETRIES}) {
      image.dataset.isFallback = 'true';
      image.src = ${JSON.stringify(fallback)};
    } else {
      post({ action: '${IMAGE_FAILED}', src, reload_count: count });
      image.src = src;
    }
  };
  document.addEventListener('error', ({ target }) => target.tagName === 'IMG' && retry(target), true);
  [...document.images].filter((image) => image.src && image.complete && !image.naturalWidth).forEach(retry);
`;

/**
 * The braces keep the script's constants out of the page's global scope, where the text's own
 * scripts could declare the same names. The post function comes first because the parts after it
 * call it. Image errors don't bubble, so they are caught in the capture phase, and images that had
 * failed before the script ran are found by being complete with no width.
 */
export const aboutDocument = (about: string) =>
  ({
    html: `<body><div style="width: ${CommonStyles.width}px">${about}</div></body>`,
    css,
    appFiles: ['glide.min.js', 'glide.core.css'],
    isInteractive: true,
    script: `{
      const post = (message) => ReactNativeWebView.postMessage(JSON.stringify(message));
      ${controlVideo} ${retryImages(appConfig.aboutFallbackImageURL)} ${reportLinks}
    }`,
  }) satisfies HtmlViewProps;

/** The script that plays or pauses the page's video. */
export const videoCommand = (data: 'pause' | 'play'): string =>
  `window.postMessage(${JSON.stringify(JSON.stringify({ data }))}, '*')`;

/**
 * The values are unchecked, so each reader has to convert or compare them itself.
 */
export type PageMessage = Readonly<Record<string, unknown>>;

/** A message that is no JSON record counts as an empty one. */
export function readMessage(text: string): PageMessage {
  try {
    const message: unknown = JSON.parse(text);
    // JSON "null" parses well and has the type "object", hence the extra check. Numbers and plain
    // texts also end up as an empty record.
    return typeof message === 'object' && message !== null ? { ...message } : {};
  } catch {
    return {};
  }
}
