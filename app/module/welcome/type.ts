/** Which restaurant list the first-run loader waits for. */
export const WelcomeLoaderSource = {
  DELIVERY: 0,
  PICKUP: 1,
} as const;
export type WelcomeLoaderSource = (typeof WelcomeLoaderSource)[keyof typeof WelcomeLoaderSource];
