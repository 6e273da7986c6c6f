import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render } from '@testing-library/react-native';
import { Toast } from '@/component';
import { Navigation } from '@/service/Navigation';
import { modalRoutes } from '@/service/navigation/ModalOptions';
import type { Navigator } from '@/service/navigation/rootStack';
import type { RouteName, RouteParams } from '@/service/navigation/RouteParams';
import { ModalContainer } from '@/shell/stack/ModalContainer';

const Stack = createStackNavigator<RouteParams>();
const EmptyPage = () => null;

/** Empty pages under real hop-ups and toasts: for what leads from page to page, whatever they show. */
export function renderPages(...names: readonly RouteName[]): void {
  render(
    <>
      <NavigationContainer ref={(navigator: Navigator | null) => void (Navigation.rootNavigator = navigator)}>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          {names.map((name) => (
            <Stack.Screen key={name} name={name} component={EmptyPage} />
          ))}
          {modalRoutes.map((name) => (
            <Stack.Screen key={name} name={name} component={ModalContainer} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <Toast ref={(toast) => void (Navigation.toast = toast)} />
    </>,
  );
  Navigation.hasReady = true;
}
