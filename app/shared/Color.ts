export const designSystemColor = {
  Background: {
    Default: '#fff',
    Subdued: '#fcf7ed',
    Gray: '#E3E7E5',
  },
  Surface: {
    Default: '#fff',
    Subdued: '#fcf7ed',
    Subtle: '#ffeecd',
    Backdrop: 'rgba(35, 31, 32, 0.6)',
    Selected: 'rgba(52, 161, 1, 0.15)',
    SoldOut: '#cfc2b9',
    Alert: '#fff2df',
    Critical: 'rgba(249, 70, 39, 0.1)',
    Warning: '#c42747',
    Banner: '#E6F1DD',
    Membership: '#FFE495',
    Highlight: '#12934A',
    Strong: '#231F20',
    Bright: '#CEFE46',
    YKDefault: '#EFF5FF',
    Yarrowby: '#F4F8FE',
    YKBlueFill: '#002684',
    YKBlueLine: '#002C9B',
    Blue95: '#e5effe',
  },
  Text: {
    Default: '#231f20',
    Subdued: 'rgba(35, 31, 32, 0.8)',
    Subtle: 'rgba(35, 31, 32, 0.65)',
    Disabled: 'rgba(35, 31, 32, 0.4)',
    Interactive: '#044123',
    Highlight: '#12934a',
    Warning: '#c42747',
    OnInteractive: '#fff',
    OnPrimary: '#fffdfd',
    Decorative: '#00271A',
  },
  Icon: {
    Default: '#044123',
    Highlight: '#12934A',
    Dietary: '#fff',
    Allergen: '#B8A495',
    MembershipDark: '#ED8900',
    Membership: '#F59A1E',
    Critical: '#C42747',
    YKDefault: '#002684',
    Grey: '#7A7572',
  },
  Interactive: {
    Default: '#044123',
    Disabled: '#ede8e5',
    Inverted: '#fff',
    Decorative: '#00271A',
    DinnerRush: '#12934A',
  },
  Border: {
    Default: 'rgba(136, 103, 79, 0.2)',
    InteractiveSelected: '#044123',
    InteractiveDisabled: 'rgba(18, 147, 74, 0.2)',
    InteractiveCritical: '#C42747',
    InteractiveDefault: 'rgba(52, 161, 1, 0.2)',
    Decorative: '#00271A',
  },
} as const;

export const Color = designSystemColor;

type Tokens = typeof designSystemColor;

/** A colour token as icons name it: "Icon.Default", "Text.Subdued". */
export type ColorToken = {
  [Group in keyof Tokens]: `${Group}.${keyof Tokens[Group] & string}`;
}[keyof Tokens];
