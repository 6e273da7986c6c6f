/*
 * Starts the app's services from one ordered table before the first screen is drawn. The loop
 * hands the steps to `carryOn` in table order and pauses only at a step marked as awaited. The
 * others may still be at work when the next one begins, and also when the returned promise
 * resolves. A new step therefore belongs below those it builds on, and below the awaited one if it
 * needs the finished result of that.
 */
import { AmplitudeService } from '@/analytics/AmplitudeService';
import { EventCollectService } from '@/analytics/EventCollectService';
import { InstabugService } from '@/analytics/InstabugService';
import { actionsOf, dispatch } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { silenceWarnings } from '@/platform/developmentConsole';
import { initKeyValueStores } from '@/platform/storage';
import { StripeManager } from '@/platform/vendor/StripeManager';
import { carryOn } from '@/service/carryOn';
import { ImageCacheUtil } from '@/service/ImageCacheUtil';
import { NetworkService } from '@/service/NetworkService';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { DeepLinkService } from '../deepLink/DeepLinkService';
import { BridgeSubscribeService } from './BridgeSubscribeService';
import { CodePushService } from './CodePushService';
import { DeviceService } from './DeviceService';

interface Step {
  readonly name: string;
  /**
   * May return a promise, a value or nothing; the loop drops the value.
   */
  readonly run: () => unknown;
  /** Start-up waits for this step; other steps run in the background. */
  readonly awaited?: true;
}

const knownWarnings = [
  'flexWrap: `wrap`',
  'Require cycle:',
  'AsyncStorage',
  'Non-serializable values were found in the navigation state',
  'Instabug',
];

/** Later steps need what earlier ones set up, so the order counts. */
const steps: readonly Step[] = [
  { name: 'STORES', run: initKeyValueStores },
  { name: 'CONSOLE', run: () => silenceWarnings(knownWarnings) },
  { name: 'NETWORK', run: () => NetworkService.init(appConfig) },
  { name: 'DEVICE', run: () => DeviceService.init() },
  { name: 'USER_STATE', run: () => dispatch(actionsOf('user').init()) },
  { name: 'CART', run: () => dispatch(actionsOf('cart').clearCartSummary()) },
  { name: 'SESSION', run: () => SessionService.init() },
  { name: 'USER', run: () => UserService.init(), awaited: true },
  { name: 'MISSING_LOGIN', run: () => EventCollectService.fixMissingLogin() },
  { name: 'CODE_PUSH', run: () => CodePushService.init() },
  { name: 'DEEP_LINKS', run: () => DeepLinkService.init() },
  { name: 'BUG_REPORTER', run: () => InstabugService.init() },
  {
    name: 'CARD_PAYMENTS',
    run: () => StripeManager.setDefaultPublishableKey(appConfig.stripeDefaultPublishableKey),
  },
  { name: 'EXPERIMENTS', run: () => AmplitudeService.init() },
  { name: 'DIAGNOSTICS', run: () => BridgeSubscribeService.init() },
  { name: 'IMAGE_CACHE', run: () => ImageCacheUtil.getGroupsPath() },
];

/** Sets up what the first screen needs. A step that fails is logged and never keeps the app from rendering. */
export async function beforeRendering(): Promise<void> {
  for (const { name, run, awaited } of steps) {
    // Not awaited in this line, so a slow background step doesn't hold up the next. The label is
    // built from the name: USER becomes START_USER.
    const ended = carryOn(`START_${name}`, run);
    // Only USER has the mark. STORES to SESSION are handed over without a pause between them,
    // while MISSING_LOGIN and what follows wait until USER has ended.
    if (awaited) {
      await ended;
    }
  }
}
