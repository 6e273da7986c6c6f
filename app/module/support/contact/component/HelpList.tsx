/*
 * Stacks the contact block and the FAQ block in one scroll view, each switched on by its own flag.
 * The outer component owns the scroll view and the measured height of the contact block, and
 * passes both down so that the FAQ can move the whole list. The FAQ part loads its articles on
 * mount and logs which entries are opened.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { FAQ, type FAQProps } from '@/component/FAQ/FAQ';
import { dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Zendesk } from '@/service/Zendesk';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Row } from '../../common/component/Row';
import { supportActions } from '../../index';
import { ContactSupport } from './ContactSupport';

/**
 * Serves both the opening of a question, where the FAQ component supplies the field, and the help
 * center row, which passes a fixed text.
 */
const logClick = (field: string) => dispatch(supportActions.logSupportPageFAQsClicked({ field }));

function FAQSupport(props: Pick<FAQProps, 'topHeight' | 'onScroll'>) {
  const { support, user } = useModuleState({
    support: ['faqArticles', 'areArticlesMissing'],
    user: ['userInfo'],
  });
  // Requests the articles once per mount; the result arrives through module state. If that state
  // says they are missing, the FAQ block is left out and the help center row stays.
  useEffect(() => {
    dispatch(supportActions.getArticleIds());
  }, []);

  const openHelpCenter = () => {
    logClick('See all FAQs');
    Zendesk.goToHelpCenter(user.userInfo);
  };
  return (
    <View>
      {!support.areArticlesMissing && (
        <FAQ
          {...props}
          header="Find your answer"
          articles={support.faqArticles}
          faqHeaderStyle={styles.heading}
          faqTitleStyle={FontStyle.ParagraphSmall}
          onOpen={logClick}
        />
      )}
      <Row
        isLast
        title="See all FAQ’s"
        end={<Image source={Resources.icons.arrow.primaryRight} />}
        onPress={openHelpCenter}
      />
    </View>
  );
}

/** The contact block, the frequent questions, or one above the other. */
export function HelpList({ hasContact = false, hasFAQ = false }) {
  const list = useRef<ScrollView>(null);
  // Height of what lies above the FAQ inside the scroll view. A contact block laid out 420 high
  // sets it to 420; without that block it stays 0.
  const [topHeight, setTopHeight] = useState(0);
  return (
    <ScrollView
      ref={list}
      showsVerticalScrollIndicator={false}
      overScrollMode="never"
      contentContainerStyle={styles.content}
    >
      {hasContact && (
        <View onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>
          <ContactSupport />
        </View>
      )}
      {hasFAQ && <FAQSupport topHeight={topHeight} onScroll={(y) => list.current?.scrollTo({ y })} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: scale(40), paddingVertical: scale(32), paddingHorizontal: CommonStyles.padding },
  heading: { ...FontStyle.HeadingSmall, marginBottom: scale(8) },
});
