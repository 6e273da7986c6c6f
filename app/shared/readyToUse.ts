import { SplashScreen } from '@/platform/native/SplashScreen';

const DELAY = 1000;

let followUp: () => void = () => undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** The shell registers here what runs once the first page is shown: the version check. */
export function afterReadyToUse(next: () => void): void {
  followUp = next;
}

/** A first page calls this when it has something to show. The version is checked once, after the last call. */
export function readyToUse(): void {
  SplashScreen.hide();
  clearTimeout(timer);
  timer = setTimeout(() => followUp(), DELAY);
}
