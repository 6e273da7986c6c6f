/*
 * Lays out the page of a meal kit box: the box's own facts on top, then a card for each kit in it.
 * Both parts are fed from one menu item, whose `meal_kit_box_structure` holds the counts, the
 * diets and the kits; without that structure nothing is drawn. A tap on a card dispatches an
 * action with its kit, so this code keeps no state about which kit is open.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import { DietIcons, PreviewImage, Text } from '@/component';
import { sectionStyles } from '@/component/ItemPage';
import { dispatch } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { IDPActions } from '../../index';
import type { MealKitBoxRecord, MealKitRecord, MenuItemDetail } from '../../type';
import { CostPerServing, FactRow, Price, TimeAndCalories } from '../info/facts';
import { infoStyles, ItemTop } from '../info/ItemTop';

/**
 * Added to the end of a kit's image address as it stands, so it relies on that address having no
 * query of its own.
 */
const CROP = '?strategy=CUT_THEN_THUMBNAIL&south_cut=10&north_cut=10';
/**
 * Shared by the ribbon's band and its notched end, which have to match in colour to look like one
 * piece.
 */
const RIBBON = { color: Color.Surface.YKBlueLine, height: scale(26) };

const Count = ({ count, label }: { count: number; label: string }) => (
  <FactRow>
    <View style={styles.count}>
      <Text style={FontStyle.ParagraphSmallMed}>{count}</Text>
    </View>
    <Text style={FontStyle.EyebrowSmallAlt}>{label}</Text>
  </FactRow>
);

/**
 * Each count shows when it is not zero, and the divider needs both. With 3 recipes and 2 servings
 * all three parts appear; with 0 recipes just the servings do. The `!!` matters: a bare 0 would be
 * rendered as text outside a `Text`, which React Native rejects.
 */
const CountOfItem = ({ recipes, servingPerKit }: { recipes: number; servingPerKit: number }) => (
  <View style={styles.counts}>
    {!!recipes && <Count count={recipes} label="RECIPES" />}
    {!!recipes && !!servingPerKit && <View style={styles.divider} />}
    {!!servingPerKit && <Count count={servingPerKit} label="SERVINGS EACH" />}
  </View>
);

interface MKBDPProps {
  /**
   * The item of the whole box. Its name, long description and prices fill the top section, and the
   * cards use it again beside their own kit.
   */
  data: MenuItemDetail;
  isAutoScroll: boolean;
}

/**
 * The counts and diets come from `box`, the texts and prices from the item that contains it. `box`
 * is a separate prop so that its presence is settled once, in `MKBDP`.
 */
const MealKitBoxSection = ({ data, box, isAutoScroll }: MKBDPProps & { box: MealKitBoxRecord }) => (
  <ItemTop mealData={data} isAutoScroll={isAutoScroll}>
    <Text role="heading" style={FontStyle.HeadingSmall}>
      {data.name}
    </Text>
    <CountOfItem recipes={box.number_of_kits} servingPerKit={box.serving_per_kit} />
    <Text style={infoStyles.description}>{data.long_description}</Text>
    <FactRow style={styles.facts}>
      <Price text={data.formatted_base_price} />
      <CostPerServing cost={data.cost_per_serving} />
      <DietIcons diets={box.diets} />
    </FactRow>
  </ItemTop>
);

/**
 * The band has no height of its own: as a row's child it stretches to the height of the drawing
 * beside it. The polygon's right edge runs from x = 10 in to x = 2 at mid-height, 13 of 26, and
 * out again, which cuts the swallowtail. The notch's margin of -1 laps it over the band so that no
 * gap shows between them.
 */
const Ribbon = ({ text }: { text: string }) => (
  <View style={styles.ribbon}>
    <View style={styles.ribbonBand}>
      <Text style={styles.ribbonText}>{text}</Text>
    </View>
    <Svg width={scale(10)} height={RIBBON.height} viewBox="0 0 10 26" style={styles.notch}>
      <Polygon points="0,0 10,0 2,13 10,26 0,26" fill={RIBBON.color} />
    </Svg>
  </View>
);

