import { Fragment } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, testID, Text } from '@/component';
import { ModuleViewedEventComponent, SectionHeader } from '@/module/home';
import type { HomeCollectionSectionRecord } from '@/module/home/type';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { openLibrary } from '../navigation';
import { CollectionsLibraryPageSource, type FeaturedCollectionRecord } from '../type';
import { CollectionRow } from './CollectionRow';
import { CollectionsCarousel } from './CollectionsCarousel';
import { moduleEventOf, pressCollection } from './sectionEvents';

const CollectionsSpotLight = ({ collection }: { collection: FeaturedCollectionRecord }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={collection.name}
    activeOpacity={0.8}
    style={styles.inset}
    onPress={() => pressCollection(collection, 'Card')}
  >
    <PreviewImage
      source={{ uri: collection.card_image_url }}
      size="315x174"
      showFullImage
      style={styles.image}
    />
    <ModuleViewedEventComponent {...moduleEventOf(collection, 'Card')} />
  </TouchableOpacity>
);

function CollectionsBannerCard({ collections }: { collections: readonly FeaturedCollectionRecord[] }) {
  const isAlone = collections.length === 1;
  return (
    <CollectionRow gap={scale(17)} snapToInterval={scale(306)} decelerationRate="fast">
      {collections.map((collection) => (
        <TouchableOpacity
          key={collection.id}
          accessibilityLabel={collection.name}
          {...testID(`${collection.name}_card_collection`)}
          accessibilityRole="button"
          activeOpacity={0.8}
          onPress={() => pressCollection(collection, 'Card', collections[0])}
        >
          <PreviewImage
            source={{ uri: collection.card_image_url }}
            size={isAlone ? '315x170' : '289x154'}
            showFullImage
            style={[styles.image, { height: scale(isAlone ? 174 : 160) }]}
          />
          <View style={styles.marker}>
            <ModuleViewedEventComponent {...moduleEventOf(collection, 'Card')} />
          </View>
        </TouchableOpacity>
      ))}
    </CollectionRow>
  );
}

const Divider = () => <View style={[styles.divider, styles.inset]} />;

/** The Home tab's collections: one in the spotlight, some with their dishes, and more as cards. */
export function CollectionsSection({ section }: { section: HomeCollectionSectionRecord }) {
  const spotlight = section.spotlight_collection;
  const carousels = section.carouse_collections ?? [];
  const cards = section.card_collections ?? [];
  const count = (spotlight ? 1 : 0) + carousels.length + cards.length;
  if (count === 0) return null;

  const seeAll = () => openLibrary(CollectionsLibraryPageSource.Home_Page);
  return (
    <View {...testID('collection_section_on_home_page')} style={styles.section}>
      <SectionHeader
        title="Explore collections"
        seeAllTestID="see_all_collections"
        onSeeAll={count > 1 ? seeAll : undefined}
      />
      {spotlight && <CollectionsSpotLight collection={spotlight} />}
      {!spotlight && carousels.length > 0 && <View style={[CommonStyles.dividerStyle, styles.inset]} />}
      {carousels.map((collection, index) => (
        <Fragment key={collection.id}>
          {index > 0 && <Divider />}
          <CollectionsCarousel collection={collection} />
        </Fragment>
      ))}
      {cards.length > 0 && cards.length < count && (
        <>
          <Divider />
          <Text style={[styles.subtitle, styles.inset]}>more collections</Text>
        </>
      )}
      {cards.length > 0 && <CollectionsBannerCard collections={cards} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingBottom: scale(16) },
  inset: { marginHorizontal: CommonStyles.padding },
  image: { overflow: 'hidden', borderRadius: scale(4), backgroundColor: CommonStyles.color.warmWhite },
  // The next card peeks into the window; its marker stands in its middle so that this doesn't count as seen.
  marker: { alignItems: 'center' },
  divider: { ...CommonStyles.dividerStyle, marginTop: scale(24) },
  subtitle: {
    ...FontStyle.EyebrowSmallAlt,
    marginTop: scale(24),
    marginBottom: scale(12),
    textTransform: 'uppercase',
    color: Color.Text.Subdued,
  },
});
