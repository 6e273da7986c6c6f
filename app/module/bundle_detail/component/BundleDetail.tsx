import { useNavigationState } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Animated, ScrollView, StatusBar, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID } from '@/component';
import {
  addToCartCheckIsSchedule,
  ClearSelectionsPill,
  ExploreFullMenu,
  IDPFullSkeleton,
  IDPSectionSkeleton,
  MealHeader,
  NutritionSectionView,
  PILL_SPACE,
  useHeaderFade,
} from '@/component/ItemPage';
import { AddQuibToastRoutePage } from '@/component/QuibToastInPage/messages';
import { QuibToastInPage } from '@/component/QuibToastInPage/QuibToastInPage';
import { useBackButton } from '@/component/useBackButton';
import { useTopInset } from '@/component/useTopInset';
import { dispatch, useStoreState } from '@/framework';
import { IDPSource } from '@/module/meal';
import { exploreFullMenu, offersFullMenu } from '@/module/restaurantDetail';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { bundleDetailModule } from '../BundleDetailModule';
import { BundleEvent } from '../BundleEvent';
import { bundleDetailActions as actions } from '../index';
import { leaveAnotherMeal } from '../navigation';
import { getUnfinishedChoices } from '../rules/validation';
import { isLoaded } from '../state';
import type { BundleDetailState, LoadedBundleState } from '../type';
import { BundleAllergensView } from './allergens';
import { BundleFooter } from './BundleFooter';
import { BundleHeader, getCaloriesRange } from './BundleHeader';
import { BundleOption } from './BundleOption';
import { BundlePresetView } from './BundlePresetView';
import { type BDPScroll, useBDPScroll } from './useBDPScroll';

const HEADER = 'MEAL_DETAIL_PAGE';

/** A bundle with more choices than this repeats its calories in the collapsed header. */
const SHORT_BUNDLE = 3;

interface PartProps {
  state: LoadedBundleState;
  scrolling: BDPScroll;
}

function BundleForm({ state, scrolling: { host, spacer } }: PartProps) {
  const gotoNutritionAndAllergens = () => {
    dispatch(actions.getBDPNutrition());
    BundleEvent.logViewNutritionAndAllergens(state);
  };
  return (
    <View>
      {state.itemOptions.map((choice, index) => {
        const ChoiceSection = choice.is_preset ? BundlePresetView : BundleOption;
        return <ChoiceSection key={choice.id} {...{ choice, index, state, host }} />;
      })}
      <BundleAllergensView bundleData={state.bundleData} selectedAllergens={state.selectedAllergens} />
      <TouchableOpacity
        {...testID('nutrition_on_bundle_detail_page')}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={guarded(gotoNutritionAndAllergens)}
      >
        <NutritionSectionView />
      </TouchableOpacity>
      <Animated.View style={{ height: spacer }} />
    </View>
  );
}

function BottomArea({ state, scrolling }: PartProps) {
  const { routeParams, bundleData, checkFailureId } = state;
  const { source } = routeParams;
  const unfinished = getUnfinishedChoices(state.itemOptions, state.selectedItemOptions);
  const [first] = unfinished;
  const [stockProblem] = state.inventoryErrorList;
  const isMarkOutdated =
    checkFailureId !== null && !unfinished.some(({ choiceId }) => choiceId === checkFailureId);

  useEffect(() => {
    if (isMarkOutdated) dispatch(actions.setCheckFailureId(null));
  }, [isMarkOutdated]);

  const handleAddToCart = () => {
    if (first?.choiceValueId) {
      scrolling.showDish(first.choiceId, ({ id }) => id === first.choiceValueId);
    } else if (first) {
      dispatch(actions.setCheckFailureId(first.choiceId));
      scrolling.scrollTo(first.choiceId);
    } else if (stockProblem) {
      scrolling.scrollTo(stockProblem.choiceId);
      dispatch(actions.showInventoryErrorMessage());
    } else {
      dispatch(routeParams.shopCartId ? actions.bundleUpdateToCart() : actions.bundleAddToCart());
    }
  };

  return (
    <View onLayout={({ nativeEvent }) => scrolling.setSize('bottomArea', nativeEvent.layout.height)}>
      {state.showClearOptionsBtn && (
        <ClearSelectionsPill onPress={guarded(() => dispatch(actions.clearSelections()))} />
      )}
      {(offersFullMenu(source) || source === IDPSource.InstantSearch) && (
        <ExploreFullMenu onPress={() => exploreFullMenu(routeParams)} />
      )}
      <BundleFooter
        state={state}
        validating={!!stockProblem || unfinished.some(({ isPreset }) => !isPreset)}
        addToCart={
          source === IDPSource.COLLECTIONS
            ? () => addToCartCheckIsSchedule(bundleData, handleAddToCart)
            : handleAddToCart
        }
      />
    </View>
  );
}

