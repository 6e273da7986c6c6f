/*
 * Chooses between the settings of a subscriber and the page for everybody else from the module's
 * `activeSubscription`, and ties the module's lifecycle to that page.
 */
import { useModuleState } from '@/framework';
import { SubscriptionScreen } from '../../component/SubscriptionScreen';
import { ykLandingPageModule } from '../YKLandingPageModule';
import { YKSubscribedPage } from './YKSubscribedPage';
import { YKUnsubscribeLandingPage } from './YKUnsubscribeLandingPage';

function SubscriptionPage() {
  const { activeSubscription, faqArticles } = useModuleState('ykLandingPage', [
    'activeSubscription',
    'faqArticles',
  ]);
  // Nothing has loaded yet. This must be told apart from a loaded record without a plan; otherwise
  // a subscriber would briefly see the page for non-subscribers.
  if (!activeSubscription) return <SubscriptionScreen />;
  const { active_subscription: plan, subscription_discount: discount } = activeSubscription;
  return plan ? (
    <YKSubscribedPage
      plan={plan}
      discount={discount}
      badgeUrl={activeSubscription.subscription_indicator_url}
    />
  ) : (
    <YKUnsubscribeLandingPage
      featuredLogoUrl={activeSubscription.featured_logo_url}
      subscriptionDiscount={discount}
      faqArticles={faqArticles}
    />
  );
}

/** The settings for a subscriber; for everybody else, the reasons to subscribe. */
export const YKLandingPage = ykLandingPageModule.attachLifecycle(SubscriptionPage);
