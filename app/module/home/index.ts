/*
 * Gathers what the home module offers to the rest of the app: components, event helpers, names,
 * and the actions of home, general and braze.
 */
import { actionsOf, async } from '@/framework';
import type { CartBarForHomePageProps } from './component/cartBar/CartBarForHomePage';

export { ContentCardBanner } from './braze/ContentCardBanner';
export { ContentCardLocation, ContentCardPage } from './braze/type';
export { ModuleViewedEventComponent } from './component/ModuleViewedEventComponent';
export { SectionHeader } from './component/Section';
export { HomeEvent, homeViewAttributes } from './HomeEvent';
export { CartBarForHomePageSource, HomeModuleName } from './type';

/**
 * The import sits inside the function, so evaluating this index doesn't load the cart bar. The
 * import of its props above is a type and leaves nothing at run time.
 */
export const CartBarForHomePage = async<CartBarForHomePageProps>(
  () => sync(import('./component/cartBar/CartBarForHomePage')).CartBarForHomePage,
);

export const homeActions = actionsOf('home');
export const generalActions = actionsOf('general');
export const brazeActions = actionsOf('braze');
