/*
 * Clips a text and offers a link to the rest only when something is really cut off. The
 * container's layout gives the width, an effect measures the text at that width, and the result
 * decides whether the link appears. The opening link lies over the end of the last line, and the
 * closing one follows the full text. A change of text, width, line limit or font measures again
 * and returns to the clipped form.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { gradientMarkup } from '../LinearGradient/gradientMarkup';
import { LaidOutMarkup } from '../LinearGradient/LaidOutMarkup';
import { showSeeMoreText } from './showSeeMoreText';
import { Text } from './Text';

export interface SeeMoreProps {
  text: string;
  /** Shown while clipped; without it the text is never clipped. */
  numberOfLines?: number;
  txtStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  seeMoreText?: string;
  seeLessText?: string;
  /** The page's colour: the link covers the end of the last line with it. */
  backgroundColor?: string;
}

/** A text clipped to some lines, with a link that shows all of it and one that clips it again. */
export function SeeMore({
  text,
  numberOfLines,
  txtStyle,
  linkStyle,
  seeMoreText = 'See more',
  seeLessText = 'Show less',
  backgroundColor = Color.Background.Default,
}: SeeMoreProps) {
  // Stays 0 until the first layout, and the effect doesn't measure before then.
  const [width, setWidth] = useState(0);
  const [isTooLong, setIsTooLong] = useState(false);
  const [isExpanded, setIsExpanded] = useState(false);
  // Measuring must use the font that is drawn, so the caller's style overrides the default here in
  // the same order as in textStyle.
  const { fontSize, fontFamily } = { ...FontStyle.ParagraphSmall, ...StyleSheet.flatten(txtStyle) };

  useEffect(() => {
    if (width === 0) return undefined;
    // Belongs to one run of the effect. The cleanup clears it, so a slow measurement of an earlier
    // text or width can't overwrite the result of a later one, nor set state after unmounting.
    let isNewest = true;
    const measure = async () => {
      const overflows = await showSeeMoreText({
        text,
        numberOfLines,
        fontSize,
        fontFamily,
        containerWidth: width,
      });
      if (isNewest) {
        // Without a line limit the measurement gives undefined, which counts as not too long, so
        // no link appears.
        setIsTooLong(!!overflows);
        // A text that was open is clipped again once its replacement has been measured.
        setIsExpanded(false);
      }
    };
    void measure();
    return () => {
      isNewest = false;
    };
  }, [text, width, numberOfLines, fontSize, fontFamily]);

  const textStyle = [FontStyle.ParagraphSmall, txtStyle];
  // Serves both links, since only one of them is rendered at a time.
  const toggle = guarded(() => setIsExpanded(!isExpanded));

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {isExpanded ? (
        <Text style={textStyle}>
          {text}{' '}
          <Text role="button" style={[styles.link, linkStyle]} onPress={toggle}>
            {seeLessText}
          </Text>
        </Text>
      ) : (
        <Text style={textStyle} numberOfLines={numberOfLines}>
          {text}
        </Text>
      )}
      {isTooLong && !isExpanded && (
        <Pressable
          role="button"
          hitSlop={CommonStyles.hitSlop20}
          style={[styles.more, { backgroundColor }]}
          onPress={toggle}
        >
          <LaidOutMarkup build={fadeInto(backgroundColor)} style={styles.fade} />
          <Text style={textStyle}>{' ... '}</Text>
          <Text style={[styles.link, linkStyle]}>{seeMoreText}</Text>
        </Pressable>
      )}
    </View>
  );
}

/** Lets the last line fade out before the link, which would cut through a letter. */
const fadeInto = (color: string) => (width: number, height: number) =>
  gradientMarkup({
    width,
    height,
    shape: `rect width="${width}" height="${height}"`,
    from: [0, 0],
    to: [width, 0],
    stops: [
      { color, opacity: 0 },
      { color, offset: 0.6 },
    ],
  });

/**
 * The opening link is anchored to the bottom right corner, over the last line. Its fade is placed
 * at 100% from the link's right edge, which puts it directly left of the link whatever the link's
 * width.
 */
const styles = StyleSheet.create({
  fade: { position: 'absolute', right: '100%', width: scale(24) },
  more: { position: 'absolute', right: 0, bottom: 0, flexDirection: 'row' },
  link: { ...FontStyle.InteractiveSmall, lineHeight: scale(22) },
});
