import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Screen } from '@/component';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';

interface MembershipScreenProps {
  pageTestID?: string;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  children?: ReactNode;
}

export function MembershipScreen({ pageTestID, footer, children }: MembershipScreenProps) {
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
