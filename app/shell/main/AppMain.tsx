import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { confirmPackage } from '../../platform/CodePush';
import { carryOn } from '../../service/carryOn';
import { RootRouter } from '../stack/RootRouter';
import { mainModule } from './AppModule';
import { NotificationUtil } from './NotificationUtil';

function AppMain() {
  NotificationUtil.init();
  useEffect(() => void carryOn('CODEPUSH_CONFIRM', confirmPackage), []);
  return (
    <SafeAreaProvider>
      <RootRouter />
    </SafeAreaProvider>
  );
}

/** The root view, with the root module's lifecycle. */
export const AppComponent = mainModule.attachLifecycle(AppMain);
