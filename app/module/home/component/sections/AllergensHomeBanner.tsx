/*
 * Shows a banner that leads to the allergens page and can be closed. A press on it navigates and
 * reports a click, while the marker inside reports that it was seen. Closing runs an animation
 * first and tells the `home` module afterwards; HomeSections mounts the banner according to that
 * module's flag.
 */
import { useState } from 'react';
import { Animated, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { actionsOf, dispatch } from '@/framework';
import { DietaryRestrictionsSource } from '@/module/account';
import { commonSvg } from '@/resources/icons/commonSvg';
import { homeSvg } from '@/resources/icons/homeSvg';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { ignoreSecondTap } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { sendClick } from '../../sectionEvents';
import { HomeModuleName } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { sectionStyles } from '../Section';

/**
 * Serves as the frame's starting height and as the fixed height of the content. While the frame
 * shrinks, the content is therefore clipped, not squeezed.
 */
const HEIGHT = scale(146);

function openAllergens(): void {
  Navigation.switch('Allergens', { source: DietaryRestrictionsSource.HOME_PAGE });
  sendClick(HomeModuleName.Allergens);
}

/**
 * Called by the marker just before it dispatches its own event. The marker starts over after each
 * load of the page, so this can run more than once per mount.
 */
const countView = () => dispatch(actionsOf('home').viewedAllergensHomeBanner());

export function AllergensHomeBanner() {
  // The initializer function makes the value once; every later render gets the same one, so a
  // running animation isn't lost.
  const [opacity] = useState(() => new Animated.Value(1));
  // One value drives both effects: at an opacity of 0.5 the frame is at half height, 73 before
  // scaling.
  const height = opacity.interpolate({ inputRange: [0, 1], outputRange: [0, HEIGHT] });
  const close = () => {
    ignoreSecondTap();
    // Height can't be animated by the native driver, so it is off. The dispatch waits for the end
    // of the 200 ms, as taking the banner away earlier would cut the movement short.
    Animated.timing(opacity, { toValue: 0, duration: 200, useNativeDriver: false }).start(() =>
      dispatch(actionsOf('home').manuallyClosedAllergensHomeBanner()),
    );
  };

  // The close button is a sibling of the pressable area, not a child: it lies on top, and pressing
  // it doesn't open the allergens page.
  return (
    <Animated.View style={[styles.frame, { height, opacity }]}>
      <Pressable role="button" style={styles.banner} onPress={openAllergens}>
        <Text style={FontStyle.HeadingXXSmall}>Have a food allergy?</Text>
        <View style={sectionStyles.line}>
          <View style={styles.texts}>
            <Text style={sectionStyles.fact}>
              Add them to your profile and we’ll highlight them on each dish
            </Text>
            <Text style={FontStyle.InteractiveXSmallInline}>Add to profile</Text>
          </View>
          <CommonIcon xml={homeSvg.allergensHomeBanner} width={80} height={60} />
        </View>
        <ModuleViewedEventComponent moduleName={HomeModuleName.Allergens} callback={countView} />
      </Pressable>
      <TouchableOpacity
        accessibilityLabel="Close"
        {...testID('close_allergens_banner_on_home_page')}
        accessibilityRole="button"
        hitSlop={CommonStyles.hitSlop12}
        style={styles.close}
        onPress={close}
      >
        <CommonIcon xml={commonSvg.XSmall16} width={16} height={16} />
      </TouchableOpacity>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: Color.Surface.Alert },
  banner: { height: HEIGHT, paddingTop: scale(22), paddingHorizontal: CommonStyles.padding, gap: scale(8) },
  texts: { flex: 1, gap: scale(10) },
  close: { position: 'absolute', top: scale(26), right: CommonStyles.padding },
});
