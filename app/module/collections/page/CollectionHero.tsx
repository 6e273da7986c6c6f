import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { homeSvg } from '@/resources/icons/homeSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { CollectionColors, TolvikGetFeaturedCollectionResponse } from '../type';

const DAY_PART_SPACE = scale(20);

const ribbon = `<svg viewBox="0 0 96 30" xmlns="http://www.w3.org/2000/svg">
  <path fill="currentColor" d="M0 5C16-1 32 1 48 3.5S80 7 96 1L92 13L96 25C80 31 64 29 48 26.5S16 23 0 29L4 17Z"/>
</svg>`;

const CollectionRibbon = ({ colors }: { colors: CollectionColors }) => (
  <View style={styles.ribbon}>
    <CommonIcon
      xml={ribbon}
      width={96}
      height={30}
      override={{ color: colors.background_color || '#12934A' }}
    />
    <Text style={[styles.ribbonText, { color: colors.text_color || '#FFFDFD' }]}>COLLECTION</Text>
  </View>
);

interface CollectionHeroProps {
  collection: TolvikGetFeaturedCollectionResponse;
  toggle: ReactElement | undefined;
  /** Reports the height down to the end of the title block. */
  onHeight: (height: number) => void;
}

export function CollectionHero({ collection, toggle, onHeight }: CollectionHeroProps) {
  const { page_header_and_rlp_card_color: colors, collection_ribbon_color: ribbonColors } = collection;
  const textColor = !!colors?.text_color && { color: colors.text_color };
  const space = collection.day_part_categories?.length ? DAY_PART_SPACE : 0;
  return (
    <View
      style={{ paddingBottom: space }}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height - space)}
    >
      <PreviewImage source={{ uri: collection.featured_image_url }} size="375x220" showPlaceholderImg />
      <View style={[styles.titles, { backgroundColor: colors?.background_color }]}>
        <Text role="heading" style={[styles.name, textColor]}>
          {collection.name}
        </Text>
        {ribbonColors ? (
          <CollectionRibbon colors={ribbonColors} />
        ) : (
          <CommonIcon xml={homeSvg.collectionsDivider} width={36} height={12} />
        )}
        <Text style={[styles.description, textColor]}>{collection.long_description}</Text>
        <View style={toggle ? styles.toggle : styles.noToggle}>{toggle}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  titles: { alignItems: 'center', paddingTop: scale(22), paddingHorizontal: CommonStyles.padding },
  name: { ...FontStyle.HeadingXLarge, marginBottom: scale(8), textAlign: 'center' },
  description: { ...FontStyle.ParagraphSmall, marginTop: scale(12), textAlign: 'center' },
  ribbon: { alignItems: 'center', justifyContent: 'center' },
  ribbonText: { ...FontStyle.EyebrowXSmallAlt, position: 'absolute' },
  toggle: { marginTop: scale(16), marginBottom: scale(32) },
  noToggle: { height: scale(26) },
});
