/*
 * Renders the component carried by the route params inside a boundary that closes the hop-up
 * should it throw, and fills the space it leaves with a pressable backdrop. The component and the
 * backdrop share one dismissal handler, so both obey `ignoreGoBack` and both tell the opener. A
 * full-screen hop-up is returned as it is, without a backdrop.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { Pressable, StyleSheet, View } from 'react-native';
import { Navigation } from '@/service/Navigation';
import type { ModalRoute } from '@/service/navigation/ModalOptions';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { CommonStyles } from '@/shared/CommonStyles';
import { ignoreSecondTap, PreventDoublePress } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { HopUpBoundary } from './PageBoundary';

/** Places a hop-up at the bottom, at the top or in the middle, and closes it. */
export function ModalContainer({ route, navigation }: StackScreenProps<RouteParams, ModalRoute>) {
  const { ComponentType, props, centered, ...options } = route.params;

  const onDismiss = () => {
    if (!options.ignoreGoBack) {
      Navigation.goBack();
    }
    // Comes after going back: a page that the opener opens here would otherwise be the one that
    // `goBack` takes away.
    options.onDismiss?.();
  };
  const onBackdropPress = () => {
    if (!options.disabledModalGoBack) {
      PreventDoublePress.onPress(onDismiss);
    }
  };
  /** Its opener goes on as after a dismissal. */
  const onFail = () => {
    // Goes back even with `ignoreGoBack`, since a hop-up that shows nothing offers no button to
    // its opener.
    navigation.goBack();
    options.onDismiss?.();
    Navigation.message(PromptConfig.UNKNOWN_ERROR, undefined, undefined, 'error_message');
  };
  // Spread after `props`, so these handlers win over props of the same name.
  const supplied = { route, navigation, onDismiss, onClose: () => options.onClose?.() };

  const hopUp = (
    <HopUpBoundary onFail={onFail}>
      <ComponentType {...props} {...supplied} centered={centered} />
    </HopUpBoundary>
  );
  if (options.fullScreen) {
    return hopUp;
  }
  const backdrop = (
    <Pressable
      accessible={false}
      style={styles.fill}
      onPress={onBackdropPress}
      // A hop-up that grows or shrinks moves other buttons under the finger.
      onLayout={ignoreSecondTap}
    />
  );
  // The backdrop is the first child, which `column-reverse` puts at the bottom, leaving the hop-up
  // at the top. A centered one has a backdrop on both sides, and their equal `flex` keeps it in
  // the middle.
  return (
    <View style={props.isFromTop ? styles.fromTop : styles.fill}>
      {backdrop}
      {centered ? <View style={styles.centered}>{hopUp}</View> : hopUp}
      {centered && backdrop}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  fromTop: { flex: 1, flexDirection: 'column-reverse' },
  centered: { borderRadius: 4, paddingHorizontal: CommonStyles.padding },
});
