/* oxlint-disable no-console -- this file filters the console */
import type * as Phone from './developmentConsole';

/** The browser's LogBox does nothing, so the console itself leaves the known warnings out. */
export const silenceWarnings: typeof Phone.silenceWarnings = (patterns) => {
  if (!__DEV__) return;
  const warn = console.warn;
  console.warn = (...parts: unknown[]) => {
    const [message] = parts;
    const isKnown = typeof message === 'string' && patterns.some((pattern) => message.includes(pattern));
    if (!isKnown) warn(...parts);
  };
};
