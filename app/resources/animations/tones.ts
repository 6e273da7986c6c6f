/** The colours of the animations: warm paper, deep green and what lies on a plate. */
export const tones = {
  green: '#044123',
  deepGreen: '#00271A',
  leaf: '#12934A',
  herb: '#6DA544',
  mint: '#CFE3C0',
  white: '#FFFFFF',
  paper: '#FCF7ED',
  sand: '#EFE5E0',
  butter: '#FFEECD',
  yellow: '#FFD76A',
  amber: '#F59A1E',
  copper: '#88674F',
  tomato: '#E4572E',
  ink: '#231F20',
} as const;
