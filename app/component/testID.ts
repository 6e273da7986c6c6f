import { isAndroid } from '@/platform/os';

/** Marks an element for test automation; to be spread into the element's properties. */
export const testID = (label: string) =>
  isAndroid ? { accessible: true, accessibilityLabel: label } : { testID: label };
