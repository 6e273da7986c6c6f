/*
 * Renders one dish from the `mealHopUp` store as a bottom sheet, in a condensed form that can grow
 * into the full one without leaving the sheet. `Sheet` owns the flag for this and the `screen`
 * object; `Body` scrolls the sections and asks for the growth, and `Footer` builds the add button.
 * The source in the route steers which action adds the dish, whether the details link grows the
 * sheet or opens another page, and when the button is usable. Each layout of the sheet sends a new
 * toast offset to the store.
 */
import { use, useState } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { testID } from '@/component';
import {
  AddToCartBanner,
  getHeaderSpacer,
  IDPFullSkeleton,
  IDPHopUpSkeleton,
  MealHeader,
} from '@/component/ItemPage';
import { useLater } from '@/component/useLater';
import { useTopInset } from '@/component/useTopInset';
import { dispatch, useStoreState } from '@/framework';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { MEAL_HOPUP } from '../constants';
import { mealHopUpModule } from '../hopUp/MealHopUpModule';
import { mealHopUpActions } from '../index';
import { BundleUtil } from '../rules/BundleUtil';
import { isRestaurantUnavailable } from '../rules/validation';
import { IDPSource, MealHopUpSource } from '../sources';
import type { MealHopUpState, MenuItemDetail } from '../type';
import { OtherDetails } from './details/OtherDetails';
import { getBannerProps } from './footer';
import { IDPHopUpSection } from './info/IDPHopUpSection';
import { IngredientIncluded } from './ingredients/IngredientIncluded';
import { StickyIngredients } from './ingredients/IngredientScrollBar';
import { openBundleDishPage } from './navigation';
import { IDPSelection } from './options/IDPSelection';
import { SHORT_HEADER, type IDPScroll } from './useIDPScroll';
import { useItemScreen, type ItemScreen } from './useItemScreen';

const { BUNDLE_ITEM, DISH_PAIRING } = MealHopUpSource;
/**
 * Milliseconds for which scrolling stays locked after the switch to the full form.
 */
const EXPANDING = 200;

interface PartProps {
  state: MealHopUpState;
  mealData: MenuItemDetail;
  screen: ItemScreen;
}

/**
 * An unavailable restaurant removes the button for all sources but `DISH_PAIRING`, where `Footer`
 * keeps it and disables it instead. The two flags of the spot info remove it for pairings as well.
 * Without spot info neither flag counts, so the button stays.
 */
function showAddToCartBanner(item: MenuItemDetail, source: MealHopUpSource | undefined): boolean {
  if (source !== DISH_PAIRING && isRestaurantUnavailable(item)) return false;
  const spot = item.restaurant_level_tolvik_spot_info;
  return !spot?.show_opening_soon && !spot?.tolvik_spot_info?.closed_for_orders;
}

/**
 * Runs as the callback of `checkAndAdd`. A missing source counts as an ordinary dish and goes to
 * the cart.
 */
function add(source: MealHopUpSource | undefined): void {
  if (source === BUNDLE_ITEM) dispatch(mealHopUpActions.addToBDP());
  else if (source === DISH_PAIRING) dispatch(mealHopUpActions.addDishPairingToCart());
  else dispatch(mealHopUpActions.addToCart());
}

function Footer({ state, mealData, screen }: PartProps) {
  const insets = use(SafeAreaInsetsContext);
  const { routeParams } = state;
  const source = routeParams?.source;
  if (!showAddToCartBanner(mealData, source)) return null;

  const banner = getBannerProps(mealData, state, (quantity) =>
    dispatch(mealHopUpActions.setQuantity(quantity)),
  );
  // A bundle's dish is judged by the quantity in the route, not by the one in the store, and
  // ignores `banner.disabled`; a missing quantity or 0 counts as 1. The availability test matters
  // for pairings, since other sources don't get this far when the restaurant is unavailable. The
  // result must come after the spread of `banner` below, or the banner's own value would win.
  const disabled =
    source === BUNDLE_ITEM
      ? BundleUtil.checkAddButtonDisabled(routeParams?.quantity || 1, state.ossMinQty, mealData)
      : banner.disabled || isRestaurantUnavailable(mealData);
  return (
    <AddToCartBanner
      {...banner}
      disabled={disabled}
      insetBottom={insets?.bottom}
      menuSource={source}
      isUpdate={routeParams?.isUpdate}
      addToCart={() => screen.checkAndAdd(() => add(source))}
      handleCompleted={() => screen.finishBuilding({ routeParams })}
    />
  );
}

