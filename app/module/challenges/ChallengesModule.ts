import { dispatchSilently, Loading, Module, type Operation, register, requestDuring } from '@/framework';
import { TolvikChallengeWebService } from '@/service/api/TolvikChallengeWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { errorRecord } from '@/service/errorRecord';
import { withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { signedInCustomer } from '@/service/unchanged';
import { change } from '@/service/unknownOutcome';
import { ChallengesEvent } from './ChallengesEvent';
import { challengesActions } from './index';
import {
  type ChallengeProgressRecord,
  type ChallengesRouteParams,
  ChallengesTabDisplayed,
  type ChallengeView,
  START_CHALLENGE,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    challenges: ChallengesModule;
  }
}

interface ChallengesState {
  /** Undefined until it is loaded; null when none is offered. */
  open_challenge: ChallengeView | null | undefined;
  challenge_process: ChallengeProgressRecord | null;
  completed_challenges: readonly ChallengeView[];
  has_completed_challenge: boolean;
  routerParams: ChallengesRouteParams | null;
  hasLoadFailed: boolean;
}

const initialState: ChallengesState = {
  open_challenge: undefined,
  challenge_process: null,
  completed_challenges: [],
  has_completed_challenge: false,
  routerParams: null,
  hasLoadFailed: false,
};

const NOT_QUALIFIED =
  "We’re sorry, we're unable to opt you in to this challenge. Check back again soon for more challenges.";

/** The state outlives the page, so that the next visit has something to show at once. */
class ChallengesModule extends Module<'challenges', ChallengesState> {
  override *onEnter(routerParams: ChallengesRouteParams = {}): Operation {
    this.setState({ routerParams });
    yield* this.getOpenChallenge();
    yield* this.listCompletedChallenge();
    ChallengesEvent.logChallengePageViewed(ChallengesTabDisplayed.Open);
  }

  *getOpenChallenge(): Operation {
    if (!this.rootState.app.user.userInfo) return;
    this.setState({ hasLoadFailed: false });
    try {
      const loading = requestDuring(signedInCustomer(), TolvikChallengeWebService.getOpenChallenge);
      const response = yield* withLoadingMask(loading);
      if (!response) return;
      this.setState({
        open_challenge: response.open_challenge ?? null,
        challenge_process: response.challenge_process ?? null,
        has_completed_challenge: response.has_completed_challenge,
      });
    } catch (error) {
      this.setState({ hasLoadFailed: true });
      throw error;
    }
  }

  *listCompletedChallenge(): Operation {
    if (!this.rootState.app.user.userInfo) return;
    const response = yield* requestDuring(
      signedInCustomer(),
      TolvikChallengeWebService.listCompletedChallenge,
    );
    if (response) this.setState({ completed_challenges: response.challenges ?? [] });
  }

  @Loading(START_CHALLENGE)
  *startChallenge(): Operation {
    const id = this.state.open_challenge?.challenge_id;
    if (!this.rootState.app.user.userInfo || !id) return;
    try {
      const start = () => TolvikChallengeWebService.startChallenge(id);
      const reload = () => dispatchSilently(challengesActions.getOpenChallenge());
      yield* change(signedInCustomer(), start, reload);
    } catch (error) {
      if (responseErrorCode(error) !== ErrorCode.USER_NOT_QUALIFIED_TO_CURRENT_CHALLENGE) throw error;
      return Navigation.quibMessage({ type: 'FADEOUT', text: NOT_QUALIFIED });
    }
    try {
      yield* this.getOpenChallenge();
      ChallengesEvent.logChallengeStarted();
    } catch (error) {
      this.logger.warn(errorRecord(error));
      // The page then offers to load it again. The challenge as it was would ask to be started once more.
      this.setState({ open_challenge: undefined });
    }
  }

  *clearChallengeData(): Operation {
    this.setState(initialState);
  }
}

export const challengesModule = register(new ChallengesModule('challenges', initialState));
