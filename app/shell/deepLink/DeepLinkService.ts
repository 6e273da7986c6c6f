/*
 * Receives link sessions from the phone, brings the two kinds of link into one `LinkData` shape
 * and hands the result to `DeepLink`. A session with an error, or without a link, stops in
 * `receive`.
 */
import { appConfig } from '@/platform/appConfig';
import { DeepLinkManager, type DeepLinkSession, onDeepLink } from '@/platform/native/DeepLinkManager';
import { carryOn } from '@/service/carryOn';
import { DeepLink } from './DeepLink';
import type { LinkData } from './Link';
import { parseLink } from './parseLink';

function fromMessage(data: LinkData): LinkData {
  const { tolvik_deep_link: link } = data;
  // The parsed fields are spread last, so they replace any of the same name in the message.
  return link ? { ...data, ...parseLink(link), source: 'braze' } : data;
}

function fromLinkService(data: LinkData): LinkData {
  if (!data['+clicked_branch_link']) {
    return data;
  }
  const { $deeplink_path: path } = data;
  // Runs after `fromMessage`, so its path and source win when both are present.
  return { ...data, ...(path && parseLink(appConfig.urlScheme + path)), source: 'branch' };
}

function receive({ error, params }: DeepLinkSession): void {
  const data: LinkData = params ?? {};
  if (!error && (data.tolvik_deep_link || data['+clicked_branch_link'])) {
    DeepLink.handle(fromLinkService(fromMessage(data)));
  }
}

/** Listens for links that are opened outside the app and lead into it. */
export const DeepLinkService = {
  subscribed: false,

  init(): void {
    if (!DeepLinkService.subscribed) {
      DeepLinkService.subscribed = true;
      // Subscribing comes before the check, so a result that the check reports finds its listener.
      onDeepLink((session) => void carryOn('DEEP_LINK', () => receive(session)));
      DeepLinkManager.checkInitSessionResult();
    }
  },
};
