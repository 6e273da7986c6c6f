/*
 * Provides the common frame of the membership pages, with its header and an optional footer, and a
 * placeholder built on it for pages that are still loading. The placeholder reads the module's
 * failedLoads to decide between an empty page and an error with a retry.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Screen } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import type { PageLoad } from '../type';

interface MembershipScreenProps {
  pageTestID?: string;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  children?: ReactNode;
}

interface LoadingScreenProps {
  /**
   * Names the entry of failedLoads to watch, so a failure of another page's load does not show
   * here.
   */
  load: PageLoad;
  onRetry: () => void;
}

/** Stands in for a page until its first load has succeeded. */
export function LoadingScreen({ load, onRetry }: LoadingScreenProps) {
  const { failedLoads } = useModuleState('membership', ['failedLoads']);
  return <MembershipScreen>{failedLoads[load] && <LoadError onRetry={onRetry} />}</MembershipScreen>;
}

export function MembershipScreen({ pageTestID, footer, children }: MembershipScreenProps) {
  // The inset is 0 on devices without a bottom safe area, where the footer takes scale(20)
  // instead. An inset of 34 is used as it is, not added to that padding.
  const { bottom } = useSafeAreaInsets();
  return (
    <Screen
      pageTestID={pageTestID}
      headerType="YELLOW"
      titleConfig={{ title: 'TOLVIK+ MEMBERSHIP' }}
      leftIconConfig={{ iconColorType: 'black' }}
    >
      {children}
      {!!footer && <View style={[styles.footer, { paddingBottom: bottom || scale(20) }]}>{footer}</View>}
    </Screen>
  );
}

const styles = StyleSheet.create({
  footer: {
    alignItems: 'center',
    paddingTop: scale(16),
    borderTopWidth: 1,
    borderTopColor: Color.Border.Default,
  },
});
