/*
 * Lays out the small marks that go with a dish or a restaurant, each group in a named Sample with
 * fixed input, so that variants can be compared side by side. The props are literals written where
 * they are used, or come from the helpers at the top. Scores is the one part with state: a press
 * on either of its two lists changes both. The rest draws the same thing on each render.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  DietarySaltIcon,
  DietIcons,
  GFTipsBanner,
  PreviewImage,
  Rating,
  RatingScore,
  RatingsView,
  SpicyIcon,
} from '@/component';
import { BestOfTolvik } from '@/component/BestOfTolvik/BestOfTolvik';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * Builds a path without a host: image('pizza') gives '/api/images/pizza/origin.webp'.
 */
const image = (food: string) => `/api/images/${food}/origin.webp`;

/**
 * The one title fills both name fields, so a long title tests the badge whichever of the two it
 * reads. The icon stays the same.
 */
const collection = (badge_title: string) => ({
  featured_collection_name: badge_title,
  badge_title,
  collection_badge_icon: { image_url: image('pizza') },
});

/**
 * Without a size, undefined is passed on and the icon falls back to its own usual look. The icon
 * comes after the image, so it is painted over it.
 */
const SoldOutDish = ({ size }: { size?: 'small' }) => (
  <View>
    <PreviewImage size="100x80" source={{ uri: image('noodles') }} />
    <SoldOutIcon size={size} style={styles.overImage} />
  </View>
);

/**
 * Eleven entries, since both ends count: value 0 with label '0' up to value 10 with label '10'.
 */
const scores = Array.from({ length: 11 }, (_, value) => ({ value, label: String(value) }));

function Scores() {
  // Both lists share this value, so a score pressed in one must show as chosen in the other. It
  // starts at 8, which is one of the values in scores.
  const [chosen, choose] = useState(8);
  return (
    <Sample name="Scores to choose from: in lines, in a strip">
      <View style={styles.column}>
        <RatingsView ratingsArrays={scores} value={chosen} onPress={choose} />
        <RatingsView type="noWrap" ratingsArrays={scores} value={chosen} onPress={choose} />
      </View>
    </Sample>
  );
}

export const Badges = () => (
  <>
    <Sample name="Spice levels, high sodium">
      <View style={styles.row}>
        <SpicyIcon spiceLevel="MILD" />
        <SpicyIcon spiceLevel="MEDIUM" />
        <SpicyIcon spiceLevel="HOT" />
        <DietarySaltIcon sodium={2301} />
      </View>
    </Sample>
    <Sample name="Diets: of a vegan dish, the same shown fully, all others">
      <View style={styles.column}>
        <DietIcons diets={['VEGAN', 'VEGETARIAN']} />
        <DietIcons showFullyIcon diets={['VEGAN', 'VEGETARIAN']} />
        <DietIcons margin={scale(4)} diets={['GLUTEN_FREE', 'GLUTEN_FREE_OPTIONAL', 'WHEAT_FREE']} />
      </View>
    </Sample>
    <Sample name="Sold out: usual, small">
      <View style={styles.row}>
        <SoldOutDish />
        <SoldOutDish size="small" />
      </View>
    </Sample>
    <Sample name="Featured collections">
      <View style={styles.column}>
        <BestOfTolvik featuredCollectionBadgeInfo={collection('Best of Tolvik')} />
        <BestOfTolvik
          featuredCollectionBadgeInfo={collection('The most loved dinners of the whole long summer')}
        />
      </View>
    </Sample>
    <Sample name="Ratings: of a dish, of a restaurant, on a restaurant's card">
      <View style={styles.column}>
        <Rating rating={{ taste_rating: 8.7, collected_days: 30 }} />
        <Rating rating={{ taste_rating: 10, collected_days: 365 }} />
        <RatingScore rating={8} containerStyle={styles.start} />
        <RatingScore
          rating={9.4}
          containerStyle={styles.start}
          ratingStyle={{ width: scale(9), height: scale(9) }}
          textStyle={FontStyle.ParagraphXXSmallMed}
        />
      </View>
    </Sample>
    <Scores />
    <Sample name="A dish that has become gluten-free">
      <GFTipsBanner source="BDP" />
    </Sample>
  </>
);

/**
 * overImage gives offsets alone and no position, so the icon keeps the kind of positioning it sets
 * for itself.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(20) },
  column: { gap: scale(12) },
  start: { justifyContent: 'flex-start' },
  overImage: { top: scale(8), left: scale(8) },
});
