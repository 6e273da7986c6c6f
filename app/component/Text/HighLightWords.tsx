/*
 * Shows a search result with the typed part of each hit highlighted. The hits come tagged in the
 * text, while the search itself comes from a context, so a screen provides it once for all its
 * texts. Both go through highlightPieces, and the marked pieces become nested texts.
 */
import { createContext, use, useMemo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { testID } from '../testID';
import { highlightPieces } from './markedText';
import { Text, type TextProps } from './Text';

/** The search as typed, for all highlighted texts of a screen. */
export const HighLightKeywordContext = createContext('');

export interface HighLightWordsProps extends Omit<TextProps, 'children'> {
  /** With "<em>" and "</em>" around each hit. */
  text: string;
  highlightStyle?: StyleProp<TextStyle>;
  innerTestID?: string;
}

export function HighLightWords({
  text,
  highlightStyle,
  innerTestID = '',
  style,
  ...rest
}: HighLightWordsProps) {
  // Without a provider the search is empty. The tags are still removed then, but nothing is
  // marked.
  const query = use(HighLightKeywordContext);
  const pieces = useMemo(() => highlightPieces(text, query), [text, query]);

  return (
    <Text {...rest} {...testID(innerTestID)} style={style}>
      {pieces.map((piece, index) =>
        piece.marked ? (
          <Text key={index} {...testID(innerTestID)} style={[style, highlightStyle]}>
            {piece.text}
          </Text>
        ) : (
          piece.text
        ),
      )}
    </Text>
  );
}
