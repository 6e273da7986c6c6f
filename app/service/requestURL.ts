import { Exception } from '@/framework';

export type PathParams = Readonly<Record<string, string | number>>;

type SegmentName<Template extends string> = Template extends `${string}/:${infer Name}/${infer Rest}`
  ? Name | SegmentName<`/${Rest}`>
  : Template extends `${string}/:${infer Name}`
    ? Name
    : never;

/** A value for each named segment of the template. */
export type PathParamsOf<Template extends string> = Readonly<Record<SegmentName<Template>, string | number>>;

/** "." and ".." would lead to another path, a missing value to another endpoint. Ids also come from deep links. */
const isUnsafe = (value: string | number | null | undefined): boolean =>
  value == null || ['', '.', '..'].includes(String(value));

/** Fills the named segments of a URL template such as "/v2/address/:id". */
export function url(template: string, pathParams: PathParams): string {
  const filled = Object.entries(pathParams).reduce((path, [name, value]) => {
    if (isUnsafe(value)) {
      throw new Exception(`no usable value for :${name} of ${template}`);
    }
    return path.replace(`:${name}`, encodeURIComponent(value));
  }, template);
  if (/\/:[a-z]/i.test(filled)) {
    throw new Exception(`a path value is missing for ${template}`);
  }
  return filled;
}

/** Sorts as the backend does: by the first differing code unit; a key that is a prefix of another counts as equal. */
function compareKeys([left]: [string, unknown], [right]: [string, unknown]): number {
  const length = Math.min(left.length, right.length);
  for (let index = 0; index < length; index++) {
    const difference = left.charCodeAt(index) - right.charCodeAt(index);
    if (difference !== 0) return difference;
  }
  return 0;
}

const valueText = (value: unknown): string => (value instanceof Date ? value.toISOString() : String(value));

export function queryString(record: object | null): string {
  const entries = Object.entries(record ?? {});
  if (entries.length === 0) return '';
  const pairs = entries
    .filter(([, value]) => value != null)
    .sort(compareKeys)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(valueText(value))}`);
  return `?${pairs.join('&')}`;
}
