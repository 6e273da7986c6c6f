/*
 * Renders the item page: a skeleton until the module state holds a response, then a fading header,
 * a scrolling body and a footer that submits. The components read the shared 'mpIDP' state and
 * change it by dispatching mpIDPActions, so a pick travels through the store and comes back as new
 * props and a new price. The item itself is handed down as a prop from the one place that checks
 * for it, which lets the parts below rely on its presence. The footer decides whether a submit
 * goes ahead and whether it adds a line or updates one.
 */
import { useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { InputV2, RestaurantStatusBanner, SeeMore, testID, Text } from '@/component';
import {
  AddToCartBanner,
  IDPCarousel,
  IDPFullSkeleton,
  MealHeader,
  useHeaderFade,
} from '@/component/ItemPage';
import { KeyboardAwareScrollView } from '@/component/Keyboard/KeyboardAwareScrollView';
import { useTopInset } from '@/component/useTopInset';
import { CarouselSource } from '@/component/Video/carouselAsset';
import { dispatch, useLoadingStatus, useModuleState, useStoreState } from '@/framework';
import { ShopCartAction } from '@/module/cart';
import { ADD_TO_CART } from '@/module/meal';
import type { MenuItemDetail } from '@/module/meal/type';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { CountType } from '@/shared/vocabulary';
import { mpIDPActions } from '../../index';
import { MPDUtils } from '../../restaurant/MPDUtils';
import { mpIDPModule } from '../MPIDPModule';
import { MPIDPUtil } from '../MPIDPUtil';
import { MP_ADD_TO_CART, type OptionChange } from '../type';
import { MPIDPOptionSectionView, optionStyles } from './optionParts';
import { MPIDPOptionView } from './options';
import { VariationItemView } from './VariationItemView';

/**
 * Sets both the height of the carousel and the value given to the header fade, so the two stay in
 * step when it changes.
 */
const IMAGE_HEIGHT = scale(215);

interface ItemProps {
  item: MenuItemDetail;
}

/**
 * A missing list and an empty one both count as no images, which changes the layout as well as the
 * header.
 */
const hasImages = (item: MenuItemDetail) => !!item.large_images?.length;

/**
 * Defined outside the components so that its identity never changes. The option rows are memoized,
 * and a new function on each render would make all of them render again.
 */
const changeOption = (change: OptionChange) => dispatch(mpIDPActions.setOptionValues(change));

/**
 * Without images or a long description the matching part is left out completely, so no empty gap
 * remains. The base price shown here doesn't move with the picks; the footer has the computed one.
 */
const MPIDPSectionInfo = ({ item, isAutoScroll }: ItemProps & { isAutoScroll: boolean }) => (
  <>
    {hasImages(item) && (
      <IDPCarousel
        needChangeScaleSize
        source={CarouselSource.MPIDP}
        large_images={item.large_images}
        height={IMAGE_HEIGHT}
        size="375x215"
        scaleBase="width"
        isAutoScroll={isAutoScroll}
      />
    )}
    <View style={[styles.info, optionStyles.ruled]}>
      <Text accessibilityRole="header" style={FontStyle.HeadingSmall}>
        {item.name}
      </Text>
      {!!item.long_description && (
        <SeeMore text={item.long_description} numberOfLines={4} txtStyle={styles.description} />
      )}
      <Text style={FontStyle.ParagraphSmallMed}>{item.formatted_base_price}</Text>
    </View>
  </>
);

/**
 * Naming the fields keeps this part's input to what it draws. The instructions field is controlled
 * by the store, so null is shown as an empty string and each keystroke goes through an action.
 */
function MPIDPSelection() {
  const { options, optionSelection, specialInstructions } = useModuleState('mpIDP', [
    'options',
    'optionSelection',
    'specialInstructions',
  ]);
  return (
    <>
      <VariationItemView />
      <MPIDPOptionView showLine {...{ options, optionSelection }} onOptionSelectionChange={changeOption} />
      <View style={[optionStyles.section, styles.instructions]}>
        <MPIDPOptionSectionView sectionName="Special Instructions" />
        <InputV2
          showNumberLimit
          placeholderNotFloating
          accessibilityLabel="Special Instructions"
          maxLength={100}
          returnKeyType="done"
          placeholder="e.g. dressing on the side"
          value={specialInstructions ?? ''}
          onChangeText={(text) => dispatch(mpIDPActions.setSpecialInstructions(text))}
        />
      </View>
    </>
  );
}

/** The add button, or the reason why the item can't be ordered now. */
function MPIDPFooter({ item }: ItemProps) {
  const { quantity, price, routeParams, options, optionSelection, variationSelection } =
    useStoreState('mpIDP');
  // Two separate actions have their own loading status, the page's add and the cart's add. Both
  // are checked so that a second press can't send the line again while either one is running.
  const isPreparing = useLoadingStatus(MP_ADD_TO_CART);
  const isSending = useLoadingStatus(ADD_TO_CART);
  const cartItem = routeParams?.cartItem;
  // This also holds for an item with a single variation, although VariationItemView shows no rows
  // below two. In that case the selection has to be set by something other than a press, or submit
  // stays blocked.
  const lacksVariation = !!item.variations?.length && !variationSelection;
  const submit = () => {
    // validating returns true while the picks break the option rules, as the sheet's disabled
    // button also shows. A blocked press simply ends here, without a message.
    if (isPreparing || isSending || lacksVariation || MPIDPUtil.validating(options, optionSelection)) return;
    // A cart item in the route means the page was opened to edit that line, so the press updates
    // it instead of adding a second one.
    dispatch(cartItem ? mpIDPActions.updateCartItem() : mpIDPActions.addToCart());
  };

  return (
    <RestaurantStatusBanner
      isMarketPlace
      status={item.restaurant_status}
      openingTime={item.opening_time}
      tolvikSpotInfo={item.restaurant_level_tolvik_spot_info}
      isPreparingToOpen={!!item.is_preparing_to_open}
      support_schedule_order={!!item.support_schedule_order}
      menuAvailableTime={MPDUtils.getAvailableMenuTime(item.menu_operating_hours ?? [])}
      renderOtherBanner={
        <AddToCartBanner
          num={quantity}
          price={price}
          shopCartItemId={cartItem?.id}
          changeNum={(direction) =>
            dispatch(mpIDPActions.setQuantity(quantity + (direction === CountType.ADD ? 1 : -1)))
          }
          removeFromCart={() => cartItem && dispatch(ShopCartAction.deleteItem(cartItem, true))}
          addToCart={submit}
        />
      }
    />
  );
}

function LoadedPage({ item }: ItemProps) {
  // Narrowed to scrollTo, the one method used here, when a press on the header title brings the
  // page back to its top.
  const scrollView = useRef<Pick<ScrollView, 'scrollTo'>>(null);
  const fade = useHeaderFade(IMAGE_HEIGHT);
  // Used as the top margin of an item without images, whose text would otherwise start under the
  // header. With images the carousel is meant to run beneath it.
  const headerHeight = useTopInset() + CommonStyles.headerHeight;
  // Without a carousel there is nothing to fade over, so the header is solid from the start. At 0
  // the status bar is light; at 0.4 it is already dark while the icons keep their white
  // background, which goes at 1.
  const opacity = hasImages(item) ? fade.opacity : 1;

  return (
    <>
      <MealHeader
        showLine
        opacity={opacity}
        showWhiteBgIcon={opacity < 1}
        barStyle={opacity > 0 ? 'dark-content' : 'light-content'}
        titleAction={() => scrollView.current?.scrollTo({ y: 0 })}
      />
      <KeyboardAwareScrollView
        ref={scrollView}
        extraHeight={130}
        style={!hasImages(item) && { marginTop: headerHeight }}
        refreshControl={
          <PullToRefresh refreshing={false} onRefresh={() => dispatch(mpIDPActions.refreshData())} />
        }
        onScroll={fade.onScroll}
      >
        <MPIDPSectionInfo item={item} isAutoScroll={fade.isAutoScroll} />
        <MPIDPSelection />
      </KeyboardAwareScrollView>
      <MPIDPFooter item={item} />
    </>
  );
}

function MPIDPComponent() {
  // Subscribes to the response alone. The first load swaps the skeleton for LoadedPage, which
  // mounts the scroll ref and fade state fresh at that moment.
  const { response } = useModuleState('mpIDP', ['response']);
  return (
    <View {...testID('MP_MEAL_DETAIL_PAGE')} style={styles.page}>
      {response ? (
        <LoadedPage item={response} />
      ) : (
        <>
          <MealHeader showWhiteBgIcon />
          <IDPFullSkeleton />
        </>
      )}
    </View>
  );
}

/**
 * Export this wrapped component, not MPIDPComponent, since the wrapping is what ties the page to
 * its module's lifecycle.
 */
export const MPIDP = mpIDPModule.attachLifecycle(MPIDPComponent);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
  info: { gap: scale(8), padding: CommonStyles.padding25 },
  description: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued },
  instructions: { gap: scale(8), paddingBottom: scale(32) },
});
