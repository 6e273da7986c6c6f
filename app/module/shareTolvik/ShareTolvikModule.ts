/*
 * Keeps the state of the referral page and runs its loads: the earnings with the customer's code,
 * the offer, the share link and the share sheet. Entering the page shows cached earnings and asks
 * for fresh ones together with the offer, which lands in the `user` state. The page then calls
 * `createBranchSharingURL`, and the button calls `share`. As a load can outlast the page or the
 * login, results are stored only after a check that the visit is not over.
 */
import { actionsOf, call, delay, Module, type Operation, put, register } from '@/framework';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { MobileReferralWebService } from '@/service/api/MobileReferralWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { responseErrorCode, responseErrorMessage } from '@/service/responseErrorCode';
import { signedInCustomer } from '@/service/unchanged';
import { ReferralEvent } from './ReferralEvent';
import { createLink, shareLink } from './sharing';
import { type ReferralEarningRecord, ReferralPageSource, type ShareTolvikRouteParams } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    shareTolvik: ShareTolvikModule;
  }
}

interface ShareTolvikState {
  shareUrl: string;
  referralEarning: ReferralEarningRecord;
  /** This visit's earnings have come; until then the cached ones are shown. */
  hasFreshEarning: boolean;
  /** The load of the offer has ended without one. */
  isOfferMissing: boolean;
  /** There is no link and none is under way, so the share button tries again. */
  hasLinkFailed: boolean;
}

/**
 * Both entering and leaving the page go back to this, so nothing but the stored earnings passes
 * from one visit to the next.
 */
const initialState: ShareTolvikState = {
  shareUrl: '',
  referralEarning: {
    formatted_total_referral_earning: '$0.00',
    show_referral_history: false,
    referral_code: '',
    promotion_campaign_name: '',
  },
  hasFreshEarning: false,
  isOfferMissing: false,
  hasLinkFailed: false,
};

/** A new customer's code may take the backend a moment. */
const CODE_RETRIES = 3;
/**
 * In milliseconds.
 */
const CODE_RETRY_PAUSE = 1000;

class ShareTolvikModule extends Module<'shareTolvik', ShareTolvikState> {
  override *onEnter({ source }: ShareTolvikRouteParams = {}): Operation {
    // Cached earnings fill the page at once, but `hasFreshEarning` stays false, so no link is made
    // from them on entry.
    const referralEarning = userStorage.getObject(StorageKey.REFERRAL_EARNINGS, initialState.referralEarning);
    this.setState({ ...initialState, referralEarning });
    yield* this.getReferralEarning(source);
  }

  override *onDestroy(): Operation {
    this.setState(initialState);
  }

  @WithLoadingMask()
  *getReferralEarning(pageSource?: ReferralPageSource): Operation {
    // Visit and customer are taken before the first wait; read afterwards, they could already be
    // those of somebody else.
    const visit = this.visits.current;
    const customer = signedInCustomer();
    const isOver = () => visit.isOver || customer.isOver;
    try {
      const referralEarning = yield* this.loadEarning(isOver);
      // Stops before the cache is written, as the earnings would otherwise be kept for the next
      // customer.
      if (isOver()) return;
      userStorage.setObject(StorageKey.REFERRAL_EARNINGS, referralEarning);
      // A visit by link is left out of the page views, though its earnings are stored and shown
      // like any others.
      if (pageSource !== ReferralPageSource.DEEP_LINK) {
        ReferralEvent.logReferralPageViewed({ ...referralEarning, pageSource });
      }
      this.setState({ referralEarning, hasFreshEarning: true, hasLinkFailed: false });
    } catch (error) {
      // Without earnings no link will follow, so the button has to stop spinning and offer another
      // try.
      if (!isOver()) this.setState({ hasLinkFailed: true });
      throw error;
    }
  }

  /** The page asks for this as soon as it has both the offer and fresh earnings, in whichever order they come. */
  *createBranchSharingURL(): Operation {
    const { referralDetail, userInfo } = this.rootState.app.user;
    // Returns without a change of state, so a call that comes too early does not count as a failed
    // link.
    if (!referralDetail || !userInfo) return;
    const visit = this.visits.current;
    const customer = signedInCustomer();
    // Puts the button back into its pending state for a second try.
    this.setState({ hasLinkFailed: false });
    try {
      const shareUrl = yield* call(createLink, referralDetail, this.state.referralEarning, userInfo.user_id);
      if (!visit.isOver && !customer.isOver) this.setState({ shareUrl });
    } catch (error) {
      // The failure ends here and is not thrown on. A caller such as `share` has to look at
      // `shareUrl` to learn how it went.
      this.logger.error({
        action: 'CREATE_BRANCH_URL_FAILED',
        elapsedTime: 0,
        errorCode: responseErrorCode(error) ?? 'create branch url failed',
        errorMessage: responseErrorMessage(error),
        info: { errorObject: JSON.stringify(error) },
      });
      if (!visit.isOver) this.setState({ hasLinkFailed: true });
    }
  }

  /** First makes up for whatever has failed: the earnings with the code, or the link. */
  *share(pageSource?: ReferralPageSource): Operation {
    // Taken before the waits, so that the share sheet does not open over another page when the
    // customer has left meanwhile.
    const visit = this.visits.current;
    if (!this.state.referralEarning.referral_code) {
      // This press only loads the earnings. Once they are in, the page asks for the link itself,
      // and the next press can share it.
      yield* this.getReferralEarning(pageSource);
      return;
    }
    if (!this.state.shareUrl) yield* this.createBranchSharingURL();
    // Read only now, since the link may just have been made. If that failed, `shareUrl` is still
    // empty and no sheet opens.
    const { shareUrl, referralEarning } = this.state;
    const offer = this.rootState.app.user.referralDetail;
    if (!visit.isOver && shareUrl && offer)
      yield* call(shareLink, shareUrl, offer, referralEarning.referral_code);
  }

  private *loadEarning(isOver: () => boolean): Operation<ReferralEarningRecord> {
    // Runs when the load of the offer has ended, well or badly, and tells the two apart by whether
    // the offer is there.
    const finallyCallback = () => {
      if (!isOver()) this.setState({ isOfferMissing: !this.rootState.app.user.referralDetail });
    };
    // With 3 retries there are at most four requests, with `retries` at 3, 2, 1 and 0, and three
    // pauses of a second between them. Any error other than the missing code ends the loop at
    // once.
    for (let retries = CODE_RETRIES; ; retries -= 1) {
      // Only dispatched, so the offer loads beside the earnings and either can come first. It is
      // asked for again on each round.
      yield put(actionsOf('user').getUserReferralVariant({ finallyCallback }));
      try {
        return yield* call(() => MobileReferralWebService.getReferralEarning());
      } catch (error) {
        const isCodeMissing = responseErrorCode(error) === ErrorCode.REFERRAL_PROMOTION_CODE_NOT_FOUND;
        // The last test also stops the retries once the customer has left or signed out.
        if (!isCodeMissing || retries === 0 || isOver()) throw error;
        yield delay(CODE_RETRY_PAUSE);
      }
    }
  }
}

export const shareTolvikModule = register(new ShareTolvikModule('shareTolvik', initialState));
