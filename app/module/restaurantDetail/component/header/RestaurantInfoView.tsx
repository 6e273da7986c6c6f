/*
 * Shows the facts about a restaurant below the hero: its name, one line of details, and then an
 * order window, a Signature row and a chef's row, each only where the data calls for it. The parts
 * hold no state of their own; they draw from one restaurant record and a flag, and the outer view
 * settles the margins between the optional parts. Presses lead out through a store action or to a
 * modal sheet.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { ClosingHours, PreviewImage, Star, testID, Text, TooltipIcon } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { actionsOf, dispatch } from '@/framework';
import { SignatureInfoModal } from '@/module/restaurantList';
import { MIDDLE_DOT } from '@/platform/view/middleDot';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { RLPEvent } from '@/service/RLPEvent';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { formatRDPTolvikSpotETA } from '@/shared/orderWindow';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { RestaurantDetailRecord } from '../../type';
import { getStatusText } from './statusText';

/**
 * Also replaces the spaces inside the distance, so that a value like 0.4 mi does not break across
 * two lines.
 */
const NO_BREAK = '\u00a0';
/** Stays on the line of what it follows. */
const SEPARATOR = `${NO_BREAK}${NO_BREAK}${MIDDLE_DOT}  `;
/**
 * The star is placed absolutely over the start of the line and takes no room in the text, so these
 * spaces push the rating clear of it. A rating of 4.56 becomes four spaces and 4.6.
 */
const ROOM_FOR_STAR = '    ';

interface RestaurantInfoViewProps {
  restaurantInfo: RestaurantDetailRecord;
  /** The restaurant list has partner restaurants too, so the page says that this is one of ours. */
  rlpShowBrandCategoryToggle?: boolean;
}

const openAboutPage = guarded(() => dispatch(actionsOf('detail').openHDRInfo()));

function showSignatureSheet(): void {
  Navigation.modal(SignatureInfoModal, {});
  RLPEvent.logSignatureAndLocalIntroduceEvent({
    Placement_Program: 'Signature',
    Placement_Type: 'Hop Up',
    Placement_Page: 'RDP',
    event: 'Viewed',
  });
}

export function RestaurantInfoView({
  restaurantInfo,
  rlpShowBrandCategoryToggle: isMarked,
}: RestaurantInfoViewProps) {
  const { chef, restaurant_level_tolvik_spot_info: spot } = restaurantInfo;
  // Spot info alone is not enough; the restaurant must support scheduled orders as well.
  const hasOrderWindow = !!spot && restaurantInfo.support_schedule_order;
  // Counts only when neither an order window nor the Signature row applies; otherwise the margin
  // is 0. With a head shot and neither of them, the block gets scale(16), a divider and then the
  // row's own scale(16). With no head shot it gets scale(4) and no divider.
  const chefMargin = chef?.head_shot_image_url ? 16 : 4;
  return (
    <View style={styles.block}>
      <Text
        {...testID('restaurant_name_on_rdp')}
        role="heading"
        style={[FontStyle.HeadingSmall, styles.inset]}
      >
        {restaurantInfo.restaurant_name_view?.brand_name}
      </Text>
      <InfoLine restaurant={restaurantInfo} />
      {hasOrderWindow && !spot.show_opening_soon && (
        <ClosingHours
          title={formatRDPTolvikSpotETA(spot.tolvik_spot_info)}
          innerTestID="spot_eta_banner_on_rdp"
          style={styles.orderWindow}
        />
      )}
      {isMarked && <SignatureRow />}
      {!!chef?.head_line && (
        <View style={[styles.inset, { marginTop: hasOrderWindow || isMarked ? 0 : scale(chefMargin) }]}>
          {!!chef.head_shot_image_url && (isMarked || !hasOrderWindow) && (
            <View style={CommonStyles.dividerStyle} />
          )}
          <ChefRow chef={chef} />
        </View>
      )}
    </View>
  );
}

