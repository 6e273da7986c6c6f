/** The families that the backend's HTML asks for, and the app's font files. */
const files = {
  BasisGrotesqueProBlack: 'FabrikatNormal-Medium.otf',
  BasisGrotesqueProBold: 'Volte-Medium.otf',
  BasisGrotesqueProLight: 'Volte.ttf',
  BasisGrotesqueProRegular: 'Volte.otf',
  CheltenhamEFBook: 'Recoleta-Regular.otf',
};

export const inlineBodyStyle = Object.entries(files)
  .map(([family, file]) => `@font-face { font-family: "${family}"; src: url("${file}"); }`)
  .join('\n');
