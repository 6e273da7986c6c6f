import { getRootState, logger } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { textToBase64 } from '@/platform/base64';
import { openLink } from '@/platform/native/linkOpener';
import { isIos, systemVersion } from '@/platform/os';

const BUSINESS_CHAT = 'https://bcrw.apple.com';

/** Opens a conversation in the phone's business chat; `cid` names the support case that it belongs to. */
function businessChatLink(body: string, cid: string): string {
  const customer_id = getRootState().app.user?.userInfo?.user_id;
  const intent =
    customer_id && textToBase64(JSON.stringify({ customer_id, ios_version: systemVersion, cid }));
  const link = `${BUSINESS_CHAT}/urn:biz:${appConfig.businessID}?body=${encodeURIComponent(body)}`;
  return intent ? `${link}&biz-intent-id=${intent}` : link;
}

function supportLink(body: string, cid: string): string {
  if (!isIos) {
    return `sms:${appConfig.supportSMS}`;
  }
  const url = businessChatLink(body, cid);
  logger.info({ action: 'ABC_LINK', elapsedTime: 0, info: { url } });
  return url;
}

export const SupportUtil = {
  /** Starts a text conversation with support; on iOS with a first message. */
  openABC(body: string, cid: string): void {
    openLink(supportLink(body, cid)).catch(() => undefined);
  },
};
