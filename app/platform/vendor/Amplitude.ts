import { phoneModule } from '../phoneModule';

interface Amplitude {
  init(apiKey: string): Promise<void>;
  /** Nothing while it is unknown. */
  getDeviceId(): string | null | undefined;
  setUserId(userId: string): Promise<void>;
}

/** The analytics' SDK on which the experiments stand. */
export const Amplitude = phoneModule<Amplitude>('Amplitude', {
  init: async () => {},
  getDeviceId: () => 'stand-in-device',
  setUserId: async () => {},
});
