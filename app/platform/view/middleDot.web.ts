/** A computer without Japanese fonts shows a box for the halfwidth dot. */
export const MIDDLE_DOT: string = '·';
