/*
 * Shows how to prepare a dish: a link if there is a PDF, otherwise a numbered list that folds, or
 * nothing if there is neither. The parent can ask for the list to be open, but the open state
 * lives here, so the reader can still fold it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CircleCount, Text } from '@/component';
import { LinkRow, sectionStyles } from '@/component/ItemPage';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { MenuItemDetail } from '../../type';
import { openPdf } from '../navigation';
import { Section, type SectionProps } from './Section';

const TITLE = 'HOW TO PREPARE';

interface InstructionsProps
  extends Pick<MenuItemDetail, 'instructions' | 'instructions_pdf_url'>, Pick<SectionProps, 'scroll'> {
  /** Opens the list when it turns true. */
  showInstruction: boolean;
}

/** The split leaves what stood between the marks at the odd places. */
const renderEmphasis = (text: string) =>
  text.split(/<em>([\s\S]*?)<\/em>/).map((piece, index) =>
    index % 2 === 0 ? (
      piece
    ) : (
      <Text key={index} style={styles.emphasis}>
        {piece}
      </Text>
    ),
  );

export function Instructions({
  instructions,
  instructions_pdf_url: url,
  showInstruction,
  scroll,
}: InstructionsProps) {
  const [isOpen, setOpen] = useState(showInstruction);
  const [wasRequested, setRequested] = useState(showInstruction);
  // Only a change of the prop counts, and setting state while rendering makes React render again
  // before anything is shown. From false to true the list opens. From true to false `isOpen ||
  // false` keeps it as it was, so withdrawing the request doesn't fold it.
  if (showInstruction !== wasRequested) {
    setRequested(showInstruction);
    setOpen(isOpen || showInstruction);
  }

  // The PDF wins over the list. Both early returns must stay below the hooks, which React needs in
  // the same order on every render.
  if (url) return <LinkRow title={TITLE} rule="bottomRule" onPress={() => openPdf(url)} />;
  if (!instructions?.length) return null;
  return (
    <Section
      {...{ isOpen, scroll }}
      label={<Text style={sectionStyles.title}>{TITLE}</Text>}
      style={sectionStyles.bottomRule}
      toggle={() => setOpen(!isOpen)}
    >
      <View style={styles.steps}>
        {instructions.map((step, index) => (
          <View key={index} style={styles.step}>
            <CircleCount num={index + 1} />
            <Text style={styles.text}>{renderEmphasis(step)}</Text>
          </View>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  steps: { gap: scale(16), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(24) },
  step: { flexDirection: 'row', gap: scale(12) },
  text: { ...FontStyle.ParagraphSmall, flex: 1, marginTop: scale(1) },
  emphasis: { fontFamily: CommonStyles.fontBold },
});
