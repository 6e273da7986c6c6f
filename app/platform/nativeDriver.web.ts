/**
 * A constant false, as a browser has no native animation driver.
 */
export const hasNativeDriver = false;
