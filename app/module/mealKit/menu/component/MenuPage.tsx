import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadError } from '@/component/LoadError/LoadError';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { useLoadingStatus } from '@/framework';
import { Color } from '@/shared/Color';
import { guarded } from '@/shared/PreventDoublePress';
import { YK_RDP_LOADING, YK_SS_RDP_LOADING } from '../type';
import { MenuSkeleton } from './MenuSkeleton';

interface MenuPageProps {
  page: 'oneTime' | 'subscriber';
  /** The first load has ended without anything to show. */
  hasFailed: boolean;
  onRetry: () => void;
  children: ReactNode;
}

/** The frame of both menus. In place of the menu it shows that it is loading, or couldn't be loaded. */
export function MenuPage({ page, hasFailed, onRetry, children }: MenuPageProps) {
  const isLoading = useLoadingStatus(page === 'subscriber' ? YK_SS_RDP_LOADING : YK_RDP_LOADING);
  return (
    <View style={styles.page}>
      <ScreenStatusBar />
      {isLoading ? <MenuSkeleton page={page} /> : hasFailed ? <Failure onRetry={onRetry} /> : children}
    </View>
  );
}

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.failure}>
    <LoadError onRetry={guarded(onRetry)} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Surface.Default },
  failure: { flex: 1, justifyContent: 'center' },
});
