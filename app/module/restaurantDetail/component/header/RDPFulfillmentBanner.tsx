/*
 * Shows how an order can reach the customer and how long it takes. RDPFulfillmentBanner decides
 * whether there is anything to show, then picks OptionSwitch for exactly two options and
 * OnlyOption otherwise. Both take their wording from timeText and their icon from OptionIcon. The
 * chosen option is held by the parent: a press only calls handleOnPress, and the switch moves when
 * the new activeDiningOption comes back down.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { showMapAppChooser } from '@/component/MapAppChooser/showMapAppChooser';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Resources } from '@/resources';
import { hybridSvg } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView, TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { firstStartTime, isSchedulable } from '../../restaurantStatus';
import type { RestaurantDetailRecord } from '../../type';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/**
 * What differs between the two options. range names the record's field with the estimate, and as
 * const keeps that name exact enough to index the record by. side pins each half to its end of the
 * track. image picks the icon and is also part of the test ID.
 */
const options = {
  [DELIVERY]: {
    only: 'DELIVERY ONLY',
    image: 'delivery',
    range: 'delivery_eta_time_range',
    side: { left: 0 },
  },
  [PICKUP]: { only: 'PICKUP ONLY', image: 'pickup', range: 'pickup_eta_time_range', side: { right: 0 } },
} as const;

export interface RDPFulfillmentBannerProps {
  restaurantInfo: RestaurantDetailRecord;
  activeDiningOption: TolvikDiningOptionView | null;
  /** One number of minutes in place of a range. */
  exactETA?: boolean;
  /**
   * Called by the switch alone, and also for the option that is already active, so the handler has
   * to cope with a repeated choice.
   */
  handleOnPress: (diningOption: TolvikDiningOptionView) => void;
  style?: StyleProp<ViewStyle>;
}

const isLocal = (restaurant: RestaurantDetailRecord) => GlobalUtil.checkIsMP(restaurant.brand_category);

/**
 * A start time goes before an estimate. With neither, the text is empty and the rest of the banner
 * stays.
 */
function timeText(
  { restaurantInfo: restaurant, exactETA }: RDPFulfillmentBannerProps,
  option: TolvikDiningOptionView,
) {
  // Doesn't depend on the option, so both halves of the switch show the same start time. If any of
  // the conditions fails, or no time is found, the estimate below is used.
  const start = isSchedulable(restaurant) && !restaurant.is_preparing_to_open && firstStartTime(restaurant);
  if (start) return `Starts at ${FormatUtil.formatHours(start)}`;
  const range = restaurant[options[option].range];
  if (!range) return '';
  // With exactETA an estimate of 24.6 reads "25 min"; otherwise limits of 20 and 30 read "20-30
  // min". A restaurant for which isLocal holds keeps the range even with exactETA.
  return exactETA && !isLocal(restaurant)
    ? `${Math.round(range.eta_in_minutes)} min`
    : `${range.min_time_in_minutes}-${range.max_time_in_minutes} min`;
}

/** Delivery and pickup with their time estimates: a switch, or a plain band where there is no choice. */
export function RDPFulfillmentBanner(props: RDPFulfillmentBannerProps) {
  const { restaurantInfo: restaurant } = props;
  // A restaurant that opens soon is judged only by whether it takes scheduled orders, even if it
  // has estimates. In any other status one of the two ranges is enough.
  const isShown =
    restaurant.status === TolvikRestaurantStatusView.OPENING_SOON
      ? restaurant.support_schedule_order
      : restaurant.delivery_eta_time_range || restaurant.pickup_eta_time_range;
  if (!isShown) return null;
  return (
    <View {...testID('dining_option_banner_on_restaurant_detail_page')} style={[styles.banner, props.style]}>
      {restaurant.restaurant_fulfillment_options?.length === 2 ? (
        <OptionSwitch {...props} />
      ) : (
        <OnlyOption {...props} />
      )}
      {isLocal(restaurant) && props.activeDiningOption === PICKUP && (
        <PickupAddress {...restaurant.address_info} />
      )}
    </View>
  );
}

interface OptionIconProps {
  restaurant: RestaurantDetailRecord;
  option: TolvikDiningOptionView;
  color: string;
}

/**
 * The lightning replaces the option's own picture only while the restaurant is OPEN, has the fast
 * pass and isn't local. It takes no color, so it looks the same on the active and the inactive
 * half.
 */
function OptionIcon({ restaurant, option, color }: OptionIconProps) {
  const isOpen = restaurant.status === TolvikRestaurantStatusView.OPEN;
  return isOpen && restaurant.membership_fast_pass && !isLocal(restaurant) ? (
    <View {...testID('membership_lightening_icon_on_rdp')} style={[styles.icon, styles.centered]}>
      <CommonIcon xml={hybridSvg.lightning_16} width={16} height={16} />
    </View>
  ) : (
    <Image
      source={Resources.icons.fulfillmentOption[options[option].image]}
      tintColor={color}
      style={styles.icon}
    />
  );
}

