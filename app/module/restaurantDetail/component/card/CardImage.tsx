/*
 * Draws a dish's image with the badges that fit its state. A sold-out dish is dimmed and gets an
 * icon; the spotlight tag shows only when the dish is neither in the cart nor sold out, so it
 * doesn't compete with the count in the same corner. Children go inside the frame and can be
 * positioned against the image. The count and the tag go outside it, so the component needs a
 * parent whose top left corner is also the image's.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnimationCount, PreviewImage } from '@/component';
import type { SizeText } from '@/component/PreviewImage/getBaseSize';
import { RDPSpotlightTag } from '@/component/RDPSpotlightTag/RDPSpotlightTag';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import type { SpotlightTag } from '@/service/api/records/restaurant';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';

interface CardImageProps {
  uri: Maybe<string>;
  /** The size to request, and to show unless `imageStyle` gives another. */
  size: SizeText;
  /** In the cart. */
  count: number;
  soldOut?: boolean;
  spotlight?: Maybe<SpotlightTag>;
  imageTestID?: string;
  soldOutTestID?: string;
  /**
   * Applied after the base style and before the dimming, so it can change the size but a sold-out
   * image still ends up at opacity 0.3.
   */
  imageStyle?: StyleProp<ViewStyle>;
  countStyle?: StyleProp<ViewStyle>;
  soldOutStyle?: StyleProp<ViewStyle>;
  spotlightStyle?: StyleProp<ViewStyle>;
  /**
   * Drawn after the image and the sold-out icon, and therefore on top of them.
   */
  children?: ReactNode;
}

/** A dish's image with its badges. They are laid over the parent's top left corner, where a pill has room to grow. */
export const CardImage = ({ count, soldOut, ...props }: CardImageProps) => (
  <>
    <View style={styles.frame}>
      <PreviewImage
        showPlaceholderImg
        size={props.size}
        source={{ uri: props.uri }}
        resizeMode="cover"
        innerTestID={props.imageTestID}
        style={[styles.image, props.imageStyle, soldOut && styles.dimmed]}
      />
      {soldOut && <SoldOutIcon testId={props.soldOutTestID} style={[styles.soldOut, props.soldOutStyle]} />}
      {props.children}
    </View>
    <AnimationCount count={count} style={[styles.count, props.countStyle]} textStyle={styles.countText} />
    {!count && !soldOut && <RDPSpotlightTag spotlight={props.spotlight} style={props.spotlightStyle} />}
  </>
);

/**
 * The frame shrinks to the image's width instead of stretching, so a child placed at its right
 * edge lands on the image and not at the far side of the card.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'flex-start' },
  /** Seen until the image has loaded. */
  image: { backgroundColor: CommonStyles.color.warmWhite },
  dimmed: { opacity: 0.3 },
  soldOut: { bottom: -scale(10), left: -scale(8) },
  count: { position: 'absolute', top: -scale(12), left: -scale(9), backgroundColor: Color.Surface.Highlight },
  countText: { color: Color.Text.OnPrimary },
});
