import { LogBox } from 'react-native';

/** Keeps known warnings out of the development console. */
export const silenceWarnings = (patterns: string[]): void => LogBox.ignoreLogs(patterns);
