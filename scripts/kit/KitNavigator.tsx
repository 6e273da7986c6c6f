import { NavigationContainer } from '@react-navigation/native';
import { Provider } from 'react-redux';
import { QuibToast, Toast } from '@/component';
import { app } from '@/framework/app';
import { Navigation } from '@/service/Navigation';
import { modalRoutes } from '@/service/navigation/ModalOptions';
import type { Navigator } from '@/service/navigation/rootStack';
import { MainStack } from '@/shell/stack/MainStack';
import { ModalContainer } from '@/shell/stack/ModalContainer';
import { modalOptions, pageOptions } from '@/shell/stack/screenOptions';
import { KitPage } from './KitPage';
import { SamplePage } from './SamplePage';

/** The kit stands on the app's own stack, so that its pages and hop-ups open as they do in the app. */
export const KitNavigator = () => (
  <Provider store={app.store}>
    <NavigationContainer ref={(navigator: Navigator | null) => void (Navigation.rootNavigator = navigator)}>
      <MainStack.Navigator screenOptions={pageOptions}>
        <MainStack.Screen name="HomePage" component={KitPage} />
        <MainStack.Screen name="Terms" component={SamplePage} />
        {modalRoutes.map((name) => (
          <MainStack.Screen key={name} name={name} component={ModalContainer} options={modalOptions[name]} />
        ))}
      </MainStack.Navigator>
    </NavigationContainer>
    <Toast ref={(toast) => void (Navigation.toast = toast)} />
    <QuibToast ref={(toast) => void (Navigation.quibToast = toast)} />
  </Provider>
);
