import { MParticle } from '@/platform/vendor/MParticle';
import type { Maybe } from '@/shared/format/Maybe';
import { harmless } from './harmless';

/** Sets an attribute of the current analytics user; an empty value removes it. */
export const logSetUserAttribute = harmless(
  'MPARTICLE_SET_USER_ATTRIBUTE',
  (name: string, value?: Maybe<string>) =>
    value ? MParticle.setUserAttribute(name, value) : MParticle.removeUserAttribute(name),
);

export const logLoginStatus = (isLoggedIn: boolean): void =>
  logSetUserAttribute('User_Login_Status', isLoggedIn ? 'True' : 'False');
