/*
 * Shows a list of restaurants in which a press closes the sheet and switches to the chosen one.
 * The caller supplies the rows in their final order, and each is either a heading or a restaurant.
 * RDPRecommendationList works out what depends on the whole list, such as the time text, the last
 * row and whether headings apply, and passes it down to RestaurantRow. The row then derives its
 * labels, highlight and icon, and RestaurantImage draws the picture with its status and count.
 * Membership and the exact ETA come from module state and feed the time texts.
 */
import { FlatList, Image, Pressable, StyleSheet, View } from 'react-native';
import { AnimationCount, PreviewImage, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { getTimeText } from '../condensedList';
import { switchRestaurant } from '../navigation';
import { isSchedulable } from '../restaurantStatus';
import {
  type RDPRecommendationListItem,
  RDPRecommendationListItemTitle,
  type RecommendedRestaurantRecord,
  type RestaurantDetailRouteParams,
} from '../type';

/**
 * Used in two places: below the heading of the local restaurants, and in a local restaurant's own
 * row when its shopCount is above 0.
 */
const NOT_COMBINABLE = 'Not eligible for Multi-Restaurant orders';

export interface RDPRecommendationListProps {
  lists: readonly RDPRecommendationListItem[];
  /** Of the page that opened the list. */
  routerParams: RestaurantDetailRouteParams;
  onDismiss: () => void;
}

/** The condensed restaurant list: a sheet from the top, for switching to another restaurant. */
export function RDPRecommendationList({ lists, routerParams, onDismiss }: RDPRecommendationListProps) {
  const { user, main } = useModuleState({ user: ['membership'], main: ['exactETA'] });
  // A missing membership counts as no member, so the time texts can be worked out before one is
  // there.
  const estimates = { isMember: !!user.membership?.is_member, exactETA: main.exactETA };
  // Judged by the first row alone: the list has to start with a row whose shopCount is above 0. An
  // empty list gives false.
  const hasHeadings = !!lists[0]?.shopCount;

  // Dismisses the sheet first and then switches. The route params of the page that opened the list
  // go along, so the switch can build on them.
  const open = (restaurant: RecommendedRestaurantRecord) => {
    onDismiss();
    switchRestaurant(restaurant, routerParams);
  };
  const renderRow = ({ item: row, index }: { item: RDPRecommendationListItem; index: number }) => {
    const { restaurant, title } = row;
    // A row without a restaurant is a heading, or draws nothing when it has no title either. Past
    // this check the restaurant is known to exist, which the row and the press handler rely on.
    if (!restaurant) return title ? <Heading title={title} /> : null;
    // Rows with a shopCount don't count as being under a heading. If the first row has shopCount 2
    // and a later one 0, the first gets isUnderHeading false and the later one true. The explicit
    // restaurant prop follows the spread because RestaurantRow needs it to be present.
    return (
      <RestaurantRow
        {...row}
        restaurant={restaurant}
        timeText={getTimeText(restaurant, estimates)}
        isUnderHeading={hasHeadings && !row.shopCount}
        isLast={index === lists.length - 1}
        onPress={guarded(() => open(restaurant))}
      />
    );
  };

  // The close button sits in a bar outside the FlatList, so it stays in place while the rows
  // scroll.
  return (
    <View style={styles.sheet}>
      <ScreenStatusBar />
      <View style={styles.bar}>
        <CloseButton
          icon={<CommonIcon xml={commonSvg.close16} width={16} height={16} />}
          hitSlop={CommonStyles.hitSlop12}
          style={styles.icon}
          onPress={onDismiss}
        />
      </View>
      <FlatList
        data={lists}
        renderItem={renderRow}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.rows}
      />
    </View>
  );
}

/**
 * The note about combined orders belongs to the local group, so other titles are drawn without it.
 */
const Heading = ({ title }: { title: RDPRecommendationListItemTitle }) => (
  <View style={styles.heading}>
    <Text role="heading" style={FontStyle.EyebrowMediumAlt}>
      {title}
    </Text>
    {title === RDPRecommendationListItemTitle.LOCAL_RESTAURANTS && (
      <Text style={styles.headingNote}>{NOT_COMBINABLE}</Text>
    )}
  </View>
);

interface RestaurantRowProps extends RDPRecommendationListItem {
  restaurant: RecommendedRestaurantRecord;
  timeText: string;
  /** The heading already says whether it is a partner restaurant. */
  isUnderHeading: boolean;
  isLast: boolean;
  onPress: () => void;
}

/**
 * The current restaurant's row differs in three ways: a highlighted background, a selected icon in
 * place of the arrow, and no visible divider. It can still be pressed like the others.
 */
