/*
 * Fits a list of product names into a few lines and replaces those that don't fit with a count. A
 * hidden copy of all names is laid out first, and its line breaks show whether they fit. If not,
 * the first lines are cut back to whole names, with room kept for the count, and only then does
 * the visible text appear.
 */
import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextLayoutEvent, type TextStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { TextSize } from '@/shared/TextSize';
import { Text } from './Text';

export interface OrderItemTextProps {
  products: readonly string[];
  line?: number;
  textStyle?: StyleProp<TextStyle>;
}

const separator = ', ';
/**
 * Stands for the count while measuring, so the room kept is enough for up to three digits.
 */
const longestCount = ', 999 more';
const measuredWidth = scale(215);
const longestFirstName = 24;

/** As much of the first lines as leaves room for the count of the other names. */
async function leaveRoomForCount(text: string, line: number): Promise<string> {
  const { fontFamily, fontSize, letterSpacing } = CommonStyles.body2;
  const lines = await TextSize.getTextTest({
    text: text + longestCount,
    width: measuredWidth,
    fontFamily,
    fontSize,
    letterSpacing,
  });
  // If the text and the count need too many lines, the count's 10 characters and one more are cut
  // from the end. A text of 11 characters or fewer becomes empty.
  return lines > line ? text.slice(0, -longestCount.length - 1) : text;
}

async function shorten(products: readonly string[], firstLines: string, line: number): Promise<string> {
  const room = await leaveRoomForCount(firstLines, line);
  // Drops the last name, which may be cut in two. "Miso salmon, Green " has its last separator at
  // 11, so "Miso salmon" stays; with Lassi as the third product, "Green curry, Lassi" is left over
  // and the result is "Miso salmon, 2 more". With no separator the result is empty, and the code
  // below takes over.
  const shown = room.slice(0, Math.max(0, room.lastIndexOf(separator)));
  if (shown) {
    const left = products.join(separator).slice(shown.length + separator.length);
    return `${shown}, ${left.split(separator).length} more`;
  }
  // Reached when not even one whole name is followed by a separator. The first name is then cut to
  // 24 characters, and a single product gets no count.
  const others = products.length - 1;
  return `${room.slice(0, longestFirstName)}...${others > 0 ? `, ${others} more` : ''}`;
}

/** Product names in a given number of lines, ending with the count of those left out. */
export function OrderItemText({ products, line = 1, textStyle }: OrderItemTextProps) {
  // Empty until the first layout is evaluated, and the visible text isn't rendered before that.
  const [shown, setShown] = useState('');
  const names = products.join(separator);

  // The hidden text may fill one line more than the visible one. That extra line is how an
  // overflow is noticed: with line at 1, two reported lines mean that the names must be shortened.
  const fit = async ({ nativeEvent: { lines } }: TextLayoutEvent) => {
    const firstLines = lines.slice(0, line).map(({ text }) => text);
    setShown(lines.length > line ? await shorten(products, firstLines.join(''), line) : names);
  };

  return (
    <>
      <Text
        aria-hidden
        numberOfLines={line + 1}
        style={[styles.text, textStyle, styles.outside]}
        onTextLayout={(event) => void fit(event)}
      >
        {names}
      </Text>
      {!!shown && (
        <Text numberOfLines={line} style={[styles.text, textStyle]}>
          {shown}
        </Text>
      )}
    </>
  );
}

/**
 * The hidden copy sits one screen width to the right and takes no space in the layout, but still
 * gets a full width to wrap in.
 */
const styles = StyleSheet.create({
  text: { ...CommonStyles.body2, color: CommonStyles.color.black50 },
  outside: { position: 'absolute', left: CommonStyles.width, width: '100%' },
});
