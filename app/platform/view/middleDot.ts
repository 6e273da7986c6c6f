/** The halfwidth middle dot, which the phones take from a system font. */
export const MIDDLE_DOT: string = '･';
