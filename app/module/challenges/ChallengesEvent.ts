import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { getRootState } from '@/framework';
import { UserService } from '@/service/UserService';
import { BrandCategoryType } from '@/shared/vocabulary';
import { ChallengesPageSource, ChallengesTabDisplayed } from './type';

const state = () => getRootState().app.challenges;

function activeChallengeAttributes() {
  const active = state().challenge_process && state().open_challenge;
  return {
    Logged_In: UserService.isLogin,
    Active_Challenge_ID: active?.challenge_id ?? 'null',
    Active_Challenge_Name: active?.challenge_name ?? 'null',
  };
}

const getChallengesCommonAttributes = () => ({
  ...activeChallengeAttributes(),
  Brand_Category: BrandCategoryType.TOLVIK_HDR,
});

export class ChallengesEvent {
  static readonly logChallengePageViewed = harmless(
    'logChallengePageViewed',
    (tab: ChallengesTabDisplayed) => {
      const { routerParams, open_challenge, completed_challenges } = state();
      EventCollectService.logCustomAction('Challenge_Page_Viewed', {
        ...getChallengesCommonAttributes(),
        Page_Source: routerParams?.pageSource,
        Click_Source: routerParams?.clickSource,
        Challenges_Displayed:
          tab === ChallengesTabDisplayed.Open
            ? (open_challenge?.challenge_id ?? 'null')
            : completed_challenges.map(({ challenge_id }) => challenge_id).join(','),
        Tab_Displayed: tab,
      });
    },
  );

  static readonly logChallengeStarted = harmless('logChallengeStarted', () => {
    const isFromHome = state().routerParams?.pageSource === ChallengesPageSource.HomePage;
    EventCollectService.logCustomAction('Challenge_Started', {
      ...getChallengesCommonAttributes(),
      Page_Source: isFromHome ? ChallengesPageSource.HomePage : 'Account Challenge Landing Page',
      Click_Source: 'Challenges Landing Page CTA',
    });
  });

  static readonly logChallengeTermsViewed = harmless('logChallengeTermsViewed', (name?: string) =>
    EventCollectService.logCustomAction('Challenge_Terms_Viewed', {
      ...activeChallengeAttributes(),
      Challenge_Name: name ?? state().open_challenge?.challenge_name ?? 'null',
    }),
  );
}
