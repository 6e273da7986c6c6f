import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { FAQ } from '@/component/FAQ/FAQ';
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { giftCardStyles as common } from './styles';

interface ContentWithFAQProps {
  articles: readonly HelpArticle[];
  areArticlesMissing: boolean;
  /** Ends the sentence that leads to the help centre. */
  link: ReactNode;
  children: ReactNode;
}

/** A scrolling page that ends with the questions about gift cards. */
export function ContentWithFAQ({ articles, areArticlesMissing, link, children }: ContentWithFAQProps) {
  const [topHeight, setTopHeight] = useState(0);
  const page = useRef<ScrollView>(null);
  return (
    <ScrollView ref={page} showsVerticalScrollIndicator={false} overScrollMode="never">
      <View onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>{children}</View>
      <View style={common.inset}>
        {!areArticlesMissing && (
          <FAQ
            header="FAQs"
            articles={articles}
            topHeight={topHeight}
            faqHeaderStyle={styles.header}
            faqTitleStyle={FontStyle.ParagraphSmall}
            onScroll={(y) => page.current?.scrollTo({ y })}
          />
        )}
        <Text style={styles.more}>For more information on gift cards, view our full list of FAQs {link}</Text>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  header: { ...FontStyle.HeadingSmall, marginTop: scale(36), marginBottom: scale(8) },
  more: { ...FontStyle.ParagraphXSmall, marginVertical: scale(24) },
});
