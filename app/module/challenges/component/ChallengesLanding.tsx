import { useState } from 'react';
import { Screen } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { TabLabels } from '@/component/TabLabels/TabLabels';
import { dispatch, useModuleState } from '@/framework';
import { ChallengesEvent } from '../ChallengesEvent';
import { challengesModule } from '../ChallengesModule';
import { challengesActions } from '../index';
import { ChallengesTabDisplayed } from '../type';
import { CompletedChallenges } from './CompletedChallenges';
import { Empty } from './Empty';
import { OpenChallenge } from './OpenChallenge';

const TABS = [
  { key: ChallengesTabDisplayed.Open, label: 'Open Challenges' },
  { key: ChallengesTabDisplayed.Completed, label: 'Completed' },
];

function loadAgain(): void {
  dispatch(challengesActions.getOpenChallenge());
  dispatch(challengesActions.listCompletedChallenge());
}

function OpenScene() {
  const { open_challenge, hasLoadFailed, ...state } = useModuleState('challenges', [
    'open_challenge',
    'hasLoadFailed',
    'challenge_process',
    'has_completed_challenge',
  ]);
  if (open_challenge === undefined) return hasLoadFailed && <LoadError onRetry={loadAgain} />;
  if (open_challenge === null) return <Empty />;
  return (
    <OpenChallenge
      challenge={open_challenge}
      progress={state.challenge_process}
      hasCompletedChallenge={state.has_completed_challenge}
      onStart={() => dispatch(challengesActions.startChallenge())}
    />
  );
}

function ChallengesLanding() {
  const { has_completed_challenge: hasTabs, completed_challenges } = useModuleState('challenges', [
    'has_completed_challenge',
    'completed_challenges',
  ]);
  const [tab, setTab] = useState<ChallengesTabDisplayed>(ChallengesTabDisplayed.Open);
  const changeTab = (next: ChallengesTabDisplayed) => {
    if (next === tab) return;
    setTab(next);
    ChallengesEvent.logChallengePageViewed(next);
  };

  return (
    <Screen pageTestID="REWARDS_PAGE" headerType="LIGHT" titleConfig={{ title: 'Rewards' }}>
      {hasTabs && <TabLabels tabs={TABS} selected={tab} onPress={changeTab} />}
      {hasTabs && tab === ChallengesTabDisplayed.Completed ? (
        <CompletedChallenges challenges={completed_challenges} />
      ) : (
        <OpenScene />
      )}
    </Screen>
  );
}

export const ChallengesLandingPage = challengesModule.attachLifecycle(ChallengesLanding);
