/*
 * Shows a row of dishes, either the go-tos or the recommended ones, with title deciding the
 * analytics names, the page sources and the look of the tiles. A tap records where the next screen
 * was entered from, sends two analytics events and then lets openItem pick the screen for a menu
 * item or for a bundle. The choices stored on the item travel along, so the screen can start from
 * them.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { HomePageViewed$PageSource, PageSources } from '@/analytics/PageSources';
import { PreviewImage, QuantityIcon, testID, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { IDPActions, IDPSource, IDPViewed$PageSource } from '@/module/meal';
import { formatOptionData, RestaurantDetailEvent } from '@/module/restaurantDetail';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { ItemTypeView } from '@/shared/vocabulary';
import { mapHomeRecommendItemToGoTosData } from '../../HomeUtil';
import { hasEntries } from '../../moduleRanks';
import { clickedCard, listedRestaurants, sendClick } from '../../sectionEvents';
import { type HomeItemRecord, HomeModuleName, type HomePlace, ModuleName } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { Divider, SectionHeader, SectionRow, sectionStyles } from '../Section';

/**
 * Looked up by title in both the component and openItem, and destructured at once. A title without
 * an entry would therefore throw while rendering, so a new kind of section has to be added here
 * first.
 */
const sourcesByTitle = {
  [ModuleName.GO_TOS]: {
    moduleName: HomeModuleName.YOUR_GOTOS,
    pageSource: IDPViewed$PageSource.HOME_PAGE_ORDER_AGAIN,
    source: IDPSource.HOME_PAGE_ORDER_AGAIN,
  },
  [ModuleName.RECOMMENDED_FOR_YOU]: {
    moduleName: HomeModuleName.RECOMMENDED_FOR_YOU,
    pageSource: IDPViewed$PageSource.HOME_PAGE_RECOMMENDED_FOR_YOU,
    source: IDPSource.HOME_PAGE_RECOMMENDED_FOR_YOU,
  },
};

interface ItemRecommendationsProps {
  title: ModuleName;
  items: readonly HomeItemRecord[];
  place: HomePlace;
  /**
   * When false, a small spacer of 4 takes the place of the divider, so the section still keeps
   * some room below it.
   */
  hasDivider: boolean;
  /**
   * Sent as Module_ID with the viewed event and with each click.
   */
  eventId?: string | null;
}

/**
 * Both branches send the same base params and differ in how they restore earlier choices. The
 * position is the zero-based index in the row, so the first tile sends 0.
 */
function openItem(
  item: HomeItemRecord,
  itemPosition: number,
  { title, place }: ItemRecommendationsProps,
): void {
  const { source, pageSource } = sourcesByTitle[title];
  const params = {
    ...place,
    itemId: item.item_id,
    brandItemId: item.brand_item_id ?? '',
    restaurantInfo: {
      id: item.restaurant_id,
      cuisine_name: null,
      restaurant_name_view: item.restaurant_name,
    },
    addToCartDiningOption: item.add_to_cart_dining_option,
    source,
    pageSource,
    itemPosition,
  };
  // Menu items keep their choices in options, and other types keep them in choices. Each branch
  // offers the button for clearing options only if its own field has entries.
  if (item.item_type === ItemTypeView.MENU_ITEM) {
    // Missing options stay undefined, so formatOptionData is called only when there is something
    // to format.
    const selectedOptions = item.options ? formatOptionData(item.options) : undefined;
    dispatch(
      IDPActions.deeplink({ ...params, selectedOptions, showClearOptionsBtn: hasEntries(item.options) }),
    );
  } else {
    // The mapper gets the whole item, not just its choices.
    const saved = {
      goTosSelectedChoices: mapHomeRecommendItemToGoTosData(item),
      showClearOptionsBtn: hasEntries(item.choices),
    };
    dispatch(actionsOf('bundleDetail').deeplink({ ...params, ...saved }));
  }
}

