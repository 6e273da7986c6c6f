import type { LinkData } from './Link';

/** `scheme://event/path?query#fragment`; URL parsers disagree about the host of a custom scheme. */
const linkForm = /^[^/?#]*\/\/([^/?#]*)(?:\/([^?#]*))?(?:\?([^#]*))?/;

/** A "%" that begins no valid escape, as in "50% off", stays as it is. */
function decodeEscapes(escapes: string): string {
  try {
    return decodeURIComponent(escapes);
  } catch {
    return escapes;
  }
}

const decode = (text: string) => text.replaceAll('+', ' ').replace(/(%[\da-f]{2})+/gi, decodeEscapes);

function readParameter(pair: string): [name: string, value: string] {
  const [name = '', ...value] = pair.split('=');
  return [decode(name), decode(value.join('='))];
}

/** The event that a link names, and its values as JSON text. */
export function parseLink(link: string): Pick<LinkData, 'event' | 'value'> {
  const [, event, id = '', query = ''] = linkForm.exec(link) ?? [];
  const parameters = query.split('&').filter(Boolean).map(readParameter);
  return { event, value: JSON.stringify(Object.fromEntries([['id', id], ...parameters])) };
}