/**
 * Lays two pressable halves over a sliding block. The halves stay in place; only the block moves,
 * and the text colors change at once.
 */
function OptionSwitch(props: RDPFulfillmentBannerProps) {
  const { restaurantInfo: restaurant, activeDiningOption: active } = props;
  // Each half is 168 wide whatever the track, so they overlap in the middle: before scaling by 21
  // on a track of 315 and by 11 on one of 325. PICKUP is drawn later and takes the presses there.
  const [trackWidth, blockWidth] = isLocal(restaurant) ? [scale(325), scale(173)] : [scale(315), scale(168)];
  // For pickup the block ends flush with the track: 315 - 168 = 147 before scaling, or 325 - 173 =
  // 152 for a local restaurant.
  const left = active === DELIVERY ? 0 : trackWidth - blockWidth;
  // The initializer runs once, so one animated value lasts through all renders. It begins at the
  // current place, and the block doesn't slide in when the banner first appears.
  const [translateX] = useState(() => new Animated.Value(left));
  useEffect(() => {
    const slide = Animated.timing(translateX, {
      toValue: left,
      duration: 300,
      useNativeDriver: hasNativeDriver,
    });
    slide.start();
    // Ends a slide that is still running when the option changes again or the banner goes away, so
    // two animations don't drive the same value.
    return () => slide.stop();
  }, [translateX, left]);

  return (
    <View {...testID('delivery_and_pickup_on_rdp')} style={[styles.track, { width: trackWidth }]}>
      <Animated.View style={[styles.block, { width: blockWidth, transform: [{ translateX }] }]} />
      {[DELIVERY, PICKUP].map((option) => {
        const color = option === active ? Color.Text.Default : Color.Text.Disabled;
        return (
          <Pressable
            key={option}
            role="radio"
            aria-checked={option === active}
            style={[styles.half, styles.centered, options[option].side]}
            onPress={guarded(() => props.handleOnPress(option))}
          >
            <OptionIcon restaurant={restaurant} option={option} color={color} />
            <View>
              <Text style={[FontStyle.EyebrowSmallAlt, { color }]}>{option}</Text>
              <Text
                {...testID(`${options[option].image}_estimate_time_on_rdp`)}
                style={[styles.time, { color }]}
              >
                {timeText(props, option)}
              </Text>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The label and the estimate have separate sources: the label follows the first offered option,
 * the icon and time follow the range that exists.
 */
function OnlyOption(props: RDPFulfillmentBannerProps) {
  const { restaurantInfo: restaurant } = props;
  // Undefined for an empty or missing list; the label is then left out and the icon and time stand
  // alone.
  const offered = restaurant.restaurant_fulfillment_options?.[0];
  // Delivery's estimate is preferred when there is one.
  const timed = restaurant.delivery_eta_time_range ? DELIVERY : PICKUP;
  return (
    <View style={[styles.band, styles.centered]}>
      <OptionIcon restaurant={restaurant} option={timed} color={Color.Text.Default} />
      {!!offered && <Text style={styles.only}>{options[offered === DELIVERY ? DELIVERY : PICKUP].only}</Text>}
      <Text {...testID('delivery_or_pickup_estimate_time_on_rdp')} style={FontStyle.ParagraphXSmall}>
        {timeText(props, timed)}
      </Text>
    </View>
  );
}

/**
 * The props are partial because the banner spreads address_info, which may be missing. Without an
 * address nothing is drawn; with one, it serves as both the link's text and the title handed to
 * the map chooser.
 */
const PickupAddress = ({
  formatted_address: title,
  location,
}: Partial<RestaurantDetailRecord['address_info'] & {}>) =>
  !!title && (
    <View style={styles.address}>
      <Text style={FontStyle.EyebrowXSmallAlt}>PICKUP AT</Text>
      <Text role="link" style={styles.link} onPress={guarded(() => showMapAppChooser({ title, location }))}>
        {title}
      </Text>
    </View>
  );

/**
 * Also used as the corner radius. Anything from half the height up gives fully round ends, so they
 * stay round if the height changes.
 */
const HEIGHT = scale(47);

const styles = StyleSheet.create({
  banner: { marginTop: scale(24) },
  centered: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: scale(20), height: scale(20), marginRight: scale(8) },
  track: {
    height: HEIGHT,
    alignSelf: 'center',
    borderRadius: HEIGHT,
    backgroundColor: Color.Interactive.Disabled,
  },
  block: {
    height: HEIGHT,
    borderWidth: scale(1),
    borderRadius: HEIGHT,
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  half: { position: 'absolute', width: scale(168), height: HEIGHT },
  time: { ...FontStyle.ParagraphXXSmall, lineHeight: scale(16) },
  band: { height: scale(36), backgroundColor: Color.Surface.Subdued },
  only: { ...FontStyle.EyebrowSmallAlt, marginRight: scale(8) },
  address: {
    marginTop: scale(16),
    paddingVertical: scale(12),
    paddingHorizontal: scale(25),
    backgroundColor: Color.Surface.Banner,
  },
  link: { ...FontStyle.InteractiveXSmallInline, marginTop: scale(4) },
});
