/*
 * Draws a title bar that stays over the content below it while its white background fades in or
 * out. The caller owns the opacity and the title, and its icon settings go straight through to the
 * left icon. Pressing that icon runs goBack from the cart module's hook.
 */
import { StyleSheet, View } from 'react-native';
import { ScreenLeftIcon, Text } from '@/component';
import type { ScreenLeftIconProps } from '@/component/Screen/ScreenLeftIcon';
import { useTopInset } from '@/component/useTopInset';
import { useCheckCartHooks } from '@/module/cart';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface VariableHeaderProps extends Pick<ScreenLeftIconProps, 'iconColorType' | 'iconStyle' | 'iconType'> {
  /** Of the white background. */
  opacity: number;
  title?: string;
}

/** Lies over the top of the About page. */
export function VariableHeader({ opacity, title, ...icon }: VariableHeaderProps) {
  const { goBack } = useCheckCartHooks();
  // The opacity goes into the background's alpha alone, so at 0 the icon and the title still show
  // on a clear bar. The inset is added as padding, which lets the white reach the top edge of the
  // screen.
  const look = { paddingTop: useTopInset(), backgroundColor: `rgba(255, 255, 255, ${opacity})` };
  return (
    <View style={[styles.header, look]}>
      <View style={styles.row}>
        <ScreenLeftIcon {...icon} onPress={goBack} />
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <View style={styles.balance} />
      </View>
    </View>
  );
}

/**
 * The empty balance view takes up room to the right of the title, opposite the icon, to keep the
 * centred text near the middle.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0, zIndex: 1 },
  row: {
    height: CommonStyles.headerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: CommonStyles.headerPaddingBottom,
    paddingHorizontal: scale(20),
  },
  title: { ...FontStyle.EyebrowMediumAlt, flex: 1, textAlign: 'center' },
  balance: { width: scale(36), height: scale(36) },
});