function Body({
  state,
  mealData,
  screen,
  isFull,
  expand,
}: PartProps & { isFull: boolean; expand: () => void }) {
  const { routeParams, needCustomizeBYOItem } = state;
  const { scrollViewRef, onScroll, scrollToTop, mealSectionOnLayout } = screen.scrolling;
  const later = useLater();
  const [scrollEnabled, setScrollEnabled] = useState(true);
  // Preset ingredients wait for the full form, while those of an `isBYOItem` dish appear in both
  // forms once it is built. A condensed preset dish that isn't `isBYOItem` thus gives false, and
  // turns true when the sheet grows.
  const hasIngredients =
    (isFull && mealData.has_preset_customizations) || (state.isBYOItem && !needCustomizeBYOItem);

  // A bundle's dish opens its own page and leaves the sheet as it is. Otherwise the sheet grows
  // first, then goes to the top while dragging is locked, so that a finger can't pull the content
  // away meanwhile. After 200 ms the lock ends and the options' inventory is checked; without that
  // last step the list would stay locked.
  const showDetails = () => {
    if (routeParams?.source === BUNDLE_ITEM) return openBundleDishPage(mealData, routeParams);
    expand();
    setScrollEnabled(false);
    scrollToTop();
    later(EXPANDING, () => {
      setScrollEnabled(true);
      dispatch(mealHopUpActions.checkOptionsInventory({}));
    });
  };

  // The control is always there: Android mounts the content anew when a scroll view gains one.
  const refreshControl = (
    <PullToRefresh
      refreshing={false}
      enabled={isFull}
      tintColor={isFull ? CommonStyles.color.forestGreen : 'transparent'}
      onRefresh={() => isFull && dispatch(mealHopUpActions.refreshMealData())}
    />
  );

  // `onScroll` also runs when momentum ends, so the resting position is reported even if
  // throttling dropped the last event. The events of the ingredient block get the id of the loaded
  // dish and `GOTOS` as their source, whatever source opened the sheet.
  return (
    <ScrollView
      ref={scrollViewRef}
      {...{ scrollEnabled, refreshControl, onScroll }}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onMomentumScrollEnd={onScroll}
    >
      <IDPHopUpSection
        {...{ mealData, mealSectionOnLayout }}
        showFullDetail={isFull}
        quantity={state.quantity}
      />
      {routeParams && hasIngredients && (
        <IngredientIncluded
          {...screen.includedProps}
          mealData={mealData}
          eventData={{
            dishPairing: null,
            routeParams: { ...routeParams, itemId: mealData.id, source: IDPSource.GOTOS },
            rdpCategoryEventInfo: routeParams.rdpCategoryEventInfo,
            rdpItemEventInfo: routeParams.rdpItemEventInfo,
            isCondensedIDP: !!routeParams.bundleInfo,
          }}
        />
      )}
      <IDPSelection {...screen.selectionProps} mealData={mealData} />
      {!needCustomizeBYOItem && (
        <OtherDetails
          {...screen.detailsProps}
          {...{ mealData, routeParams, showDetails }}
          showFullDetail={isFull}
        />
      )}
    </ScrollView>
  );
}

