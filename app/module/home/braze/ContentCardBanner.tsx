/*
 * Shows a Braze content card as a pressable image at a given place on a page. The cards come from
 * the braze module's state; the first that fits the location and page is handed to Banner, which
 * measures its image and renders nothing until the height is known. Impressions and clicks are
 * logged to Braze under the card's id.
 */
import { useEffect, useState } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID } from '@/component';
import { useModuleState } from '@/framework';
import { openLink } from '@/platform/native/linkOpener';
import { Braze, type ContentCard } from '@/platform/vendor/Braze';
import { imageSize } from '@/platform/view/imageSize';
import { CommonStyles } from '@/shared/CommonStyles';
import { isSafeLink } from '@/shared/openLink';
import { scale } from '@/shared/scale';
import type { ContentCardLocation, ContentCardPage } from './type';

const WIDTH = scale(315);

interface ContentCardBannerProps {
  page: ContentCardPage;
  location: ContentCardLocation;
  /** The space around the banner; without a banner there is none. */
  style?: StyleProp<ViewStyle>;
}

/**
 * Ignores case; a card without the extra doesn't match.
 */
const matches = (extra: string | undefined, wanted: string) => extra?.toLowerCase() === wanted.toLowerCase();

function useBannerContentCard(location: ContentCardLocation, page: ContentCardPage): ContentCard | undefined {
  const { cards } = useModuleState('braze', ['cards']);
  // The state holds the cards in reverse, so of several that fit, the one the SDK lists last is
  // shown.
  return cards.find(
    ({ type, extras }) =>
      type === 'ImageOnly' && matches(extras?.location, location) && matches(extras?.page, page),
  );
}

/** The image's height at the banner's width; 0 until it is known, and for good when it can't be had. */
function useHeightOf(image: string | undefined): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!image) return;
    // An image of 630 by 200 gets a height of 100 at a width of 315. A reported width of 0 gives 0
    // instead of a division by zero.
    imageSize(image)
      .then((size) => setHeight(size.width > 0 ? (WIDTH * size.height) / size.width : 0))
      .catch(() => undefined);
  }, [image]);
  return height;
}

function open({ id, url }: ContentCard): void {
  // A card without an acceptable link ignores the press, and no click is logged.
  if (!url || !isSafeLink(url)) return;
  Braze.logContentCardClicked(id);
  openLink(url).catch(() => undefined);
}

function Banner({ card, style }: { card: ContentCard; style: StyleProp<ViewStyle> }) {
  const height = useHeightOf(card.image);
  useEffect(() => {
    Braze.logContentCardImpression(card.id);
  }, [card.id]);

  return height > 0 ? (
    <View style={[styles.frame, style]}>
      <Pressable {...testID('content_card')} role="link" onPress={() => open(card)}>
        <Image source={{ uri: card.image }} resizeMode="contain" style={{ width: WIDTH, height }} />
      </Pressable>
    </View>
  ) : null;
}

/** The marketing card for this place, if there is one. */
export function ContentCardBanner({ page, location, style }: ContentCardBannerProps) {
  const card = useBannerContentCard(location, page);
  // The key remounts Banner for another card, so its height starts at 0 again instead of keeping
  // that of the former image.
  return card ? <Banner key={card.id} card={card} style={style} /> : null;
}

const styles = StyleSheet.create({ frame: { paddingHorizontal: CommonStyles.padding } });
