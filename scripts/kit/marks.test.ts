/*
 * Checks that the collected SVG texts are self-contained and drawn at their natural size.
 */
import { marks } from './marks';

const valuesOf = (xml: string, pattern: RegExp) => [...xml.matchAll(pattern)].map(([, value]) => value);

/**
 * Without whole-number sizes at the start, width and height are undefined and the viewBox check
 * fails. References of the form url(#id) must point to an id in the same text.
 */
function isWhole(xml: string) {
  const [, width, height] = /^<svg width="(\d+)" height="(\d+)"/.exec(xml) ?? [];
  const ids = valuesOf(xml, / id="([^"]+)"/g);
  const usedIds = valuesOf(xml, /url\(#([^)]+)\)/g);
  return xml.includes(`viewBox="0 0 ${width} ${height}"`) && usedIds.every((id) => ids.includes(id));
}

it('holds only documents that fill their natural size and need nothing from outside', () => {
  const broken = Object.values(marks)
    .flat()
    .filter(({ xml }) => !isWhole(xml));
  expect(broken).toEqual([]);
});
