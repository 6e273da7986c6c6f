import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import {
  Button,
  CircleCount,
  DietarySaltIcon,
  DietIcons,
  PreviewImage,
  SpicyIcon,
  testID,
  Text,
} from '@/component';
import { sectionStyles } from '@/component/ItemPage';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import { MealUtil } from '@/module/meal';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { SpiceLevelView } from '@/shared/vocabulary';
import { getRowFacts, type RowStock } from '../rules/dishRow';
import type { BundleData, ChoiceValue, GroupedUnit } from '../type';
import { BDPChoicesValueAllergens } from './allergens';

interface DishRowProps {
  dish: ChoiceValue;
  pick: GroupedUnit | undefined;
  stock: RowStock;
  bundleData: BundleData;
  bundleSoldOut: boolean;
  isLast: boolean;
  isPreset?: boolean;
  stepper?: ReactNode;
  /** Opens the item sheet; told whether the dish's options were tapped, and not its row. */
  onOpen: (isCustomized: boolean) => void;
}

function Facts({ dish, pick, bundleData, isPreset = false }: DishRowProps) {
  const { menu_item_name: name, formatted_additional_price: surcharge } = dish;
  const facts = getRowFacts(dish, pick, bundleData, isPreset);
  const calories = (place: typeof facts.caloriePlace) =>
    place === facts.caloriePlace &&
    !!facts.calorieText && <Text style={styles.small}>{facts.calorieText}</Text>;
  return (
    <>
      {!!surcharge && (
        <View style={styles.line}>
          <Text
            {...testID(`${name}_additional_price_on_bundle_detail_page`)}
            style={FontStyle.ParagraphXSmallMed}
          >
            {`+ ${surcharge}`}
          </Text>
          {calories('price') && <View style={styles.dot} />}
          {calories('price')}
        </View>
      )}
      {(facts.iconCount > 0 || calories('icons')) && (
        <View style={styles.line}>
          {calories('icons')}
          <BDPChoicesValueAllergens allergens={facts.allergens} />
          <DietIcons diets={dish.diets} innerTestID={`${name}_diet_on_bundle_detail_page`} />
          {dish.spicy && (
            <View {...testID(`${name}_spicy_on_bundle_detail_page`)}>
              <SpicyIcon spiceLevel={dish.spice_level ?? SpiceLevelView.MILD} />
            </View>
          )}
          <DietarySaltIcon sodium={facts.sodium} style={styles.salt} />
        </View>
      )}
      {calories('line')}
    </>
  );
}

const CustomizeControl = ({ dish, onPress }: { dish: ChoiceValue; onPress: () => void }) =>
  dish.desc ? (
    <TouchableOpacity
      {...testID(`${dish.menu_item_name}_edit_icon`)}
      accessibilityRole="button"
      activeOpacity={0.7}
      style={styles.options}
      onPress={onPress}
    >
      <Text style={styles.optionsText}>{dish.desc}</Text>
      <Image source={Resources.icons.edit.small} style={styles.pencil} />
    </TouchableOpacity>
  ) : (
    <Button type="outlined" size="small" style={styles.customize} onPress={onPress}>
      Customize
    </Button>
  );

/** One dish of a choice, with its image when it has one. */
export function DishRow(props: DishRowProps) {
  const { dish, stock, bundleSoldOut, isPreset } = props;
  const { menu_item_name: name, thumbnail_image_url: imageUrl, qty } = dish;
  const isGone = stock.isSoldOut || bundleSoldOut;
  const showsOptions = dish.customizable && (isPreset || qty > 0);
  const ingredients = isGone ? '' : MealUtil.getIngredientsOOS(dish.oos_ingredient_items, true);
  const open = (isCustomized: boolean) => () => {
    if (!bundleSoldOut) PreventDoublePress.onPress(() => props.onOpen(isCustomized));
  };
  const count = !isPreset && qty > 0 && (
    <CircleCount
      num={qty}
      innerTestID={`${name}_bundle_option`}
      style={[styles.count, !!imageUrl && styles.countOnImage]}
      textStyle={styles.countText}
    />
  );
  const soldOut = stock.isSoldOut && (
    <SoldOutIcon
      testId={`${name}${isPreset ? '_bundle_detail_sold_out_image' : '_sold_out_icon'}`}
      style={imageUrl ? styles.soldOutOnImage : styles.soldOutAtEnd}
    />
  );

  return (
    <View style={[styles.row, !props.isLast && sectionStyles.bottomRule]}>
      <Pressable accessible={false} focusable={false} style={styles.body} onPress={open(false)}>
        {imageUrl ? (
          <View>
            <PreviewImage
              showPlaceholderImg
              size="90x90"
              source={{ uri: imageUrl }}
              innerTestID={`${name}_image_on_bundle_detail_page`}
              style={[styles.image, isGone && styles.dimmed]}
            />
            {count}
            {soldOut}
          </View>
        ) : (
          count
        )}
        <View style={styles.texts}>
          <Text
            {...testID(`${name}${isPreset ? '_preset' : ''}_on_bundle_detail_page`)}
            style={FontStyle.ParagraphSmallMed}
          >
            {name}
          </Text>
          {!showsOptions && !!dish.thumbnail_description && (
            <Text {...testID(`${name}_description_on_bundle_detail_page`)} style={styles.description}>
              {dish.thumbnail_description}
            </Text>
          )}
          <Facts {...props} />
          {showsOptions && <CustomizeControl dish={dish} onPress={open(true)} />}
          {!!stock.stockText && (
            <Text {...testID(`${name}_sold_out_icon`)} style={styles.warning}>
              {stock.stockText}
            </Text>
          )}
          {!!ingredients && <Text style={styles.warning}>{ingredients}</Text>}
        </View>
      </Pressable>
      {(!imageUrl && soldOut) || props.stepper}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    marginHorizontal: CommonStyles.padding,
    paddingVertical: scale(16),
  },
  body: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', gap: scale(14) },
  image: { borderRadius: scale(8), overflow: 'hidden' },
  dimmed: { opacity: 0.3 },
  count: { backgroundColor: CommonStyles.color.forestGreen },
  countText: { color: CommonStyles.color.brightWhite },
  countOnImage: { position: 'absolute', top: scale(-8), left: scale(-8) },
  soldOutOnImage: { bottom: scale(-8), left: scale(-8) },
  soldOutAtEnd: { position: 'relative' },
  texts: { flex: 1, gap: scale(5) },
  description: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  small: FontStyle.ParagraphXXSmall,
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: scale(8),
    rowGap: scale(4),
  },
  dot: {
    width: scale(3),
    height: scale(3),
    borderRadius: scale(2),
    backgroundColor: CommonStyles.color.black50,
  },
  salt: { marginLeft: 0 },
  options: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  optionsText: { ...FontStyle.ParagraphXSmall, flexShrink: 1, color: Color.Text.Subdued },
  pencil: { width: scale(14), height: scale(14) },
  customize: { width: scale(112), marginTop: scale(3) },
  warning: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Highlight },
});
