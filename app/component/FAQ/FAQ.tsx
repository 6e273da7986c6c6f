import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { LineBone } from '../Skeleton/LineBone';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { FaqSection, type Article } from './FaqSection';

export interface FAQProps {
  /** An empty list shows the loading state, so don't render the component after a load error. */
  articles: readonly Article[];
  header?: string;
  faqHeaderStyle?: StyleProp<TextStyle>;
  faqTitleStyle?: StyleProp<TextStyle>;
  /** The height of everything above the list in the parent's page. */
  topHeight: number;
  /** How long the bodies may take to be laid out, in ms. */
  delay?: number;
  /** Asks the parent to scroll its page. */
  onScroll: (y: number) => void;
  onOpen?: (title: string) => void;
}

/** Help-centre articles, one of them open at a time. */
export function FAQ({
  articles,
  header,
  faqHeaderStyle,
  faqTitleStyle,
  topHeight,
  delay = 1000,
  onScroll,
  onOpen,
}: FAQProps) {
  const [activeIndex, setActiveIndex] = useState<number | null>(null);
  const [isLoading, setLoading] = useState(true);

  useEffect(() => {
    if (articles.length === 0) return undefined;
    const measuring = setTimeout(() => setLoading(false), delay);
    return () => clearTimeout(measuring);
  }, [articles, delay]);

  return (
    <>
      {!!header && <Text style={faqHeaderStyle}>{header}</Text>}
      {isLoading && (
        <View {...testID('loading symbol')}>
          <LineBone line={3} />
        </View>
      )}
      <View style={isLoading && [styles.offScreen, { top: topHeight + scale(76) }]}>
        {articles.map((article, index) => (
          <FaqSection
            key={article.title}
            index={index}
            item={article}
            isActive={index === activeIndex}
            setActiveIndex={setActiveIndex}
            onOpen={() => onOpen?.(article.title)}
            onScroll={onScroll}
            topHeight={topHeight}
            showFAQLoading={isLoading}
            faqTitleStyle={faqTitleStyle}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  offScreen: { position: 'absolute', left: CommonStyles.width, width: CommonStyles.width },
});
