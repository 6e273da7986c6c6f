import { phoneModule } from '../phoneModule';

interface Amplitude {
  init(apiKey: string): Promise<void>;
  /** Has no value while it is unknown. */
  getDeviceId(): string | null | undefined;
  setUserId(userId: string): Promise<void>;
}

/** The analytics SDK that the experiments depend on. */
export const Amplitude = phoneModule<Amplitude>('Amplitude', {
  init: async () => {},
  getDeviceId: () => 'stand-in-device',
  setUserId: async () => {},
});
