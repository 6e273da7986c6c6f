/*
 * Holds the stack options for pages and for each kind of hop-up route. The hop-up kinds start from
 * one shared base, then take a transition preset or none, then their own interpolator. The order
 * of the spreads matters, since a later entry replaces an earlier one.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import type { ModalRoute } from '@/service/navigation/ModalOptions';
import {
  forScaleFromCenterAndroid,
  forVerticalIOS,
  forVerticalIOSFromTop,
  forVerticalIOSTransparent,
} from './cardInterpolations';

/** Without a named animation the browser shows no transitions. */
export const pageOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  animation: 'default',
  gestureEnabled: true,
  headerShown: false,
  // In the browser a page would otherwise grow with its content, and nothing inside it could scroll.
  cardStyle: { flex: 1 },
};

/**
 * The transparent presentation keeps the page below visible behind the hop-up.
 */
const hopUp: StackNavigationOptions = {
  presentation: 'transparentModal',
  cardOverlayEnabled: true,
  gestureEnabled: false,
};

/**
 * The interpolator must follow the preset, which brings one of its own. `satisfies` makes the
 * compiler demand an entry for every `ModalRoute`.
 */
export const modalOptions = {
  Modal: {
    ...hopUp,
    ...TransitionPresets.ModalSlideFromBottomIOS,
    cardStyleInterpolator: forVerticalIOS,
  },
  ModalV2: {
    ...hopUp,
    ...TransitionPresets.ScaleFromCenterAndroid,
    cardStyleInterpolator: forScaleFromCenterAndroid,
  },
  ModalV3: { ...hopUp, cardOverlayEnabled: false, animation: 'none' },
  TransparentModal: {
    ...hopUp,
    ...TransitionPresets.ModalSlideFromBottomIOS,
    cardStyleInterpolator: forVerticalIOSTransparent,
  },
  ModalFromTop: {
    ...hopUp,
    cardStyleInterpolator: forVerticalIOSFromTop,
    gestureEnabled: true,
  },
} satisfies Record<ModalRoute, StackNavigationOptions>;