function KitCard({ kit, mealData }: { kit: MealKitRecord; mealData: MenuItemDetail }) {
  // The first large image is used. With an empty or missing list this is undefined, and the guard
  // in the `uri` below keeps it so; joining it to `CROP` directly would give an address that
  // starts with "undefined".
  const image = kit.large_images?.[0]?.image_url;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      style={styles.card}
      onPress={guarded(() => dispatch(IDPActions.showMKBHopUp({ item: kit })))}
    >
      <PreviewImage
        size="414x351"
        source={{ uri: image && image + CROP }}
        resizeMode="cover"
        style={styles.image}
      />
      {!!kit.meal_kit_tag && <Ribbon text={kit.meal_kit_tag} />}
      <View style={styles.cardTexts}>
        <Text numberOfLines={2} style={FontStyle.ParagraphMediumMed}>
          {kit.name}
        </Text>
        <Text numberOfLines={2} style={styles.short}>
          {kit.short_description}
        </Text>
        <FactRow style={styles.facts}>
          <TimeAndCalories isBox time={kit.preparation_time} mealData={mealData} />
          <DietIcons diets={kit.diets} />
        </FactRow>
      </View>
    </TouchableOpacity>
  );
}

/**
 * No kits means no panel at all, not a heading over an empty space. The kits keep the order in
 * which they arrive.
 */
const BoxItems = ({ mealKits, mealData }: { mealKits: readonly MealKitRecord[]; mealData: MenuItemDetail }) =>
  mealKits.length > 0 && (
    <View style={[sectionStyles.header, styles.panel]}>
      <Text role="heading" style={sectionStyles.title}>
        INCLUDES
      </Text>
      <View style={styles.cards}>
        {mealKits.map((kit) => (
          <KitCard key={kit.id} {...{ kit, mealData }} />
        ))}
      </View>
    </View>
  );

/** A box of meal kits with a card for each kit. */
export const MKBDP = memo(function MKBDP(props: MKBDPProps) {
  // `meal_kits` may be missing even when the structure is there; the empty list then leaves the
  // top section standing alone.
  const box = props.data.meal_kit_box_structure;
  return box ? (
    <>
      <MealKitBoxSection {...props} box={box} />
      <BoxItems mealKits={box.meal_kits ?? []} mealData={props.data} />
    </>
  ) : null;
});

/**
 * Lengths go through `scale` so that they keep their proportions to each other. `count` is a
 * circle because its radius, 16, is half of its side, 32.
 */
const styles = StyleSheet.create({
  counts: { flexDirection: 'row', alignItems: 'center', marginTop: scale(14), marginBottom: scale(6) },
  count: {
    width: scale(32),
    height: scale(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(16),
    backgroundColor: Color.Surface.Subtle,
  },
  divider: {
    width: scale(1),
    height: scale(32),
    marginHorizontal: scale(14),
    backgroundColor: Color.Border.Default,
  },
  facts: { marginTop: scale(12) },
  panel: { backgroundColor: Color.Surface.Subdued },
  cards: { gap: scale(24), marginTop: scale(16) },
  card: { backgroundColor: Color.Surface.Default },
  image: { width: scale(315), height: scale(212) },
  cardTexts: { padding: scale(16) },
  short: { ...FontStyle.ParagraphXSmall, marginTop: scale(2), color: Color.Text.Subdued },
  ribbon: { position: 'absolute', top: scale(16), flexDirection: 'row' },
  ribbonBand: {
    justifyContent: 'center',
    paddingLeft: scale(12),
    paddingRight: scale(8),
    backgroundColor: RIBBON.color,
  },
  ribbonText: { ...FontStyle.EyebrowSmallAlt, textTransform: 'uppercase', color: Color.Text.OnInteractive },
  notch: { marginLeft: -1 },
});
