/*
 * Renders a full-screen layer whose visibility is local state, switched from outside through the
 * show and hide methods on the ref.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { onBackButton } from '@/platform/native/hardwareBackButton';
import type { CoverLayerHandle } from '@/service/navigation/overlays';

/** Blocks all touches and Android's back button while a submission runs. */
export function NavigationCoverLayer({ ref }: { ref?: Ref<CoverLayerHandle> }) {
  const [isShown, setShown] = useState(false);
  useImperativeHandle(ref, () => ({ show: () => setShown(true), hide: () => setShown(false) }), []);

  useEffect(() => {
    // The listener exists only while the layer is shown. A repeated show leaves the state at true,
    // so no second listener is added.
    if (!isShown) return;
    const listener = onBackButton(() => true);
    return () => listener.remove();
  }, [isShown]);

  return isShown && <View style={styles.layer} />;
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 999 } });
