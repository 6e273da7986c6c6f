import type { FaceName } from '@/shared/FontType';

/** Freely licensed fonts that replace the app's own in the browser; the development server serves their files. */
const faces = {
  'Recoleta-Regular': 'fraunces/fraunces-latin-400-normal',
  'FabrikatNormal-Medium': 'jost/jost-latin-500-normal',
  'FabrikatNormal-Bold': 'jost/jost-latin-700-normal',
  'FabrikatNormal-Black': 'jost/jost-latin-900-normal',
  Volte: 'figtree/figtree-latin-400-normal',
  'Volte-Medium': 'figtree/figtree-latin-500-normal',
  'Volte-Semibold': 'figtree/figtree-latin-600-normal',
} satisfies Record<FaceName, string>;

const urlOf = (file: string) => `url(/fonts/${file}.woff2)`;

/** Some browsers have no country flags. These are fetched when the first one is rendered. */
const flags = (name: string) => new FontFace(name, urlOf('flags'), { unicodeRange: 'U+1F1E6-1F1FF' });

export function registerFonts(): void {
  for (const [name, file] of Object.entries(faces)) {
    const face = new FontFace(name, urlOf(file), { display: 'block' });
    document.fonts.add(face).add(flags(name));
    // When a font can't be fetched, the browser's default font is used.
    face.load().catch(() => undefined);
  }
}

/** Points an HTML page's font files, which phones have locally, at the served ones. */
export const withServedFaces = (css: string): string =>
  css.replaceAll(/url\("([\w-]+)\.(?:otf|ttf)"\)/g, (unknown, name: string) => {
    const [, file] = Object.entries(faces).find(([face]) => face === name) ?? [];
    return file ? urlOf(file) : unknown;
  });
