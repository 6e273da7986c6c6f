import { phoneModule } from '../phoneModule';

type OnCode = (code: string) => void;

interface SmsUtil {
  startListener(onCode: OnCode): void;
  /** Keeps listening after the user has asked for a new code. */
  reStartListener(onCode: OnCode): void;
  removeListener(): void;
}

/** Reads the code out of a text message that arrives while it listens. */
export const SmsUtil = phoneModule<SmsUtil>('SmsUtil', {
  startListener() {},
  reStartListener() {},
  removeListener() {},
});
