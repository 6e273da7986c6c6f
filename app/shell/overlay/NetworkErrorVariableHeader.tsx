/*
 * Lays a bar with a back button over the top of a page, positioned absolutely so that it takes no
 * room in the layout. The bar's white background follows the opacity prop, and its padding keeps
 * the button below the status bar or notch.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenLeftIcon } from '@/component';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { useCheckCartHooks } from '@/module/cart';
import { CommonStyles } from '@/shared/CommonStyles';

type HeaderProps = {
  /** The white bar's opacity, from 0 to 1. */
  opacity: number;
  backAction: () => void;
  pageTestID: string;
};

/** A back button floating over the top of the page. */
export function NetworkErrorVariableHeader({ opacity, backAction, pageTestID }: HeaderProps) {
  const { top } = useSafeAreaInsets();
  // The button calls the function that the cart hook returns, and backAction is only handed to
  // that hook.
  const { goBack } = useCheckCartHooks(backAction);

  // The circle behind the icon fades against the bar: at bar opacity 0 it is fully visible, at 0.3
  // it has 0.7, at 0.5 it is faintest with 0.5, and at 0.8 it has 0.8. At 1 the circle style is
  // dropped, as the bar itself is solid white.
  return (
    <View style={[styles.bar, { paddingTop: top, backgroundColor: `rgba(255, 255, 255, ${opacity})` }]}>
      <ScreenStatusBar />
      <View style={styles.row}>
        <ScreenLeftIcon
          alwaysShow
          pageTestID={pageTestID}
          style={opacity !== 1 && [styles.circle, { opacity: opacity > 0.5 ? opacity : 1 - opacity }]}
          onPress={goBack}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  row: {
    height: CommonStyles.headerHeight,
    paddingHorizontal: CommonStyles.padding,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  circle: { borderRadius: 18, backgroundColor: 'white', ...CommonStyles.shadowBlack10 },
});