function RestaurantRow(props: RestaurantRowProps) {
  const { restaurant, shopCount, isCurrent, groupIndex } = props;
  // Decides both local texts. The LOCAL RESTAURANT label is left out under a heading, which
  // already says so, while the note about combined orders needs a shopCount above 0.
  const isLocal = GlobalUtil.checkIsMP(restaurant.brand_category);
  const { select, arrow } = Resources.icons;
  // The extra top margin applies only when the current row is also the first of its group, where
  // groupIndex is 0. The divider is made transparent instead of being removed, so that a row keeps
  // the same height with or without a visible line.
  return (
    <Pressable
      role="button"
      style={[styles.row, isCurrent && styles.current, isCurrent && groupIndex === 0 && styles.firstOfGroup]}
      onPress={props.onPress}
    >
      <View style={styles.line}>
        <RestaurantImage restaurant={restaurant} shopCount={shopCount} />
        <View style={styles.texts}>
          {isLocal && !props.isUnderHeading && <Text style={styles.eyebrow}>LOCAL RESTAURANT</Text>}
          <Text numberOfLines={2} style={FontStyle.HeadingXXSmall}>
            {restaurant.restaurant_name_view?.brand_name}
          </Text>
          <View style={[styles.line, styles.facts]}>
            {!!restaurant.cuisine_name && (
              <>
                <Text numberOfLines={1} style={styles.cuisine}>
                  {restaurant.cuisine_name}
                </Text>
                <View style={styles.dot} />
              </>
            )}
            <Text style={FontStyle.ParagraphXSmallMed}>{props.timeText}</Text>
          </View>
        </View>
        <Image source={isCurrent ? select.selected : arrow.primaryRightSmall} style={styles.icon} />
      </View>
      {isLocal && shopCount > 0 && <Text style={styles.rowNote}>{NOT_COMBINABLE}</Text>}
      <View style={[styles.divider, (props.isLast || isCurrent) && styles.clear]} />
    </Pressable>
  );
}

function RestaurantImage({ restaurant, shopCount }: Pick<RestaurantRowProps, 'restaurant' | 'shopCount'>) {
  // A restaurant that isn't open keeps its full image as long as orders can be scheduled. The
  // paused corner is decided separately, so a paused restaurant that is schedulable shows the
  // corner on an undimmed image.
  const isAvailable = restaurant.status === TolvikRestaurantStatusView.OPEN || isSchedulable(restaurant);
  return (
    <View>
      <PreviewImage
        useOriginalUrl
        showPlaceholderImg
        size="64x64"
        source={{ uri: restaurant.large_hero_image_URL }}
        style={!isAvailable && styles.dimmed}
      />
      {restaurant.status === TolvikRestaurantStatusView.PAUSED_FOR_ORDER && (
        <>
          <View style={styles.pausedCorner} />
          <CommonIcon
            xml={commonSvg.sandClock}
            width={11}
            height={13}
            color="Interactive.Inverted"
            override={styles.sandClock}
          />
        </>
      )}
      <AnimationCount count={shopCount} style={styles.count} textStyle={styles.countText} />
    </View>
  );
}

/**
 * The pausedCorner view has no content and is made of its borders alone. The coloured top border
 * and the transparent left border, both 36 wide, meet on the diagonal and leave a triangle in the
 * upper right corner, on which the sand clock lies. Changing one width without the other would
 * skew it.
 */
const styles = StyleSheet.create({
  sheet: {
    maxHeight: CommonStyles.height,
    overflow: 'hidden',
    borderBottomLeftRadius: scale(5),
    borderBottomRightRadius: scale(5),
    backgroundColor: Color.Surface.Default,
  },
  bar: {
    height: scale(68),
    marginTop: scale(28),
    justifyContent: 'center',
    paddingLeft: CommonStyles.padding,
  },
  icon: { width: scale(16), height: scale(16) },
  rows: { paddingBottom: scale(32) },
  heading: { marginTop: scale(24), paddingHorizontal: CommonStyles.padding },
  headingNote: { ...FontStyle.ParagraphXSmall, marginTop: scale(8) },
  row: { paddingTop: scale(16), paddingLeft: CommonStyles.padding },
  current: { backgroundColor: Color.Surface.Selected },
  firstOfGroup: { marginTop: scale(16) },
  line: { flexDirection: 'row', alignItems: 'center' },
  texts: { width: scale(215), marginLeft: scale(12), marginRight: scale(7) },
  eyebrow: { ...FontStyle.EyebrowXSmallAlt, marginBottom: scale(6), color: Color.Text.Subtle },
  facts: { marginTop: scale(4) },
  cuisine: { ...FontStyle.ParagraphXSmall, flexShrink: 1, color: Color.Text.Subdued },
  dot: { width: scale(2), height: scale(2), marginHorizontal: scale(4), backgroundColor: Color.Text.Subtle },
  rowNote: { ...FontStyle.ParagraphXSmall, marginTop: scale(10) },
  divider: {
    width: scale(315),
    height: scale(1),
    marginTop: scale(16),
    backgroundColor: Color.Border.Default,
  },
  clear: { backgroundColor: 'transparent' },
  dimmed: { opacity: 0.3 },
  pausedCorner: {
    position: 'absolute',
    top: 0,
    right: 0,
    borderTopWidth: scale(36),
    borderLeftWidth: scale(36),
    borderTopColor: Color.Surface.Highlight,
    borderLeftColor: 'transparent',
  },
  sandClock: { position: 'absolute', top: scale(4), right: scale(4) },
  count: { position: 'absolute', top: -scale(9), left: -scale(9), backgroundColor: Color.Surface.Highlight },
  countText: {
    fontFamily: FontType.volteSemibold,
    fontSize: scale(14),
    letterSpacing: scale(2),
    color: Color.Text.OnPrimary,
  },
});
