/*
 * Draws the top of a restaurant's page: the hero card at once, and the details under it as soon as
 * the store holds a restaurant. Its data comes from four store modules, while a dining option
 * picked in the banner goes back to the detail module as an action. Two layout callbacks tell the
 * parent the heights, one for the whole header and one for the part below the hero.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getCloseBannerText } from '../../restaurantStatus';
import { BigCard } from './BigCard';
import { RDPClosingHours } from './RDPClosingHours';
import { RDPFulfillmentBanner } from './RDPFulfillmentBanner';
import { RestaurantInfoView } from './RestaurantInfoView';

export interface RDPHeaderProps {
  /** The hero may advance by itself. */
  isAutoScroll: boolean;
  setRestaurantHeaderHeight: (height: number) => void;
  /** Gets the height of what stands below the hero. */
  setRestaurantInfoHeight: (height: number) => void;
}

/**
 * Stands outside the component, so the banner gets the same function on each render.
 */
const chooseDiningOption = (diningOption: TolvikDiningOptionView) =>
  dispatch(actionsOf('detail').setActiveDiningOption({ diningOption }));

/** All that stands above the menu. */
export const RDPHeader = memo(function RDPHeader(props: RDPHeaderProps) {
  const { detail, main, ...lists } = useModuleState({
    detail: ['restaurantInfo', 'activeDiningOption', 'routerParams'],
    main: ['exactETA'],
    restaurant: ['rlpShowBrandCategoryToggle'],
    pickUp: ['rlpShowBrandCategoryToggle'],
  });
  const { restaurantInfo: restaurant } = detail;
  // Goes by the option the page was routed with, not by activeDiningOption. With no routerParams,
  // or with an option other than PICKUP, the restaurant module decides.
  const list =
    detail.routerParams?.diningOption === TolvikDiningOptionView.PICKUP ? lists.pickUp : lists.restaurant;

  // Until restaurantInfo is there the inner view is not mounted, so setRestaurantInfoHeight stays
  // uncalled while the outer callback already reports a height. The banner is left out for a
  // restaurant with spot info, and gets extra room below while there is a closing text.
  return (
    <View
      style={styles.header}
      onLayout={({ nativeEvent }) => props.setRestaurantHeaderHeight(nativeEvent.layout.height)}
    >
      <BigCard restaurantInfo={restaurant} isAutoScroll={props.isAutoScroll} />
      {restaurant && (
        <View
          style={styles.info}
          onLayout={({ nativeEvent }) => props.setRestaurantInfoHeight(nativeEvent.layout.height)}
        >
          <RestaurantInfoView
            restaurantInfo={restaurant}
            rlpShowBrandCategoryToggle={list.rlpShowBrandCategoryToggle}
          />
          <RDPClosingHours restaurantInfo={restaurant} style={styles.closing} />
          {!restaurant.restaurant_level_tolvik_spot_info && (
            <View style={styles.banner}>
              <RDPFulfillmentBanner
                restaurantInfo={restaurant}
                activeDiningOption={detail.activeDiningOption}
                exactETA={main.exactETA}
                handleOnPress={chooseDiningOption}
                style={!!getCloseBannerText(restaurant.close_in_seconds, '') && styles.whileClosing}
              />
            </View>
          )}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  header: { paddingBottom: scale(5) },
  info: { zIndex: 1 },
  closing: { marginTop: scale(15) },
  banner: { paddingBottom: scale(8) },
  whileClosing: { marginBottom: scale(24) },
});
