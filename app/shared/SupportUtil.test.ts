/*
 * Opens a support conversation for a given platform and user, and inspects the link that the web
 * link opener recorded. Modules are loaded anew after the platform is set, so that whatever they
 * read while loading fits it.
 */
import { Platform } from 'react-native';
import type * as AppFile from '@/framework/app';
import type * as ConfigFile from '@/platform/appConfig';
import type * as LinkFile from '@/platform/native/linkOpener.web';
import type * as SupportFile from './SupportUtil';

/** The link that a phone opens for a conversation with support. */
function linkFrom(os: 'ios' | 'android', userInfo: object | null): string | undefined {
  jest.resetModules();
  jest.replaceProperty(Platform, 'OS', os);
  const { app }: typeof AppFile = require('@/framework/app');
  const { appConfig }: typeof ConfigFile = require('@/platform/appConfig');
  const { openedLinks }: typeof LinkFile = require('@/platform/native/linkOpener.web');
  const { SupportUtil }: typeof SupportFile = require('./SupportUtil');
  // The state is only a fragment of the real one, hence the cast to `never`.
  jest.spyOn(app.store, 'getState').mockReturnValue({ loading: {}, app: { user: { userInfo } } } as never);
  Object.assign(appConfig, { businessID: 'tolvik-biz', supportSMS: '+15550100' });
  SupportUtil.openABC('Hi & hello?', 'case-1');
  return openedLinks.at(-1);
}

test('iOS opens the business chat and tells it who is asking', () => {
  const link = linkFrom('ios', { user_id: 'user-é' }) ?? '';
  // The intent is Base64 of a JSON text, so it is split off and decoded on its own. The "é" shows
  // that it was encoded as UTF-8.
  const [address, intent = ''] = link.split('&biz-intent-id=');
  expect(address).toMatch(/^https:.*\/urn:biz:tolvik-biz\?body=Hi%20%26%20hello%3F$/);
  expect(Buffer.from(intent, 'base64').toString()).toMatch(
    /^\{"customer_id":"user-é","ios_version":"[\d.]+","cid":"case-1"\}$/,
  );
});

// Both patterns are anchored at the end, so an intent after the message or number would fail them.
test.each([
  { who: 'a signed-out user on iOS', os: 'ios', link: /hello%3F$/ },
  { who: 'an Android phone', os: 'android', link: /^sms:\+15550100$/ },
] as const)('$who says nothing about the user', ({ os, link }) => {
  expect(linkFrom(os, null)).toMatch(link);
});
