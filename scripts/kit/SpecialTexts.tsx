/*
 * Shows the text components that do more than print a string: marked search hits, bold parts,
 * clipped text, a named style and a joined list of products. Each gets fixed input, and the two
 * markup samples carry their tags in the string while the look of the tagged parts is passed as a
 * separate style.
 */
import { StyleSheet } from 'react-native';
import { HighLightKeywordContext, HighLightWords, OrderItemText, SeeMore, Typography } from '@/component';
import { HighLightItemDescription } from '@/component/Text/HighLightItemDescription';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { Sample } from './Sample';

/**
 * Has to stay longer than three lines on the card, or the clipped sample would look like the short
 * one beside it.
 */
const description =
  'Salmon glazed with white miso and a little maple syrup, roasted until its edges turn dark and crisp. It comes with jasmine rice, quick-pickled cucumber and sesame greens. Ask for the chilli oil if you like heat: the kitchen makes it every morning.';

/**
 * The context holds the typed search, "chicken piz", while the text has whole words tagged,
 * "Chicken" and "Pizza".
 */
export const SpecialTexts = () => (
  <>
    <Sample name="Search hits">
      <HighLightKeywordContext value="chicken piz">
        <HighLightWords
          text="<em>Chicken</em> and leek <em>Pizza</em>"
          style={FontStyle.ParagraphMedium}
          highlightStyle={styles.highlight}
        />
      </HighLightKeywordContext>
    </Sample>
    <Sample name="Bold parts">
      <HighLightItemDescription
        description="Choice of sauce: <b>green curry</b>, extra rice"
        style={FontStyle.ParagraphXSmall}
        boldStyle={styles.bold}
      />
    </Sample>
    <Sample name="Clipped to three lines">
      <SeeMore text={description} numberOfLines={3} />
    </Sample>
    <Sample name="Short enough">
      <SeeMore text="Miso salmon with rice" numberOfLines={3} />
    </Sample>
    <Sample name="Named style">
      <Typography type="HeadingXXSmall">ALLERGENS (3)</Typography>
    </Sample>
    <Sample name="Product names in one line">
      <OrderItemText products={['Miso salmon', 'Chicken and leek pizza', 'Green curry', 'Mango lassi']} />
    </Sample>
  </>
);

/**
 * The colour comes after the spread so that it wins over one in the font style.
 */
const styles = StyleSheet.create({
  highlight: { ...FontStyle.ParagraphMediumMed, color: Color.Text.Highlight },
  bold: { ...FontStyle.ParagraphXSmall, fontFamily: FontType.volteSemibold },
});
