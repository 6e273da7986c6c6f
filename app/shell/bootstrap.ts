/*
 * Sets up the app and starts it. Importing this module already runs its side effects, among them
 * the gesture and feature imports and Android's layout animations; `bootstrap` then hands the root
 * component, error handler, start hook and logger settings to the framework.
 */
import '@/platform/view/gestures';
import { startApp } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { isAndroid } from '@/platform/os';
import { turnOnLayoutAnimations } from '@/platform/view/layoutAnimation';
import { afterReadyToUse } from '@/shared/readyToUse';
import { ErrorHandler } from './ErrorHandler';
import './modules';
import { AppComponent } from './main/AppMain';
import { beforeRendering } from './start/beforeRendering';
import { maskedKeywords } from './start/maskedKeywords';
import { VersionService } from './version/VersionService';

if (isAndroid) {
  turnOnLayoutAnimations();
}

export function bootstrap(): void {
  // Registered ahead of `startApp`, so the callback is in place before anything starts.
  afterReadyToUse(() => VersionService.init());
  startApp({
    registeredAppName: 'tolvik',
    componentType: AppComponent,
    errorListener: new ErrorHandler(),
    beforeRendering,
    loggerConfig: { serverURL: appConfig.logServerURL, maskedKeywords },
  });
}
