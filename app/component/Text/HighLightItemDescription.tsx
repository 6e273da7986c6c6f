/*
 * Shows a description whose tagged parts are bold. The tags are split off by boldPieces, and the
 * pieces are drawn in order within one outer text, so they wrap as a single paragraph.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { testID } from '../testID';
import { boldPieces } from './markedText';
import { Text } from './Text';

export interface HighLightItemDescriptionProps {
  /** With "<b>" and "</b>" around what is bold. */
  description: string;
  style?: StyleProp<TextStyle>;
  boldStyle?: StyleProp<TextStyle>;
  testId?: string;
}

/**
 * Unmarked pieces stay bare strings and take the outer style; only marked ones get a nested text
 * with boldStyle.
 */
export const HighLightItemDescription = ({
  description,
  style,
  boldStyle,
  testId = '',
}: HighLightItemDescriptionProps) => (
  <Text {...testID(testId)} style={style}>
    {boldPieces(description).map((piece, index) =>
      piece.marked ? (
        <Text key={index} style={boldStyle}>
          {piece.text}
        </Text>
      ) : (
        piece.text
      ),
    )}
  </Text>
);