/** Finds out whether the sheet reaches under the status bar, and where toasts go so that they lie on the sheet. */
function useSheetLayout({ addStatusBarHeight, setAddStatusBarHeight }: IDPScroll) {
  const top = useTopInset();
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Measured without the header's space for the status bar, so that the result doesn't depend on itself.
    const extraSpace = addStatusBarHeight ? top - getHeaderSpacer(top, true) : 0;
    // Take a screen 800 high, an inset of 40 and a sheet 770 high: 30 remain above it, so it
    // reaches the status bar. If the flag then adds 30 to the header, the next layout reports 800,
    // the same 30 are subtracted, and the answer stays the same. Without the subtraction the sheet
    // could flip between both states.
    const spaceAbove = CommonStyles.height - (layout.height - extraSpace);
    // An inset of 24 or less never counts as reached. Rounding down lets a gap of 40.6 still pass
    // for an inset of 40.
    const reachesStatusBar = top > 24 && Math.floor(spaceAbove) <= top;
    setAddStatusBarHeight(reachesStatusBar);
    dispatch(
      mealHopUpActions.setOffsetY(
        reachesStatusBar ? top + CommonStyles.headerHeight : spaceAbove + scale(68),
      ),
    );
  };
}

function Sheet({ state, onDismiss }: { state: MealHopUpState; onDismiss: () => void }) {
  const { mealData, routeParams } = state;
  // The route gives only the first value. Afterwards the flag can only turn true, through
  // `expand`; a new mount reads the route again.
  const [isFull, setFull] = useState(!!routeParams?.showFullDetail);
  const screen = useItemScreen(state, mealHopUpActions, 'AUTO_SCROLL_CUSTOMIZATION_HOPUP');
  const { scrolling } = screen;
  const onLayout = useSheetLayout(scrolling);
  const Skeleton = routeParams?.showFullDetail ? IDPFullSkeleton : IDPHopUpSkeleton;

  return (
    <View
      {...testID(MEAL_HOPUP)}
      style={[styles.sheet, isFull ? styles.full : CommonStyles.shadow]}
      onLayout={onLayout}
    >
      <MealHeader
        isClose
        backAction={onDismiss}
        opacity={scrolling.opacity}
        showWhiteBgIcon={scrolling.showWhiteBgIcon}
        showPosition={isFull}
        hasStatusBarHeight={!scrolling.addStatusBarHeight}
        showLine={!scrolling.showSelectSection}
        titleAction={scrolling.scrollToTop}
        rightText={isFull ? scrolling.rightTip : undefined}
        getPriceAndCalories={isFull ? scrolling.getPriceAndCalories : undefined}
        style={scrolling.showSelectSection && styles.shortHeader}
      />
      {state.needCustomizeBYOItem && <StickyIngredients {...screen.stripProps} />}
      {mealData ? (
        <>
          <Body {...{ state, mealData, screen, isFull }} expand={() => setFull(true)} />
          <Footer {...{ state, mealData, screen }} />
        </>
      ) : (
        <Skeleton />
      )}
    </View>
  );
}

/** Another dish may take over the open sheet, and starts it afresh. Only a bundle's dish is shown before it loads. */
function MealHopUpComponent({ onDismiss }: { onDismiss: () => void }) {
  // A bundle's dish is keyed by the id in the route, which is there before its data. With
  // `mealData.id` the key would change from undefined to the id on loading, and the sheet would
  // mount a second time. For the other sources a change of the loaded dish changes the key.
  const state = useStoreState('mealHopUp');
  const dishId = state.routeParams?.source === BUNDLE_ITEM ? state.routeParams.itemId : state.mealData?.id;
  return <Sheet key={dishId} {...{ state, onDismiss }} />;
}

/** One dish in a card at the bottom of the screen, which can grow to fill the screen. */
export const MealHopUp = mealHopUpModule.attachLifecycle(MealHopUpComponent);

/**
 * The condensed sheet is as tall as its content, up to the whole height; `full` fixes it at that
 * height even for a short dish.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: '100%', backgroundColor: Color.Surface.Default },
  full: { height: '100%' },
  shortHeader: { height: SHORT_HEADER },
});
