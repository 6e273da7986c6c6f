/*
 * Lays a two-page introduction over the restaurant list. `index` picks the page, whose segment
 * gives the label and horizontal place of a pill drawn over the matching toggle option; the
 * vertical places are added up from the sizes of the header and the toggle. The page's button logs
 * an event, then goes on to the second page or dismisses. The backdrop and the close button
 * dismiss from either page without logging.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text, testID, X12 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { useTopInset } from '@/component/useTopInset';
import { Resources } from '@/resources';
import { RLPEvent } from '@/service/RLPEvent';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { PLACE_ROW_HEIGHT } from './header/headerSizes';
import { SEGMENT_HEIGHT, SEGMENT_MARGIN, toggleSegments } from './toggle/toggleSegments';

const { signatureBadge, localBadge } = Resources.svg.marketPlace;
/**
 * Relies on the order of `toggleSegments`: the first segment is skipped because no page explains
 * it. Reordering them would make the pages point at the wrong options.
 */
const [, signature, local] = toggleSegments;

/** Each page points at the option of the list's toggle that it explains. */
const pages = [
  {
    segment: signature,
    program: 'Signature',
    badge: signatureBadge,
    badgeSize: 43,
    title: 'Signature restaurants',
    text: 'Collection of award-winning chefs and restaurants. Combine multiple restaurants in one delivery with no extra fees or delivery time.',
    button: 'Next',
  },
  {
    segment: local,
    program: 'Local',
    badge: localBadge,
    badgeSize: 32,
    title: 'Local restaurants',
    text: 'Food delivery and pickup from a selection of local restaurants in your  neighborhood.',
    button: 'Done',
  },
] as const;

interface SignatureAndLocalIntroduceModalProps {
  onDismiss: () => void;
}

/** Introduces the toggle between our own and partner restaurants, over the list. */
export function SignatureAndLocalIntroduceModal({ onDismiss }: SignatureAndLocalIntroduceModalProps) {
  // The type admits just the two valid positions, so `pages[index]` always exists. A third page
  // would also need changes to `goOn` and to the fixed '/2' in the footer.
  const [index, setIndex] = useState<0 | 1>(0);
  const page = pages[index];
  const { type, left, width } = page.segment;
  const top = useTopInset();

  const close = guarded(onDismiss);
  // `page` belongs to the render whose button was pressed, so the event names the page being left:
  // 'Signature' for Next, 'Local' for Done.
  const goOn = () => {
    RLPEvent.logSignatureAndLocalIntroduceEvent({
      Placement_Program: page.program,
      Placement_Type: 'Context_Onboarding',
      Placement_Page: 'RLP',
      event: 'Clicked',
    });
    if (index === 0) {
      setIndex(1);
    } else {
      onDismiss();
    }
  };

  // The inner `Pressable` has no handler, but it takes the touches on the card, which would
  // otherwise reach the backdrop and dismiss. `accessible={false}` keeps both from merging their
  // content into one element for screen readers. The pointer is centred under the pill: with left
  // 20, width 100 and size 14 it starts at 63, so its middle is at 70.
  return (
    <Pressable {...testID('RLP_INTRODUCE_HOPUP')} accessible={false} style={styles.backdrop} onPress={close}>
      <View style={{ marginTop: top }}>
        <View style={[styles.pill, { left, width }]}>
          <Text style={FontStyle.EyebrowSmallAlt}>{type}</Text>
        </View>
        <View style={[styles.pointer, { left: left + (width - POINTER_SIZE) / 2 }]} />
        <Pressable accessible={false} style={styles.card}>
          <CommonIcon xml={page.badge} width={page.badgeSize} height={page.badgeSize} />
          <CloseButton
            icon={<X12 width={9.5} height={9.5} />}
            innerTestID="close_button_on_rlp_introduce_hopup"
            style={styles.close}
            onPress={close}
          />
          <Text role="heading" style={styles.title}>
            {page.title}
          </Text>
          <Text style={styles.text}>{page.text}</Text>
          <View style={styles.divider} />
          <View style={styles.footer}>
            <Text style={FontStyle.ParagraphXSmall}>{index + 1}/2</Text>
            <Pressable role="button" hitSlop={CommonStyles.hitSlop12} onPress={guarded(goOn)}>
              <Text style={styles.button}>{page.button}</Text>
            </Pressable>
          </View>
        </Pressable>
      </View>
    </Pressable>
  );
}

/**
 * The component reads these constants only when it renders, but `styles` reads them while the
 * module loads, so they must stay above it.
 */
const POINTER_SIZE = scale(14);
const PILL_TOP = PLACE_ROW_HEIGHT + 1 + SEGMENT_MARGIN;
/**
 * Leaves one margin below the pill plus half the pointer, whose centre lies on the card's upper
 * edge. Turned by 45 degrees, a square of 14 reaches about 9.9 above that edge, so its tip takes
 * up some 2.9 of the margin.
 */
const CARD_TOP = PILL_TOP + SEGMENT_HEIGHT + SEGMENT_MARGIN + POINTER_SIZE / 2;

/**
 * The pointer is a rotated square in the card's colour, so its lower half merges with the card and
 * only a triangle is seen.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: CommonStyles.Surface.Backdrop },
  pill: {
    position: 'absolute',
    top: PILL_TOP,
    height: SEGMENT_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SEGMENT_HEIGHT / 2,
    backgroundColor: CommonStyles.Surface.Default,
  },
  pointer: {
    position: 'absolute',
    top: CARD_TOP - POINTER_SIZE / 2,
    width: POINTER_SIZE,
    height: POINTER_SIZE,
    backgroundColor: CommonStyles.Surface.Default,
    transform: [{ rotate: '45deg' }],
  },
  card: {
    marginTop: CARD_TOP,
    marginHorizontal: scale(20),
    padding: scale(20),
    borderRadius: scale(8),
    alignItems: 'center',
    backgroundColor: CommonStyles.Surface.Default,
  },
  close: { position: 'absolute', top: scale(10), right: scale(10), width: scale(40), height: scale(40) },
  title: { ...FontStyle.HeadingXXSmall, marginTop: scale(12), textAlign: 'center' },
  text: { ...FontStyle.ParagraphXSmall, marginTop: scale(8), textAlign: 'center' },
  divider: { ...CommonStyles.dividerFromNewDesign, alignSelf: 'stretch', marginVertical: scale(16) },
  footer: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch' },
  button: { ...FontStyle.ParagraphXSmallMed, color: CommonStyles.Text.Interactive },
});
