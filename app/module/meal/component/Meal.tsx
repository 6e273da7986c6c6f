/*
 * Renders the item page for the dish held in the `meal` store, or a skeleton under a bare header
 * while no dish is loaded. The store's state travels down as a prop, and `useItemScreen` adds
 * scrolling, checks and ready-made props for the ingredient, option and detail blocks. The
 * resulting `screen` object is shared by the scrolled sections and the bottom area, so both act on
 * the same scroll view and validation. Changes go back as dispatched `IDPActions`. The type of the
 * menu item decides which sections appear, and the source in the route decides what stands at the
 * bottom.
 */
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { testID } from '@/component';
import {
  addToCartCheckIsSchedule,
  ClearSelectionsPill,
  ExploreFullMenu,
  IDPFullSkeleton,
  MealHeader,
  PILL_SPACE,
} from '@/component/ItemPage';
import { AddQuibToastRoutePage } from '@/component/QuibToastInPage/messages';
import { QuibToastInPage } from '@/component/QuibToastInPage/QuibToastInPage';
import { useTopInset } from '@/component/useTopInset';
import { dispatch, useAction, useStoreState } from '@/framework';
import { exploreFullMenu, offersFullMenu } from '@/module/restaurantDetail';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { MenuItemType } from '@/shared/vocabulary';
import { IDPActions } from '../index';
import { getEventContext } from '../page/cart';
import { mealModule } from '../page/MealModule';
import { IDPSource } from '../sources';
import type { MealState, MenuItemDetail } from '../type';
import { OtherDetails } from './details/OtherDetails';
import { MealInfoSection } from './info/MealInfoSection';
import { IngredientIncluded } from './ingredients/IngredientIncluded';
import { StickyIngredients } from './ingredients/IngredientScrollBar';
import { MealFooter } from './MealFooter';
import { MKBDP } from './mealKit/MKBDP';
import { MKDP } from './mealKit/MKDP';
import { IDPSelection } from './options/IDPSelection';
import { SHORT_HEADER } from './useIDPScroll';
import { useItemScreen, type ItemScreen } from './useItemScreen';

const PAGE = 'MEAL_DETAIL_PAGE';

/**
 * `mealData` repeats `state.mealData` without its empty case: `MealComponent` has checked it, so
 * the parts below need no check of their own.
 */
interface PartProps {
  state: MealState;
  mealData: MenuItemDetail;
  screen: ItemScreen;
}

/**
 * `needCustomizeBYOItem` divides the page into two phases. While it is true, a dish without preset
 * customizations shows only its info and the options here, with the ingredient strip pinned above
 * the scroll view by `LoadedPage`. Once it turns false, the other details appear, and for an
 * `isBYOItem` dish the included ingredients too. Preset customizations show the ingredients in
 * both phases.
 */
function DishSections({ state, mealData, screen }: PartProps) {
  const { routeParams, dishPairing, needCustomizeBYOItem } = state;
  const { rdpCategoryEventInfo, rdpItemEventInfo } = routeParams ?? {};
  // This callback is a dependency of the scroll timer's effect in `OtherDetails`. A function
  // created anew in each render would restart that timer each time the block is rendered.
  const closeScrollToInstruction = useAction(IDPActions.closeScrollToInstruction);
  return (
    <>
      <MealInfoSection
        mealData={mealData}
        quantity={state.quantity}
        isAutoScroll={screen.scrolling.isAutoScroll}
        mealSectionOnLayout={screen.scrolling.mealSectionOnLayout}
      />
      {(mealData.has_preset_customizations || (state.isBYOItem && !needCustomizeBYOItem)) && (
        <IngredientIncluded
          {...screen.includedProps}
          mealData={mealData}
          eventData={{ dishPairing, routeParams, rdpCategoryEventInfo, rdpItemEventInfo }}
        />
      )}
      <IDPSelection {...screen.selectionProps} mealData={mealData} />
      {!needCustomizeBYOItem && (
        <OtherDetails
          {...screen.detailsProps}
          {...{ mealData, routeParams, dishPairing, closeScrollToInstruction }}
          showFullDetail
          showInstruction={state.showInstruction}
        />
      )}
    </>
  );
}

/**
 * The two kit types receive the dish data and the auto-scroll flag, but neither the state nor the
 * selection props. A type that matches neither case, or a missing one, is shown as an ordinary
 * dish.
 */
function Sections(props: PartProps) {
  const { mealData } = props;
  const { isAutoScroll } = props.screen.scrolling;
  switch (mealData.menu_item_type) {
    case MenuItemType.MEAL_KIT:
      return (
        <MKDP
          data={mealData.meal_kit_structure}
          basePrice={mealData.formatted_base_price}
          {...{ mealData, isAutoScroll }}
        />
      );
    case MenuItemType.MEAL_KIT_BOX:
      return <MKBDP data={mealData} isAutoScroll={isAutoScroll} />;
    default:
      return <DishSections {...props} />;
  }
}

