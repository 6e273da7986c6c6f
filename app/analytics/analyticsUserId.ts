import { MParticle } from '@/platform/vendor/MParticle';

/** Has no value until the analytics SDK has assigned its user an id. */
export async function analyticsUserId(): Promise<string | undefined> {
  const mpid = (await MParticle.getCurrentUser())?.mpid;
  return mpid && mpid !== '0' ? mpid : undefined;
}
