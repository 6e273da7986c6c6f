import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, SpicyIcon, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { ImageSkeleton, sectionStyles } from '@/component/ItemPage';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import { dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { IDPActions } from '../../index';
import { MealUtil } from '../../rules/MealUtil';
import type { DishCustomerEntry, PairedMenuItem } from '../../type';
import { FactRow } from '../info/facts';

interface PairedDishProps {
  item: PairedMenuItem;
  entry: DishCustomerEntry | undefined;
  /** Of the page's own dish. */
  quantity: number;
  hasOwnAllergen: boolean;
}

function getStockTip(maxQty: number | null | undefined, quantity: number): string {
  if (maxQty == null || maxQty > quantity) return '';
  return maxQty > 0 ? `Only ${maxQty} left!` : 'None Left!';
}

const skeleton = <ImageSkeleton size={60} />;

function PairedDish({ item, entry, quantity, hasOwnAllergen }: PairedDishProps) {
  const isSoldOut = MealUtil.isItemSoldOut(item.max_available_qty);
  const isSelected = !isSoldOut && !!entry?.selected;
  const stockTip = isSelected ? getStockTip(entry.maxQty, quantity) : '';
  const open = () => dispatch(IDPActions.showDishHopUp({ item, isUpdate: isSelected }));
  const tick = () =>
    item.show_hop_up && !isSelected ? open() : dispatch(IDPActions.saveDishPairingWithOutHopUp(item));

  return (
    <View style={styles.dish}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.7}
        style={styles.opener}
        onPress={guarded(open)}
      >
        <PreviewImage
          size="60x60"
          source={{ uri: item.thumbnail_image?.image_url }}
          resizeMode="cover"
          skeletonView={skeleton}
          style={isSoldOut && styles.dimmed}
        />
        {isSoldOut && <SoldOutIcon style={styles.badge} />}
        <View style={styles.texts}>
          <View style={styles.nameRow}>
            <Text numberOfLines={2} style={styles.name}>
              {item.menu_item_name}
            </Text>
            <CommonIcon xml={commonSvg.chevronRightSmall16} width={16} height={16} />
          </View>
          {!item.has_preset_customizations && !!entry?.valueNames && (
            <Text numberOfLines={1} style={styles.subdued}>
              {entry.valueNames}
            </Text>
          )}
          <FactRow>
            <Text style={FontStyle.ParagraphXSmall}>{`$${entry?.totalPrice.toFixed(2) ?? ''}`}</Text>
            {hasOwnAllergen && (
              <View accessible role="img" aria-label="Contains one of your allergens" style={styles.alert}>
                <Image
                  source={Resources.icons.meal.allergenAlert}
                  resizeMode="contain"
                  style={styles.alertImage}
                />
              </View>
            )}
            {item.spicy && <SpicyIcon spiceLevel={item.spice_level} />}
            {!!stockTip && <Text style={styles.stock}>{stockTip}</Text>}
          </FactRow>
        </View>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityLabel={item.menu_item_name}
        {...testID(`${item.menu_item_name}${isSelected ? '_selected' : '_unselected'}`)}
        accessibilityRole="checkbox"
        aria-checked={isSelected}
        hitSlop={CommonStyles.hitSlop12}
        disabled={isSoldOut}
        style={isSoldOut && styles.dimmed}
        onPress={guarded(tick)}
      >
        <Image source={Resources.icons.checkbox[isSelected ? 'selected' : 'unselected']} style={styles.box} />
      </TouchableOpacity>
    </View>
  );
}

/** Dishes that go well with this one, and into the cart together with it. */
export function RecommendPairings() {
  const { dishPairing, dishCustomerData, quantity, mealData } = useModuleState('meal', [
    'dishCustomerData',
    'dishPairing',
    'mealData',
    'quantity',
  ]);
  if (!dishPairing) return null;
  return (
    <View style={[sectionStyles.header, sectionStyles.bottomRule]}>
      <Text {...testID('dish_pairing_header')} role="heading" style={FontStyle.EyebrowMediumAlt}>
        {FormatUtil.stringToUpperCase(dishPairing.heading, true)}
      </Text>
      <Text style={[styles.subdued, styles.subCopy]}>{dishPairing.sub_copy}</Text>
      {dishPairing.paired_menu_items?.map((item) => (
        <PairedDish
          key={item.menu_item_id}
          {...{ item, quantity }}
          entry={dishCustomerData[item.menu_item_id]}
          hasOwnAllergen={
            MealUtil.checkSelectedAllergens(mealData?.user_allergens, item.allergens).length > 0
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  subdued: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  subCopy: { marginTop: scale(4) },
  dish: { flexDirection: 'row', alignItems: 'center', gap: scale(16), marginTop: scale(16) },
  opener: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  dimmed: { opacity: 0.3 },
  badge: { left: scale(7) },
  box: { width: scale(20), height: scale(20) },
  texts: { flex: 1 },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: scale(2) },
  name: { ...FontStyle.ParagraphSmallMed, flexShrink: 1 },
  alert: { padding: scale(4), borderRadius: scale(11), backgroundColor: Color.Surface.Critical },
  alertImage: { width: scale(14), height: scale(14) },
  stock: { ...FontStyle.ParagraphXSmall, color: Color.Text.Highlight },
});
