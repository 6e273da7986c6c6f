/**
 * Wording that support pages and sheets share, so it reads the same throughout.
 */
export const TEXT_WITH_US = 'Text with us';

export const REACH_OUT = 'If you need additional help please reach out to our customer support team.';

export const IN_PROGRESS =
  'Unfortunately your order is in progress and we can’t accommodate any updates at this time.';
