import { phoneModule } from '../phoneModule';

interface MediaControlModule {
  pause(): void;
}

const control = phoneModule<MediaControlModule>('MediaControlModule', { pause() {} });

/** Quiets what other apps play, just before a video of the app is heard. */
export const MediaControlUtil = { pause: (): void => control.pause() };
