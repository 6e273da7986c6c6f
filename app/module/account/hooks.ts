/*
 * Decides which links and meal-kit entry a customer gets. The link lists are plain data with a
 * handler each; `useAccountLinks` builds them from the membership, referral and cycle data,
 * filters them by `isHidden` and `loginFlag`, and drops sections left empty. `useHasMealKits`
 * answers separately, from other fields of the cycle data, and remembers its last known answer in
 * storage.
 */
import { useEffect, useMemo } from 'react';
import { MembershipLandingPageSource, PageSources } from '@/analytics/PageSources';
import { useModuleState } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { MembershipSummaryRecord, UserInfoRecord } from '@/service/api/records/customer';
import { Navigation } from '@/service/Navigation';
import { PaymentListPageSource, SupportClickSource, SupportSource } from '@/shared/vocabulary';
import { AccountUtil } from './AccountUtil';
import { DietaryRestrictionsSource } from './profile/type';
import { openMembership } from './user/navigation';
import type { ReferralBannerRecord } from './user/type';

export interface AccountLink {
  label: string;
  open: () => void;
  /** True: only for customers who are signed in. False: only for guests. */
  loginFlag?: boolean;
  /**
   * Takes the link away whatever `loginFlag` says; a link has to pass both checks.
   */
  isHidden?: boolean;
  isNew?: boolean;
}

interface LinkSection {
  sectionTitle: string;
  listData: AccountLink[];
}

/**
 * A link without `loginFlag` can reach guests too: "Tolvik+" shows to a guest whose summary has
 * the banner flag set.
 */
const accountLinks = (membership: MembershipSummaryRecord | null, hasMealKits: boolean): AccountLink[] => [
  {
    label: 'Create Account',
    loginFlag: false,
    open: () => Navigation.switch('Register', { isFromAccount: true }),
  },
  { label: 'Profile', loginFlag: true, open: () => Navigation.switch('Profile') },
  { label: 'Orders', loginFlag: true, open: () => Navigation.switch('Orders') },
  {
    label: 'Tolvik+',
    isHidden: !AccountUtil.checkMembershipValid(membership),
    open: () => {
      // Set before the page opens, as the membership banner does with its own value, so that an
      // earlier source is not left standing.
      PageSources.landingPageSource = MembershipLandingPageSource.ACCOUNT;
      openMembership(membership, MembershipLandingPageSource.ACCOUNT);
    },
  },
  {
    label: 'Yarrowby',
    isHidden: !hasMealKits,
    open: () => Navigation.switch('YKLandingPage', { pageSource: 'Account', clickSource: 'Yarrowby Link' }),
  },
  {
    label: 'Dietary Restrictions',
    loginFlag: true,
    open: () => Navigation.switch('Allergens', { source: DietaryRestrictionsSource.ACCOUNT }),
  },
  {
    label: 'Payment',
    loginFlag: true,
    open: () => Navigation.switch('AccountPayment', { source: PaymentListPageSource.ACCOUNT }),
  },
  { label: 'Credits', loginFlag: true, open: () => Navigation.switch('Credit') },
  {
    label: 'Rewards',
    loginFlag: true,
    isNew: true,
    open: () =>
      Navigation.switch('Challenges', { pageSource: 'Account', clickSource: 'Account Challenges Tab' }),
  },
  { label: 'Settings', open: () => Navigation.switch('Settings') },
];

/**
 * Until the referral detail is there, the label does without an amount. Both links need a
 * signed-in customer, so guests lose the whole section.
 */
const shareLinks = (referral: ReferralBannerRecord | null): AccountLink[] => [
  {
    label: 'Gift Cards',
    loginFlag: true,
    open: () => Navigation.switch('GiftCardHomePage', { source: 'My Account' }),
  },
  {
    label: referral ? `Refer and Earn ${referral.formatted_referral_reward_credit}` : 'Refer a Friend',
    loginFlag: true,
    open: () => Navigation.switch('ShareTolvik'),
  },
];

const supportLinks: AccountLink[] = [
  {
    label: 'Customer Support',
    open: () =>
      Navigation.switch('Support', {
        source: SupportSource.Account_Page,
        clickSource: SupportClickSource.Account_Drawer,
      }),
  },
];

/**
 * Whether the account may see the meal kits. Until the backend has said so, the last response holds: a tab or tile that
 * comes later moves the others away under the customer's finger.
 */
export function useHasMealKits(): boolean {
  const { user, ykRdp } = useModuleState({ user: ['userInfo'], ykRdp: ['ykCycleData'] });
  const isKnown = !!ykRdp.ykCycleData;
  const isOffered = AccountUtil.checkYKTabValid(user.userInfo, ykRdp.ykCycleData);
  useEffect(() => {
    // Stores only an answer based on loaded cycle data. Without the check, each start would
    // overwrite the remembered value with false before the response came.
    if (isKnown) storage.set(StorageKey.MEAL_KIT_TAB_SHOWN, isOffered);
  }, [isKnown, isOffered]);
  // With true in storage and no cycle data yet, the result is true. If the response then has no
  // cycles and `userInfo` no active subscription, it turns false, and false is stored for the next
  // start. An active subscription in `userInfo` counts at once, without waiting for the cycle
  // data.
  return isOffered || (!isKnown && !!storage.getBoolean(StorageKey.MEAL_KIT_TAB_SHOWN));
}

/** The sections of the Account tab, with the links that this customer gets. */
export function useAccountLinks(
  userInfo: UserInfoRecord | null,
  membership: MembershipSummaryRecord | null,
): LinkSection[] {
  const { user, ykRdp } = useModuleState({ user: ['referralDetail'], ykRdp: ['ykCycleData'] });
  const isLogin = !!userInfo;
  // False while the cycle data is missing, so unlike the tab this link appears only after the
  // response.
  const hasMealKits = !!ykRdp.ykCycleData?.enable_yk_subscription;

  return useMemo(() => {
    const shown = (links: AccountLink[]) =>
      links.filter((link) => !link.isHidden && AccountUtil.checkLoginFlagValid(isLogin, link.loginFlag));
    // For a guest with no offer and no meal kits, ACCOUNT keeps "Create Account" and "Settings",
    // SHARE TOLVIK is empty and falls out, and SUPPORT keeps its one link.
    return [
      { sectionTitle: 'ACCOUNT', listData: shown(accountLinks(membership, hasMealKits)) },
      { sectionTitle: 'SHARE TOLVIK', listData: shown(shareLinks(user.referralDetail)) },
      { sectionTitle: 'SUPPORT', listData: shown(supportLinks) },
    ].filter(({ listData }) => listData.length > 0);
  }, [isLogin, membership, hasMealKits, user.referralDetail]);
}