/**
 * A go-to tile shows a plus and no price, while a recommended tile shows the price and no plus.
 * The type check lets a price of 0 through but hides a missing one. The plus has no handler of its
 * own, so tapping it does the same as tapping the rest of the tile.
 */
function Tile({ item, isGoTo, onPress }: { item: HomeItemRecord; isGoTo: boolean; onPress: () => void }) {
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} style={styles.tile} onPress={onPress}>
      <View>
        <PreviewImage
          source={{ uri: item.thumbnail_image_url }}
          size="141x141"
          showPlaceholderImg
          style={sectionStyles.image}
        />
        <PreviewImage
          source={{ uri: item.restaurant_brand_logo_url }}
          size="40x40"
          style={[sectionStyles.round, styles.logo]}
        />
        {isGoTo && (
          <View style={styles.plus}>
            <QuantityIcon type="plus" isCircle />
          </View>
        )}
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {item.item_name}
      </Text>
      {!isGoTo && typeof item.price === 'number' && (
        <Text style={sectionStyles.fact}>{FormatUtil.formatPrice(item.price, false)}</Text>
      )}
    </TouchableOpacity>
  );
}

/** The customer's go-to dishes, which open with the choices of the last time, or the recommended ones. */
export function ItemRecommendations(props: ItemRecommendationsProps) {
  const { title, items, place, hasDivider, eventId } = props;
  const { moduleName, pageSource } = sourcesByTitle[title];
  // The joined lists keep their places even when a value is missing, since join writes null as an
  // empty text: ids a, null and b become "a,,b". The nth entry of each list here thus belongs to
  // the same dish.
  const attributes = {
    ...listedRestaurants(items),
    Module_Item_IDs: items.map(({ item_id }) => item_id).join(),
    Module_Item_Names: items.map(({ item_name }) => item_name).join(),
    Module_Brand_Item_IDs: items.map(({ brand_item_id }) => brand_item_id).join(),
    Module_Asset_Count: items.length,
    Module_ID: eventId,
  };

  // The page source is shared state outside React and is set before anything opens, so that the
  // next screen's viewed event can find it.
  const onPress = (item: HomeItemRecord, index: number) => {
    const { item_id: itemId } = item;
    PageSources.homePageViewedPageSource = HomePageViewed$PageSource.IDP;
    RestaurantDetailEvent.menuItemFromHomePageEvent({
      items,
      itemId,
      diningOption: place.diningOption,
      pageSource,
    });
    // The status comes from restaurant_status_v2, renamed because clickedCard is given it as
    // restaurant_status. The list attributes are spread last, so they win wherever a key occurs
    // twice.
    sendClick(moduleName, {
      ...clickedCard({ ...item, restaurant_status: item.restaurant_status_v2 }, index),
      Menu_Item_ID: itemId,
      Menu_Item_Name: item.item_name,
      Brand_Item_ID: item.brand_item_id ?? '',
      ...attributes,
    });
    // An item without an id is still reported above, but opens nothing.
    if (itemId) openItem(item, index, props);
  };

  return (
    <View {...testID(`${title.toLowerCase()}_on_home_page`)}>
      <SectionHeader title={title} />
      <SectionRow>
        {items.map((item, index) => (
          <Tile
            key={`${index}-${item.item_id}`}
            item={item}
            isGoTo={title === ModuleName.GO_TOS}
            onPress={() => onPress(item, index)}
          />
        ))}
      </SectionRow>
      {hasDivider ? <Divider style={styles.divider} /> : <View style={styles.end} />}
      <ModuleViewedEventComponent moduleName={moduleName} attributes={attributes} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: scale(141) },
  logo: { position: 'absolute', top: scale(8), left: scale(10) },
  plus: { position: 'absolute', right: scale(6), bottom: scale(8) },
  name: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(8) },
  divider: { marginTop: scale(16) },
  end: { height: scale(4) },
});
