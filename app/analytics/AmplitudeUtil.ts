import { errorToException, logger } from '@/framework';
import { AmplitudeService } from './AmplitudeService';

export const AmplitudeExperimentKeys = {
  RDP_CAROUSEL: 'rdp-carousel-v2',
  DBW_ETA_WINDOW: 'dbw-eta-window',
  UPSELL: 'cart-upsell-v2',
  ONBOARDING_CTA_V2: 'onboarding_cta_v2',
  ONBOARDING_VIDEO: 'onboarding-video-test',
  ORDER_REVIEW_PAGE: 'order-review-page',
  BROWSE_ETA: 'browse-etas',
} as const;

type ExperimentKey = (typeof AmplitudeExperimentKeys)[keyof typeof AmplitudeExperimentKeys];

const ONBOARDING_LABELS = new Map([
  ['variant-a', 'Browse Restaurants'],
  ['variant-b', 'I’m new here'],
]);

/** On an error the user counts as outside the experiment, so that no page fails because of one. */
async function valueOf(flag: ExperimentKey): Promise<string> {
  try {
    return (await AmplitudeService.getVariant(flag)).value ?? '';
  } catch (error) {
    logger.exception(errorToException(error), {}, 'GET_VARIANT');
    return '';
  }
}

const isTreated = async (flag: ExperimentKey): Promise<boolean> => (await valueOf(flag)) === 'treatment';

/** What the experiments decide for this user. */
export const AmplitudeUtil = {
  isDbwEtaWindow: async (): Promise<boolean> =>
    (await valueOf(AmplitudeExperimentKeys.DBW_ETA_WINDOW)) !== 'control',

  /** The label of the welcome page's start button. */
  getOnboardingCTATest: async (): Promise<string> =>
    ONBOARDING_LABELS.get(await valueOf(AmplitudeExperimentKeys.ONBOARDING_CTA_V2)) ?? 'Order',

  getShowUpsellTreatment: () => isTreated(AmplitudeExperimentKeys.UPSELL),
  getOnboardingVideo: () => isTreated(AmplitudeExperimentKeys.ONBOARDING_VIDEO),
  getOrderReviewPage: () => isTreated(AmplitudeExperimentKeys.ORDER_REVIEW_PAGE),
  getBrowseETATest: () => isTreated(AmplitudeExperimentKeys.BROWSE_ETA),
};
