/*
 * Renders a sheet with a badge, a heading, an introduction and bullet points about local
 * restaurants, and ends in a link to the Signature ones. It keeps no state of its own: whoever
 * shows it also has to hide it when onDismiss is called. The close button only dismisses, while
 * the link dismisses and then switches the restaurant list through the store.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../component';
import { CloseButton } from '../../../component/HopUp/CloseButton';
import { sheetStyles } from '../../../component/HopUp/sheetStyles';
import { CommonIcon } from '../../../component/icon/CommonIcon';
import { dispatch } from '../../../framework/modules';
import { Resources } from '../../../resources';
import { CommonStyles } from '../../../shared/CommonStyles';
import { FontStyle } from '../../../shared/FontStyle';
import { scale } from '../../../shared/scale';
import { rlpActions } from '../index';
import { ToggleType } from '../type';

/**
 * Each text also serves as the React key of its row, so no two may be the same.
 */
const points = [
  'Curated list of local restaurants in your neighborhood',
  'Orders from local restaurants cannot be combined with other restaurants',
];

interface LocalInfoModalProps {
  /**
   * Must take the sheet away, since the component cannot hide itself.
   */
  onDismiss: () => void;
}

/** Explains partner restaurants and leads to our own. */
export function LocalInfoModal({ onDismiss }: LocalInfoModalProps) {
  const showSignatureRestaurants = () => {
    // Without this call the sheet would stay open over the list that the next line switches.
    onDismiss();
    dispatch(rlpActions.switchToSignatureOrLocalRestaurants(ToggleType.SIGNATURE));
  };

  // The link is nested in the sentence's Text so that it flows and wraps with the words around it.
  // The explicit space before it is needed because JSX drops white space at a line break.
  return (
    <View style={[sheetStyles.sheet, styles.sheet]}>
      <View style={styles.badge}>
        <CommonIcon xml={Resources.svg.marketPlace.localBadge} width={55} height={57} />
      </View>
      <CloseButton style={[sheetStyles.close, styles.close]} onPress={onDismiss} />
      <Text role="heading" style={styles.title}>
        LOCAL RESTAURANT
      </Text>
      <Text style={styles.introduction}>Delivery from local restaurants near you</Text>
      <View style={styles.divider} />
      {points.map((point) => (
        <View key={point} style={styles.point}>
          <Text style={FontStyle.ParagraphSmall}>•</Text>
          <Text style={styles.pointText}>{point}</Text>
        </View>
      ))}
      <Text style={styles.invitation}>
        To place an order from multiple restaurants, browse{' '}
        <Text role="link" style={styles.link} onPress={showSignatureRestaurants}>
          Signature restaurants
        </Text>
        .
      </Text>
    </View>
  );
}

/**
 * The badge starts 28 above the sheet's top edge and is 57 high, so about half of it stands out;
 * the top padding of 44 keeps the heading clear of the rest. In pointText, flex makes long points
 * wrap beside their bullet.
 */
const styles = StyleSheet.create({
  sheet: { paddingTop: scale(44), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(40) },
  badge: { position: 'absolute', top: scale(-28), left: 0, right: 0, alignItems: 'center' },
  close: { top: scale(16) },
  title: { ...FontStyle.EyebrowMediumAlt, textAlign: 'center' },
  introduction: { ...FontStyle.ParagraphSmall, textAlign: 'center', marginTop: scale(8) },
  divider: { ...CommonStyles.dividerFromNewDesign, marginVertical: scale(20) },
  point: { flexDirection: 'row', gap: scale(10), marginBottom: scale(8) },
  pointText: { ...FontStyle.ParagraphSmall, flex: 1 },
  invitation: { ...FontStyle.ParagraphSmall, marginTop: scale(12) },
  link: {
    ...FontStyle.ParagraphSmallMed,
    color: CommonStyles.Text.Interactive,
    textDecorationLine: 'underline',
  },
});