/**
 * The source changes the way to the cart. For `COLLECTIONS`, `addToCartCheckIsSchedule` gets the
 * usual handler as its callback, so it stands in front of `checkAndAdd`. For `BDP` there is no add
 * button at all, only a spacer. Missing route params leave the source undefined, which gives the
 * plain footer without the full menu link.
 */
function BottomArea({ state, mealData, screen }: PartProps) {
  const { routeParams, showClearOptionsBtn } = state;
  const { source, shopCartItemId } = routeParams ?? {};
  // The dispatch is handed over as a callback, so `checkAndAdd` decides whether it runs. A route
  // with a `shopCartItemId` stands for a line already in the cart and updates it; an undefined or
  // empty id adds a new one.
  const handleAddToCart = () =>
    screen.checkAndAdd(() => dispatch(shopCartItemId ? IDPActions.updateCartItem() : IDPActions.addToCart()));
  const handleCompleted = () => screen.finishBuilding(getEventContext(state));

  return (
    <View>
      {showClearOptionsBtn && (
        <ClearSelectionsPill
          isPreset={mealData.has_preset_customizations}
          onPress={guarded(() => dispatch(IDPActions.clearSelections()))}
        />
      )}
      {routeParams && offersFullMenu(source) && (
        <ExploreFullMenu onPress={() => exploreFullMenu(routeParams)} />
      )}
      {source === IDPSource.BDP ? (
        <View style={styles.noFooter} />
      ) : (
        <MealFooter
          data={mealData}
          shopCartItemId={shopCartItemId}
          handleCompleted={handleCompleted}
          addToCart={
            source === IDPSource.COLLECTIONS
              ? () => addToCartCheckIsSchedule(mealData, handleAddToCart)
              : handleAddToCart
          }
        />
      )}
    </View>
  );
}

/** Mounts afresh for each dish, so that no scroll position or validation mark passes to the next. */
function LoadedPage({ state, mealData }: Omit<PartProps, 'screen'>) {
  const screen = useItemScreen(state, IDPActions, 'AUTO_SCROLL_CUSTOMIZATION_IDP');
  // What the header and the scroll view need by name is taken out here, and the rest stays in
  // `scrolling`. The status bar has light content at an opacity of exactly 0 and dark content from
  // the first value above it.
  const { opacity, showWhiteBgIcon, showSelectSection, scrollViewRef, ...scrolling } = screen.scrolling;
  return (
    <>
      <MealHeader
        {...{ opacity, showWhiteBgIcon }}
        pageTestID={PAGE}
        barStyle={opacity > 0 ? 'dark-content' : 'light-content'}
        showLine={!showSelectSection}
        rightText={scrolling.rightTip}
        getPriceAndCalories={scrolling.getPriceAndCalories}
        titleAction={scrolling.scrollToTop}
        style={showSelectSection && styles.shortHeader}
      />
      {state.needCustomizeBYOItem && <StickyIngredients {...screen.stripProps} />}
      <ScrollView
        ref={scrollViewRef}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={state.showClearOptionsBtn && styles.abovePill}
        refreshControl={
          <PullToRefresh
            refreshing={false}
            tintColor={CommonStyles.color.forestGreen}
            onRefresh={() => dispatch(IDPActions.refreshMealData())}
          />
        }
        onScroll={scrolling.onScroll}
      >
        <Sections {...{ state, mealData, screen }} />
      </ScrollView>
      <BottomArea {...{ state, mealData, screen }} />
    </>
  );
}

/**
 * The key is what gives each dish its own `LoadedPage`: going from id 5 to id 7 unmounts the old
 * page with its hooks. New data under the same id keeps the page mounted, and its scroll position
 * with it, as long as `mealData` stays set.
 */
function MealComponent() {
  const state = useStoreState('meal');
  // React Native reports `currentHeight` on Android only, so on iOS the hook gets no height from
  // here. The result places the toast, which comes last and has a `zIndex` so that it lies over
  // the header.
  const top = useTopInset(StatusBar.currentHeight);
  return (
    <View {...testID(PAGE)} style={styles.page}>
      {state.mealData ? (
        <LoadedPage key={state.menuItemId} state={state} mealData={state.mealData} />
      ) : (
        <>
          <MealHeader showWhiteBgIcon pageTestID={PAGE} />
          <IDPFullSkeleton />
        </>
      )}
      <QuibToastInPage routeName={AddQuibToastRoutePage.IDP} style={[styles.toast, { top }]} />
    </View>
  );
}

/** The page of one dish, meal kit or box of meal kits. */
export const Meal = mealModule.attachLifecycle(MealComponent);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
  toast: { zIndex: 4 },
  shortHeader: { height: SHORT_HEADER },
  abovePill: { paddingBottom: PILL_SPACE },
  noFooter: { height: scale(15) },
});
