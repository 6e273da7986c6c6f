import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CoverLayerHandle } from '@/service/navigation/overlays';

/** Blocks all touches while a submission runs. */
export function NavigationCoverLayer({ ref }: { ref?: Ref<CoverLayerHandle> }) {
  const [isShown, setShown] = useState(false);
  useImperativeHandle(ref, () => ({ show: () => setShown(true), hide: () => setShown(false) }), []);
  return isShown && <View style={styles.layer} />;
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 999 } });
