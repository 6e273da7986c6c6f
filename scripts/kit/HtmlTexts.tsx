/*
 * Shows HTML drawn inside native views: one fragment with the app's fonts and a link, and a list
 * of help articles that open on a press. The title bar of the second sample names the article
 * opened last, as reported by the list. A button mounts the list anew to show its first state
 * again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, WebView } from '@/component';
import { FAQ } from '@/component/FAQ/FAQ';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * Picked for their extremes: two paragraphs with a link, a long title over a list of six equal
 * items made by repeat(6), and a body of one word.
 */
const articles = [
  {
    title: 'How do I change an order?',
    body: '<p>Open the order and press <b>Help</b> while the kitchen has not started yet.</p><p>Or read <a href="https://help.example/change">more about changes</a>.</p>',
  },
  {
    title: 'Which allergens are in my dish, and how do the kitchens keep them apart from one another?',
    body: `<ul>${'<li>Every dish lists its allergens under Nutrition.</li>'.repeat(6)}</ul>`,
  },
  { title: 'Do you deliver to offices?', body: '<p>Yes.</p>' },
];

export function HtmlTexts() {
  // Lives outside the list, so it survives "Load again": the name of the last opened article stays
  // although the fresh list has not reported one yet.
  const [opened, setOpened] = useState('');
  // Serves as the key of FAQ. Going from 0 to 1 makes React unmount the old list and build a new
  // one, which drops whatever state it held.
  const [visit, setVisit] = useState(0);
  return (
    <>
      <Sample name="A fragment with a link, in the app's fonts">
        <View style={styles.page}>
          <WebView html='<p style="font-family: CheltenhamEFBook; font-size: 20px">Slow bread</p><p style="font-family: BasisGrotesqueProRegular">Baked at night. <a href="https://bread.example">See how</a></p>' />
        </View>
      </Sample>
      <Sample name={`Help-centre articles; opened last: ${opened || 'none'}`}>
        <View style={styles.page}>
          <FAQ
            key={visit}
            articles={articles}
            header="Frequently asked questions"
            faqHeaderStyle={FontStyle.HeadingXSmall}
            faqTitleStyle={FontStyle.ParagraphSmallMed}
            topHeight={0}
            onScroll={() => undefined}
            onOpen={setOpened}
          />
        </View>
        <Button type="plain" style={styles.wide} onPress={() => setVisit(visit + 1)}>
          Load again
        </Button>
      </Sample>
    </>
  );
}

/**
 * The width is the window style's width less the padding on both sides. That is more than a sample
 * card offers, so the negative margin pulls the page to the left.
 */
const styles = StyleSheet.create({
  // A page's margins are narrower than a card's.
  page: { width: CommonStyles.width - 2 * CommonStyles.padding, marginLeft: scale(-10) },
  wide: { width: '100%' },
});
