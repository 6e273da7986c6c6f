import { MParticle } from '@/platform/vendor/MParticle';

/** Nothing while the analytics' SDK has no id for its user. */
export async function analyticsUserId(): Promise<string | undefined> {
  const mpid = (await MParticle.getCurrentUser())?.mpid;
  return mpid && mpid !== '0' ? mpid : undefined;
}
