import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scale } from '@/shared/scale';

/** Holds a page's button at its foot, clear of the phone's home bar. */
export function Footer({ children }: { children: ReactNode }) {
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, scale(20));
  return <View style={{ alignItems: 'center', paddingTop: scale(12), paddingBottom }}>{children}</View>;
}
