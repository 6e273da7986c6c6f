/*
 * Checks that the backend can answer what the app asks for when its first tabs open. Each case
 * begins a session, gives it an address, fires its whole list of calls at once and then looks at
 * the backend's own record of requests. The calls go through the app's real web services, so a
 * changed path or method shows up here.
 */
import { AccountWebService } from '@/service/api/AccountWebService';
import { MobileReferralWebService } from '@/service/api/MobileReferralWebService';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikChallengeWebService } from '@/service/api/TolvikChallengeWebService';
import { TolvikFeaturedCollectionWebService } from '@/service/api/TolvikFeaturedCollectionWebService';
import { TolvikGeneralOrderWebService } from '@/service/api/TolvikGeneralOrderWebService';
import { TolvikHomePageWebService } from '@/service/api/TolvikHomePageWebService';
import { TolvikMessageWebService } from '@/service/api/TolvikMessageWebService';
import { TolvikYarrowbyCartWebService } from '@/service/api/TolvikYarrowbyCartWebService';
import { TolvikYarrowbyCycleWebService } from '@/service/api/TolvikYarrowbyCycleWebService';
import { SessionService } from '@/service/SessionService';
import { beginSession, connectApp } from '@test/connectApp';
import { createBackend } from '../index';
import { sessionsOf } from '../session';
import { homeOfMaya } from '../world/address/savedAddresses';

const backend = createBackend();

/**
 * The const assertion keeps 'DELIVERY' a literal type, which a plain object would widen to string.
 */
const place = { dining_option: 'DELIVERY', hdr_id: null } as const;

/** The endpoints that the tabs call for every customer. */
const forEverybody: (() => Promise<unknown>)[] = [
  () => TolvikMessageWebService.pull(),
  () => TolvikCartWebService.getBanner(),
  () => TolvikYarrowbyCartWebService.getBanner(),
  () => TolvikYarrowbyCycleWebService.listActiveCycle({ current_date: '2026-01-05' }),
  () => AccountWebService.accountMembershipSummary({ hdr_id: null }),
  () => MobileReferralWebService.getReferralBanner({ user_variant: 'VARIANT_B' }),
  () => TolvikFeaturedCollectionWebService.list(place),
  () => TolvikHomePageWebService.checkOpenRestaurantV2(place),
  () =>
    TolvikHomePageWebService.getHomePageV3({
      ...place,
      recommended_dish_ids: null,
      chef_restaurant_ids: null,
    }),
];

/**
 * Calls that are made only in the cases with an email. Like the list above, it holds functions
 * rather than promises, so nothing is sent before the session exists.
 */
const forAccounts: (() => Promise<unknown>)[] = [
  () => AccountWebService.getProfile(),
  () => AccountWebService.listAccountAllergen(),
  () => AccountWebService.settings(),
  () => AccountWebService.getTotalCredit(),
  () => TolvikChallengeWebService.getOpenChallenge(),
  () => TolvikChallengeWebService.getCompletedCongrats(),
  () => TolvikGeneralOrderWebService.getRatingBanner(),
  () => TolvikGeneralOrderWebService.getTrackingBanner({ time_zone: 'UTC', page_source: 'HOMEPAGE' }),
  () => TolvikGeneralOrderWebService.listUnratedHopUp(),
];

beforeAll(() => connectApp(backend));

afterAll(() => backend.close());

// An undefined email stands for the guest, who gets the general calls only.
test.each([
  ['a guest', undefined, forEverybody],
  ['a member', 'maya@tolvik.example', [...forEverybody, ...forAccounts]],
  ['a customer', 'jonas@tolvik.example', [...forEverybody, ...forAccounts]],
])('%s gets a response to every request of the first pages', async (_, email, calls) => {
  await beginSession(backend, email);
  // This has to follow beginSession, since the token is read from the app's side and used to find
  // the same session in the backend.
  const session = sessionsOf(backend).find(SessionService.sessionToken ?? undefined);
  // Set directly instead of through an endpoint, which would add a request to the count below.
  session!.address = homeOfMaya;
  await Promise.all(calls.map((call) => call()));
  expect(backend.unexpected).toEqual([]);
  // Each call must cause exactly one request: 9 for the guest and 18 for the signed-in cases.
  expect(backend.requests.length).toBe(calls.length);
});