function Page({ state, backAction }: { state: BundleDetailState; backAction: () => void }) {
  const { opacity, showWhiteBgIcon, isAutoScroll, onScroll } = useHeaderFade();
  const scrolling = useBDPScroll();
  const { scrollView, setSize } = scrolling;
  const headerHeight = useTopInset() + CommonStyles.headerHeight;
  const [sectionHeight, setSectionHeight] = useState(0);
  const showsCalories = opacity === 1 && state.itemOptions.length > SHORT_BUNDLE;
  return (
    <>
      <MealHeader
        {...{ opacity, showWhiteBgIcon, backAction }}
        showLine
        pageTestID={HEADER}
        barStyle={opacity > 0 ? 'dark-content' : 'light-content'}
        rightText={showsCalories ? getCaloriesRange(state.bundleData) : null}
        titleAction={() => scrollView.current?.scrollTo({ y: 0 })}
      />
      {state.bundleSection ? (
        <ScrollView
          ref={scrollView}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          contentContainerStyle={state.showClearOptionsBtn && styles.abovePill}
          refreshControl={
            <PullToRefresh
              refreshing={false}
              tintColor={CommonStyles.color.forestGreen}
              onRefresh={() => isLoaded(state) && dispatch(actions.refreshData())}
            />
          }
          onScroll={onScroll}
          onContentSizeChange={(_, height) => setSize('content', height)}
        >
          <BundleHeader
            {...{ state, isAutoScroll }}
            setSectionHeight={(height) => {
              setSectionHeight(height);
              setSize('top', height - headerHeight);
            }}
          />
          {isLoaded(state) ? (
            <BundleForm {...{ state, scrolling }} />
          ) : (
            <IDPSectionSkeleton sectionHeaderHeight={sectionHeight} />
          )}
        </ScrollView>
      ) : (
        <IDPFullSkeleton />
      )}
      {isLoaded(state) && <BottomArea {...{ state, scrolling }} />}
    </>
  );
}

function BundleDetailComponent({ navigation, route }: StackScreenProps<RouteParams, 'BundleDetail'>) {
  const state = useStoreState('bundleDetail');
  const { routeParams, isFromOther } = state;
  const top = useTopInset(StatusBar.currentHeight);
  const backAction = isFromOther ? leaveAnotherMeal : Navigation.goBack;
  /** Under the page of "Add another meal" the state is that page's. */
  const isCovered = useNavigationState(({ routes }) => {
    const pages = routes.filter(({ name }) => name === route.name);
    return pages.slice(0, -1).some(({ key }) => key === route.key);
  });

  useBackButton(backAction);
  useEffect(() => navigation.setOptions({ gestureEnabled: !isFromOther }), [navigation, isFromOther]);

  return (
    <View {...testID('BUNDLE_DETAIL_PAGE')} style={styles.page}>
      {isCovered ? (
        <IDPFullSkeleton />
      ) : (
        <>
          <Page key={`${routeParams?.itemId} ${routeParams?.shopCartId}`} {...{ state, backAction }} />
          <QuibToastInPage routeName={AddQuibToastRoutePage.BDP} style={[styles.toast, { top }]} />
        </>
      )}
    </View>
  );
}

/** The page on which a bundle is put together. */
export const BundleDetail = bundleDetailModule.attachLifecycle(BundleDetailComponent, {
  newVisitOn: ['isFromOther'],
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
  toast: { zIndex: 4 },
  abovePill: { paddingBottom: PILL_SPACE },
});
