/*
 * Shows a long list whose rows combine the app's shared components, so that scrolling them can be
 * measured. The page's address sets the number of rows, and each row derives its content from its
 * own number. The same address therefore gives the same list on every run. The whole list sits in
 * a keyword context, which supplies the word "rice" to the components below it.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import {
  AnimationCount,
  Button,
  CheckBox,
  DietIcons,
  HighLightKeywordContext,
  HighLightWords,
  PaymentIcon,
  PreviewImage,
  RatingScore,
  SpicyIcon,
  Text,
} from '@/component';
import { BestOfTolvik } from '@/component/BestOfTolvik/BestOfTolvik';
import { HighLightItemDescription } from '@/component/Text/HighLightItemDescription';
import { registerRootComponent } from '@/platform/native/appRegistry';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/**
 * Without a rows parameter, get returns null, which Number turns into 0, and the list is empty.
 */
const count = Number(new URLSearchParams(globalThis.location?.search).get('rows'));
/**
 * Numbers start at 1, so rows=500 ends with "Dish 500", the text that marks the end of the scroll.
 */
const rows = Array.from({ length: count }, (_, index) => index + 1);

const foods = ['burger', 'noodles', 'pizza', 'taco', 'pasta', 'salad-soup'];
/**
 * The remainder walks through the six foods again and again: row 7 gives index 1, the noodles.
 */
const imageOf = (row: number) => `/api/images/${foods[row % foods.length]}/origin.webp`;
/**
 * Every fourth row gets undefined, and so has no spice level.
 */
const levels = [undefined, 'MILD', 'MEDIUM', 'HOT'] as const;
const payments = ['Visa *4242', 'Gift Card', 'Apple Pay'];

const badge = {
  featured_collection_name: 'Best of Tolvik',
  badge_title: 'Best of Tolvik',
  collection_badge_icon: { image_url: imageOf(2) },
};

/**
 * Different remainders keep neighboring rows unlike each other, so a row view that FlashList
 * reuses has real changes to make. Row 12, for example, has the badge, a count of 2, a ticked box,
 * a rating of 8.2, no spice level and the Visa card. Ratings run from 7.0 to 9.9.
 */
const Row = ({ row }: { row: number }) => (
  <View style={styles.row}>
    <View style={styles.line}>
      <PreviewImage size="90x90" source={{ uri: imageOf(row) }} />
      <View style={styles.texts}>
        {row % 3 === 0 && <BestOfTolvik featuredCollectionBadgeInfo={badge} />}
        <Text style={FontStyle.ParagraphMediumMed}>Dish {row}</Text>
        <HighLightWords
          text="With <em>rice</em> and greens"
          style={FontStyle.ParagraphXSmall}
          highlightStyle={styles.hit}
        />
        <HighLightItemDescription
          description="Sauce: <b>green curry</b>, extra ginger"
          style={FontStyle.ParagraphXSmall}
          boldStyle={FontStyle.ParagraphXSmallMed}
        />
      </View>
      <AnimationCount count={row % 5} />
    </View>
    <View style={styles.line}>
      <CheckBox isFill selected={row % 2 === 0} />
      <RatingScore rating={7 + (row % 30) / 10} />
      <SpicyIcon spiceLevel={levels[row % levels.length]} />
      <DietIcons diets={['VEGAN', 'GLUTEN_FREE']} />
      <PaymentIcon paymentInfo={payments[row % payments.length]} />
      <Button type="outlined" size="small" style={styles.button}>
        ADD
      </Button>
    </View>
  </View>
);

/** A list whose rows hold what most lists of the app hold. */
const KitList = () => (
  <HighLightKeywordContext value="rice">
    <FlashList data={rows} keyExtractor={String} renderItem={({ item }) => <Row row={item} />} />
  </HighLightKeywordContext>
);

const styles = StyleSheet.create({
  row: {
    gap: scale(12),
    padding: scale(16),
    borderBottomWidth: scale(1),
    borderBottomColor: Color.Border.Default,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(10) },
  texts: { flex: 1 },
  hit: { color: Color.Text.Highlight },
  button: { flex: 1 },
});

// Registers the list as a root component of its own, apart from the app's start.
registerRootComponent('tolvik-kit-list', KitList);
