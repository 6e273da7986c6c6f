export const QuibToastType = {
  NORMAL: 'NORMAL',
  FADEOUT: 'FADEOUT',
  SUCCESS: 'SUCCESS',
  DARK_NORMAL: 'DARK_NORMAL',
} as const;

/** From the end of the entrance to the start of the exit, in ms. */
export const DURATION = {
  LENGTH_SHORT: 3000,
  /** Until something closes it. */
  FOREVER: 0,
} as const;
