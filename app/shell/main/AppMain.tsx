import { Fragment, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBackByBackButton } from '@/platform/native/hardwareBackButton';
import { isAndroid } from '@/platform/os';
import { confirmPackage } from '@/platform/vendor/CodePush';
import { initialWindowMetrics } from '@/platform/windowMetrics';
import { carryOn } from '@/service/carryOn';
import { Navigation } from '@/service/Navigation';
import { NotificationUtil } from '@/service/NotificationUtil';
import { CommonStyles } from '@/shared/CommonStyles';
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
      <Frame>
        <RootRouter />
      </Frame>
    </SafeAreaProvider>
  );
}

/**
 * On Android the app ends above the navigation bar, and the pages in it see no lower inset. The bar's strip is a
 * border, because that also cuts off the sheets that slide in and out.
 */
function AboveNavigationBar({ children }: { children: ReactNode }) {
  const frame = useSafeAreaFrame();
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.window, { borderBottomWidth: insets.bottom }]}>
      <SafeAreaProvider initialMetrics={{ frame, insets: { ...insets, bottom: 0 } }}>
        {children}
      </SafeAreaProvider>
    </View>
  );
}

const Frame = isAndroid ? AboveNavigationBar : Fragment;

function leaveTopPage(): void {
  const { navigation } = Navigation;
  if (navigation?.canGoBack()) {
    navigation.goBack();
  }
}

/** The root view, with the root module's lifecycle. */
export const AppComponent = mainModule.attachLifecycle(AppMain);

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden', borderColor: CommonStyles.color.brightWhite },
});
