/** The names under which the app's font files are registered with the platform. */
export const FontType = {
  recoleta: 'Recoleta-Regular',
  fabrikatMedium: 'FabrikatNormal-Medium',
  fabrikatBold: 'FabrikatNormal-Bold',
  fabrikatBlack: 'FabrikatNormal-Black',
  volte: 'Volte',
  volteMedium: 'Volte-Medium',
  volteSemibold: 'Volte-Semibold',
} as const;

export type FaceName = (typeof FontType)[keyof typeof FontType];
