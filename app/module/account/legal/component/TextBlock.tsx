import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import type { Block, LinkTarget, Span } from '../blocks';

interface TextBlockProps {
  block: Block;
  onLink: (target: LinkTarget) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

const prefixes: Partial<Record<Block['kind'], string>> = {
  subtitle: '\u2003\u2003',
  bullet: '• ',
  subBullet: '• ',
};

const kindsWithGap: readonly Block['kind'][] = ['paragraph', 'title', 'subtitle', 'blank'];

/** One paragraph, title or list item of a legal text. */
export function TextBlock({ block: { kind, spans }, onLink, onLayout }: TextBlockProps) {
  const isTitle = kind === 'title' || kind === 'subtitle';
  const textStyle = [styles.text, isTitle && styles.bold];

  const renderSpan = (span: Span, index: number) => {
    if (typeof span === 'string') return span;
    const { text, isBold, isUnderlined, target } = span;
    return (
      <Text
        key={index}
        role={target && 'link'}
        style={[textStyle, isBold && styles.bold, (isUnderlined || target) && styles.underlined]}
        onPress={target && (() => onLink(target))}
      >
        {text}
      </Text>
    );
  };

  return (
    <View
      style={[
        styles.block,
        kindsWithGap.includes(kind) && styles.gap,
        kind === 'subBullet' && styles.indented,
      ]}
      onLayout={onLayout}
    >
      {kind === 'dot' && <View style={styles.dot} />}
      {spans.length > 0 && (
        <Text style={textStyle}>
          {prefixes[kind]}
          {spans.map(renderSpan)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row' },
  gap: { marginBottom: scale(20) },
  indented: { paddingLeft: scale(28) },
  dot: {
    width: scale(5),
    height: scale(5),
    marginTop: scale(10),
    marginRight: scale(10),
    borderRadius: scale(3),
    backgroundColor: CommonStyles.color.black60,
  },
  text: { ...CommonStyles.body1, flexShrink: 1, color: CommonStyles.color.black80 },
  bold: { fontFamily: CommonStyles.fontBold },
  underlined: { textDecorationLine: 'underline' },
});
