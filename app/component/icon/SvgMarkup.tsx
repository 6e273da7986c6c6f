import { useId, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { parse, SvgAst, type SvgProps } from 'react-native-svg';
import { sharesMarkupIds } from '@/platform/view/markupIds';

const placementNames = [
  'alignSelf',
  'bottom',
  'left',
  'margin',
  'marginBottom',
  'marginHorizontal',
  'marginLeft',
  'marginRight',
  'marginTop',
  'marginVertical',
  'position',
  'right',
  'top',
  'transform',
  'zIndex',
] as const satisfies readonly (keyof ViewStyle)[];

type Placement = Pick<ViewStyle, (typeof placementNames)[number]>;

type RootAttributes = Omit<SvgProps, keyof Placement | 'children' | 'style'>;

/** Overrides for the attributes of the markup's root element, and layout styles. */
export interface SvgOverride extends RootAttributes, Placement {
  style?: StyleProp<ViewStyle>;
}

export interface SvgMarkupProps extends SvgOverride {
  xml: string;
  /** Wins over the same entries given as properties. */
  override?: SvgOverride;
}

/** Each rendered document gets ids that no other one has, where the platform looks them up in the whole page. */
const withOwnIds = (xml: string, owner: string) =>
  sharesMarkupIds ? xml.replace(/(\bid="|url\(#)([\w-]+)/g, `$1$2${owner}`) : xml;

const astCache = new Map<string, ReturnType<typeof parse>>();

/** Lists render the same icons many times, so markup without ids of its own is parsed only once. */
function readMarkup(xml: string, owner: string) {
  const ownXml = withOwnIds(xml, owner);
  if (ownXml !== xml) return parse(ownXml);
  const ast = astCache.get(xml) ?? parse(xml);
  astCache.set(xml, ast);
  return ast;
}

const isPlacement = (name: string) => placementNames.some((placement) => placement === name);

/** Renders the text of an SVG document. */
export function SvgMarkup({ xml, override, ...properties }: SvgMarkupProps) {
  const owner = useId();
  const ast = useMemo(() => readMarkup(xml, owner), [xml, owner]);

  const { style, ...given } = { ...properties, ...override };
  const entries = Object.entries(given);
  // The SVG renderer only knows attributes, so layout entries are passed as a style.
  const placement: Placement = Object.fromEntries(entries.filter(([name]) => isPlacement(name)));
  const attributes = Object.fromEntries(entries.filter(([name]) => !isPlacement(name)));

  return <SvgAst ast={ast} override={{ ...attributes, style: [placement, style] }} />;
}
