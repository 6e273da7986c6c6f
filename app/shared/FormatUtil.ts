/*
 * Gathers the formatting functions of several modules into one FormatUtil object and passes on the
 * related enums and helpers, so callers need a single import.
 */
import * as dateTime from './format/dateTime';
import * as displayText from './format/displayText';
import * as numberWords from './format/numberWords';
import * as openingTime from './format/openingTime';
import * as price from './format/price';
import { getDayDifference, getDayView } from './format/relativeDay';
import * as text from './format/text';
import { compareTime, getMidpointTime, getTimeDifference, isBetweenTime } from './format/timeSpan';

/**
 * Order matters if two modules ever export the same name: the later entry silently replaces the
 * earlier one.
 */
export const FormatUtil = {
  ...text,
  ...price,
  ...numberWords,
  ...dateTime,
  getDayDifference,
  getDayView,
  ...openingTime,
  getTimeDifference,
  isBetweenTime,
  compareTime,
  getMidpointTime,
  ...displayText,
};

export { allSettled } from './allSettled';
export { bubbleSort } from './bubbleSort';
export { DayView } from './format/relativeDay';
export { TimeView } from './format/timeSpan';
export { openLink } from './openLink';
