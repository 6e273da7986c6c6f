import { NavigationContext } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { memo, use, useEffect, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';
import { useModuleState } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { MealHopUpSource } from '../../sources';
import type { MenuItemDetail } from '../../type';
import { FACT_FIELDS, getFacts } from './facts';
import { RenderFullDetail } from './RenderFullDetail';
import { RenderHopUp } from './RenderHopUp';

const LONGEST_SLIDE = 1500;
const MORPH = 200;

/** Runs from the compact look to the page look, once the sheet has stopped sliding in. */
function useMorph(showFullDetail: boolean) {
  const navigation = use(NavigationContext) as StackNavigationProp<RouteParams> | undefined;
  const [animationValue] = useState(() => new Animated.Value(0));
  const [isSliding, setSliding] = useState(showFullDetail);
  const [isFinished, setFinished] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setSliding(false), LONGEST_SLIDE);
    const stopListening = navigation?.addListener('transitionEnd', () => setSliding(false));
    return () => {
      clearTimeout(timer);
      stopListening?.();
    };
  }, [navigation]);

  useEffect(() => {
    if (!showFullDetail || isSliding) return undefined;
    const morph = Animated.timing(animationValue, {
      toValue: 1,
      duration: MORPH,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    morph.start(({ finished }) => setFinished(finished));
    return () => morph.stop();
  }, [showFullDetail, isSliding, animationValue]);

  return { animationValue, isFinished };
}

interface IDPHopUpSectionProps {
  showFullDetail: boolean;
  mealData: MenuItemDetail;
  quantity: number;
  mealSectionOnLayout: ViewProps['onLayout'];
}

/** The top of the item sheet. */
export const IDPHopUpSection = memo(function IDPHopUpSection(props: IDPHopUpSectionProps) {
  const state = useModuleState('mealHopUp', [...FACT_FIELDS, 'routeParams']);
  const morph = useMorph(props.showFullDetail);
  const layout = {
    facts: getFacts(props.mealData, props.quantity, state),
    itemSoldOut: state.itemSoldOut,
    showGFTipsBanner: state.showGFTipsBanner,
  };
  return props.showFullDetail ? (
    <RenderFullDetail
      {...layout}
      {...morph}
      isFromBDP={state.routeParams?.source === MealHopUpSource.BUNDLE_ITEM}
      mealSectionOnLayout={props.mealSectionOnLayout}
    />
  ) : (
    <RenderHopUp {...layout} />
  );
});
