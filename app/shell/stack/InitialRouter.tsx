import type { ReactNode } from 'react';
import { modalRoutes } from '@/service/navigation/ModalOptions';
import { UserService } from '@/service/UserService';
import {
  accountRouters,
  addressRouters,
  giftCardRouters,
  loginRouters,
  marketPlaceRouters,
  membershipRoutes,
  onboardingRouters,
  orderRouters,
  paymentRouters,
  purchaseRouters,
  SupportRouters,
  tolvikRestaurantRouters,
  waitListRouters,
  YKRouters,
} from '../routes';
import { declareRoutes } from '../routes/declareRoutes';
import { MainStack } from './MainStack';
import { ModalContainer } from './ModalContainer';
import { PageBoundary } from './PageBoundary';
import { modalOptions, pageOptions } from './screenOptions';
import { useTransition } from './TransitionGate';

/**
 * A page stays mounted while the next one slides over it. After an expired session it has to leave at once:
 * its rejected request is sent again, and the response would open a page above the login.
 */
const pageOptionsOf = ({ route: { params } }: { route: { params?: object } }): typeof pageOptions =>
  params && 'isSessionExpired' in params ? { ...pageOptions, animation: 'none' } : pageOptions;

function Page({ children }: { children: ReactNode }) {
  useTransition();
  return <PageBoundary>{children}</PageBoundary>;
}

/** The root stack with all its routes, opened on the page that start-up chose. */
export function InitialRouter() {
  return (
    <MainStack.Navigator
      initialRouteName={UserService.router}
      screenOptions={pageOptionsOf}
      screenLayout={({ children }) => <Page>{children}</Page>}
    >
      {declareRoutes({ HomePage: { screen: () => sync(import('../tabs/NavigationTabs')).NavigationTabs } })}
      {onboardingRouters()}
      {tolvikRestaurantRouters()}
      {loginRouters()}
      {accountRouters()}
      {addressRouters()}
      {paymentRouters()}
      {purchaseRouters()}
      {orderRouters()}
      {waitListRouters()}
      {giftCardRouters()}
      {membershipRoutes()}
      {SupportRouters()}
      {marketPlaceRouters()}
      {YKRouters()}
      {modalRoutes.map((name) => (
        <MainStack.Screen key={name} name={name} component={ModalContainer} options={modalOptions[name]} />
      ))}
      {declareRoutes({
        Terms: { file: () => sync(import('@/module/account/legal/component/legalScreens')) },
        PrivacyPolicy: { file: () => sync(import('@/module/account/legal/component/legalScreens')) },
        FoodSafetyGuidelines: { file: () => sync(import('@/module/account/legal/component/legalScreens')) },
        NetworkErrorScreen: { file: () => sync(import('../overlay/NetworkErrorScreen')) },
      })}
    </MainStack.Navigator>
  );
}
