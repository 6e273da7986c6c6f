export const ToastType = {
  ERROR: 'ERROR',
  NORMAL: 'NORMAL',
  SUCCESS: 'SUCCESS',
  SLIDE: 'SLIDE',
} as const;

/** How long a toast is shown, in ms. */
export const DURATION = {
  LENGTH_SHORT: 2000,
  /** Until something closes it. */
  FOREVER: 0,
} as const;
