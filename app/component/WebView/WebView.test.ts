/*
 * Checks, as tables of cases, which page messages yield a link the app may open, and how a page is
 * scaled to a window's width. Both functions are called directly, without rendering anything.
 */
import { CommonStyles } from '@/shared/CommonStyles';
import { linkIn } from './links';
import { pageScale } from './pageScale';

test.each([
  ['{"url":"https://help.example/a"}', 'https://help.example/a'],
  ['{"url":"/relative"}', '/relative'],
  ['{"url":"tel:+12015550140"}', 'tel:+12015550140'],
  ['{"url":"javascript:alert(1)"}', undefined],
  ['{"url":" java\\nscript:alert(1)"}', undefined],
  ['{"url":"INTENT://x#Intent;end"}', undefined],
  ['{"url":null}', undefined],
  ['null', undefined],
  ['hello', undefined],
])('the message %s leads to %s', (message, url) => {
  expect(linkIn(message)).toBe(url);
});

test.each([
  [414, { needScaleViewport: true }, 1.1, 100, 0.9],
  [414, {}, 1, 100, 1],
  [360, { needScaleTextZoom: true }, 1, 96, 1],
  [375, { needScaleTextZoom: true }, 1, 100, 1],
  [360, {}, 1, 100, 1],
])('on a window %d wide with %j a page fits', (width, options, initialScale, textZoom, share) => {
  const page = pageScale(width, options);
  expect(page).toMatchObject({ initialScale, textZoom });
  expect(page.blockWidth).toBeCloseTo((width - 2 * CommonStyles.padding) * share);
});
