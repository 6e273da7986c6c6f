/**
 * Names the places against which ContentCardBanner compares a card's extras; each type is the
 * union of its object's values.
 */
export const ContentCardLocation = { TOP: 'Top', BOTTOM: 'Bottom', MIDPOINT: 'Midpoint' } as const;
export type ContentCardLocation = (typeof ContentCardLocation)[keyof typeof ContentCardLocation];

export const ContentCardPage = { TOLVIK_RLP: 'Tolvik RLP', HOME: 'Home Page' } as const;
export type ContentCardPage = (typeof ContentCardPage)[keyof typeof ContentCardPage];