/**
 * Each fact brings the separator that follows it, and More Info always ends the line, so a missing
 * fact leaves no stray dot. With only a distance of 0.4 mi, the line is the distance, one dot and
 * More Info.
 */
function InfoLine({ restaurant }: { restaurant: RestaurantDetailRecord }) {
  // Compared with null and not by truth, so a rating of 0 is still shown, as 0.0.
  const rating = restaurant.restaurant_rating?.taste_rating;
  const status = getStatusText(restaurant);
  const distance = restaurant.formatted_straight_distance_in_mile;
  const separator = <Text style={styles.separator}>{SEPARATOR}</Text>;
  return (
    <View style={[styles.inset, styles.infoLine]}>
      {rating != null && (
        <View style={styles.star}>
          <Star />
        </View>
      )}
      <Text {...testID('restaurant_rating_and_serving_hours_on_rdp')} style={FontStyle.ParagraphXSmall}>
        {rating != null && (
          <>
            {ROOM_FOR_STAR + rating.toFixed(1)}
            {separator}
          </>
        )}
        {status && (
          <>
            <Text style={FontStyle.ParagraphXSmallMed}>{status.lead}</Text>
            {status.text}
            {separator}
          </>
        )}
        {!!distance && (
          <>
            {distance.replaceAll(' ', NO_BREAK)}
            {separator}
          </>
        )}
        <Text role="link" suppressHighlighting style={styles.link} onPress={openAboutPage}>
          More Info
        </Text>
      </Text>
    </View>
  );
}

/**
 * The middle column has flex 1 and so pushes the tooltip icon to the far end of the row.
 */
const SignatureRow = () => (
  <View style={[styles.inset, styles.signature]}>
    <View style={CommonStyles.dividerStyle} />
    <View style={[styles.row, styles.signatureRow]}>
      <CommonIcon xml={Resources.svg.marketPlace.signature} width={24} height={24} />
      <View style={styles.beside}>
        <Text style={FontStyle.EyebrowSmallAlt}>SIGNATURE RESTAURANT</Text>
        <Text style={styles.note}>Eligible for multi-restaurant orders</Text>
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="About Signature restaurants"
        hitSlop={CommonStyles.hitSlop12}
        onPress={guarded(showSignatureSheet)}
      >
        <TooltipIcon />
      </TouchableOpacity>
    </View>
  </View>
);

/**
 * The caller has checked head_line, while photo and description may be missing. A photo gives the
 * row a least height of scale(60) and the text a left margin; without one the text takes the full
 * width.
 */
function ChefRow({ chef }: { chef: NonNullable<RestaurantDetailRecord['chef']> }) {
  const uri = chef.head_shot_image_url;
  return (
    <View style={[styles.row, !!uri && styles.withHeadShot]}>
      {!!uri && <PreviewImage size="60x60" source={{ uri }} style={styles.headShot} />}
      <View style={uri ? styles.beside : styles.fill}>
        <Text style={FontStyle.ParagraphXSmallMed}>{chef.head_line}</Text>
        {!!chef.description && <Text style={styles.note}>{chef.description}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: scale(24) },
  inset: { marginHorizontal: scale(25) },
  infoLine: { marginTop: scale(8) },
  star: { position: 'absolute', top: scale(5) },
  separator: { fontFamily: CommonStyles.fontBold, color: CommonStyles.color.black60 },
  link: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Interactive, textDecorationLine: 'underline' },
  orderWindow: {
    height: scale(36),
    justifyContent: 'flex-start',
    marginTop: scale(8),
    paddingHorizontal: scale(25),
  },
  signature: { marginTop: scale(16) },
  signatureRow: { paddingVertical: scale(14) },
  row: { flexDirection: 'row', alignItems: 'center' },
  beside: { flex: 1, marginLeft: scale(12) },
  fill: { flex: 1 },
  note: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  withHeadShot: { minHeight: scale(60), marginTop: scale(16) },
  headShot: { overflow: 'hidden', borderRadius: scale(30) },
});
