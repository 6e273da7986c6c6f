import { appConfig } from '@/platform/appConfig';
import { ajax } from '@/service/ajax';
import { deviceFacts } from './deviceFacts';

async function post(action: string, info: Record<string, string>): Promise<void> {
  const entry = {
    date: new Date(),
    result: 'OK',
    action,
    info,
    context: deviceFacts(),
    elapsedTime: 0,
  };
  await ajax<void>('POST', appConfig.logServerURL, {}, { events: [entry] }, '/event/tolvik');
}

/** Posts one record without the log queue: an update may restart the app before the queue is sent. */
export function logDirectly(action: string, info: Record<string, string> = {}): void {
  // A record that can't be sent is dropped: logging that error would need the same request.
  post(action, info).catch(() => {});
}
