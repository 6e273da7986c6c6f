/*
 * Calls the web services over real HTTP against a test backend and checks the request that arrives
 * there. One backend serves the whole file; its address has to be in the configuration before
 * `NetworkService` is initialised. The table test reads the first recorded request, so it relies
 * on the reset that runs before each test.
 */
import { appConfig, changeAddresses } from '@/platform/appConfig.web';
import { createBackend } from '@backend/index';
import { NetworkService } from '../NetworkService';
import { TolvikCartWebService } from './TolvikCartWebService';
import { TolvikCheckoutWebService } from './TolvikCheckoutWebService';
import { TolvikHDRWebService } from './TolvikHDRWebService';
import { TolvikHomePageWebService } from './TolvikHomePageWebService';
import { TolvikUserWebService } from './TolvikUserWebService';
import { TolvikWaitListUserWebService } from './TolvikWaitListUserWebService';
import { TolvikYarrowbyCartWebService } from './TolvikYarrowbyCartWebService';
import { TolvikYarrowbyCycleProductWebService } from './TolvikYarrowbyCycleProductWebService';

const backend = createBackend();

beforeAll(async () => {
  const apiURL = await backend.listen();
  // The address is known only once the backend listens. API and log calls both go there.
  changeAddresses({ apiURL, logServerURL: apiURL });
  NetworkService.init(appConfig);
});

beforeEach(() => backend.reset());

afterAll(() => backend.close());

const phone = { phone: '6175550100', country_calling_code: '+1' };
const place = { dining_option: 'DELIVERY', hdr_id: null } as const;

// The first column is the expected request and, through `%s`, the test's name. Null fields are
// left out of a query, as the cart row shows, but stay in a JSON body, as the home page row shows.
test.each<[string, () => Promise<unknown>]>([
  ['PUT /v8/checkout/check', () => TolvikCheckoutWebService.checkV8()],
  ['DELETE /yarrowby/cart', () => TolvikYarrowbyCartWebService.delete()],
  ['GET /wait-list-user/serviceable-hop-up-showed', () => TolvikWaitListUserWebService.updateHopUpShowed()],
  [
    'GET /v7/cart?need_auto_apply_promotion_code=false&user_variant=VARIANT_B',
    () =>
      TolvikCartWebService.getV7({
        user_variant: 'VARIANT_B',
        recommended_dish_ids: null,
        hdr_id: null,
        need_auto_apply_promotion_code: false,
      }),
  ],
  [
    'GET /tolvik-hdr/kitchen/restaurant/bistro/info?time_zone=UTC',
    () => TolvikHDRWebService.restaurantInfo('kitchen', 'bistro', { time_zone: 'UTC' }),
  ],
  [
    'GET /yarrowby/cycle/week/product/soup?current_date=2026-01-05',
    () => TolvikYarrowbyCycleProductWebService.product('week', 'soup', { current_date: '2026-01-05' }),
  ],
  [
    `POST /user/verify/sms-verification-code ${JSON.stringify(phone)}`,
    () => TolvikUserWebService.sendSMSCodeToVerify(phone),
  ],
  [
    'PUT /V3/home-page {"dining_option":"DELIVERY","hdr_id":null,"recommended_dish_ids":null,"chef_restaurant_ids":null}',
    () =>
      TolvikHomePageWebService.getHomePageV3({
        ...place,
        recommended_dish_ids: null,
        chef_restaurant_ids: null,
      }),
  ],
])('the backend gets %s', async (arrives, call) => {
  backend.faults.add('*', { status: 200, body: {} });
  await call();
  const [request] = backend.requests;
  const { method, path, search, text } = request!;
  // Query and body are added only when they aren't empty, so a bare call reads `DELETE
  // /yarrowby/cart`. The body is compared as text, so the order of its keys counts.
  expect(`${method} ${path}${search && `?${search}`}${text && ` ${text}`}`).toBe(arrives);
});

test('a customer without a cart has none', async () => {
  // The transport accepts a JSON null as a body, so this is a success and not a failed request.
  backend.faults.add('*', { status: 200, body: null });
  expect(await TolvikCartWebService.getBanner()).toBeNull();
  expect(await TolvikYarrowbyCartWebService.getBanner()).toBeNull();
});
