import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { goBackByBackButton } from '@/platform/native/hardwareBackButton';
import { confirmPackage } from '@/platform/vendor/CodePush';
import { initialWindowMetrics } from '@/platform/windowMetrics';
import { carryOn } from '@/service/carryOn';
import { Navigation } from '@/service/Navigation';
import { NotificationUtil } from '@/service/NotificationUtil';
import { RootRouter } from '../stack/RootRouter';
import { mainModule } from './AppModule';

function AppMain() {
  NotificationUtil.init();
  useEffect(() => {
    void carryOn('CODEPUSH_CONFIRM', confirmPackage);
    goBackByBackButton(leaveTopPage);
  }, []);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <RootRouter />
    </SafeAreaProvider>
  );
}

function leaveTopPage(): void {
  const { navigation } = Navigation;
  if (navigation?.canGoBack()) {
    navigation.goBack();
  }
}

/** The root view, with the root module's lifecycle. */
export const AppComponent = mainModule.attachLifecycle(AppMain);
