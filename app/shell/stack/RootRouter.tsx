import { NavigationContainer } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QuibToast, testID, Toast } from '@/component';
import { GlobalCartBar } from '@/module/cart';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import type { Navigator } from '@/service/navigation/rootStack';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { LoadingMask } from '../overlay/LoadingMask';
import { NavigationCoverLayer } from '../overlay/NavigationCoverLayer';
import { InitialRouter } from './InitialRouter';
import { LayerBoundary } from './PageBoundary';
import { TransitionGate } from './TransitionGate';

/** What test automation calls the page on top: a hop-up on one of these two routes has a name of its own. */
function nameOnTop(): string {
  const top = Navigation.routes.at(-1);
  if (top?.name === 'Modal' || top?.name === 'ModalV2') {
    return top.params?.props.pageTestID || top.params?.pageTestID || 'UNKNOWN HOPUP';
  }
  return top?.name ?? '';
}

/**
 * The root stack with everything that lies above it; hands their handles to `Navigation`. It renders once: a page
 * change re-renders neither the stack with its many routes nor the layers.
 */
const Layers = memo(function Layers({ onNameChange }: { onNameChange: (name: string) => void }) {
  const onReady = () => {
    Navigation.hasReady = true;
    DeviceEvents.emit(EventKeysConfig.NAVIGATION_HAS_READY);
    onNameChange(Navigation.currentRoute?.name ?? '');
  };

  return (
    <>
      <TransitionGate>
        <NavigationContainer
          ref={(navigator: Navigator | null) => void (Navigation.rootNavigator = navigator)}
          documentTitle={{ enabled: false }}
          onReady={onReady}
          onStateChange={() => onNameChange(nameOnTop())}
        >
          <InitialRouter />
        </NavigationContainer>
        <LayerBoundary>
          <GlobalCartBar />
        </LayerBoundary>
      </TransitionGate>
      <LoadingMask ref={(mask) => void (Navigation.mask = mask)} />
      <NavigationCoverLayer ref={(layer) => void (Navigation.coverLayer = layer)} />
      <LayerBoundary>
        <Toast ref={(toast) => void (Navigation.toast = toast)} />
      </LayerBoundary>
      <LayerBoundary>
        <QuibToast ref={(toast) => void (Navigation.quibToast = toast)} />
      </LayerBoundary>
    </>
  );
});

export function RootRouter() {
  const [name, setName] = useState('');
  return (
    <View style={styles.root} {...testID(`Root-Router-${name}`)}>
      <Layers onNameChange={setName} />
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
