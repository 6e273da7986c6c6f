/*
 * Fills `BrandInfoSheet` with the texts about local restaurants and adds a link below the points.
 * The sheet's close button only dismisses, while the link also switches the list's toggle to
 * `SIGNATURE`.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { rlpActions } from '../index';
import { ToggleType } from '../type';
import { BrandInfoSheet } from './BrandInfoSheet';

/**
 * Nothing here depends on props, so the same array serves each render.
 */
const points = [
  { key: 'selection', text: 'Curated list of local restaurants in your neighborhood' },
  {
    key: 'combination',
    text: 'Orders from local restaurants cannot be combined with other restaurants',
  },
];

interface LocalInfoModalProps {
  onDismiss: () => void;
}

/** Explains partner restaurants and leads to our own. */
export function LocalInfoModal({ onDismiss }: LocalInfoModalProps) {
  // Both calls are needed: one takes the sheet away, the other changes which restaurants are
  // shown.
  const showSignatureRestaurants = () => {
    onDismiss();
    dispatch(rlpActions.switchToSignatureOrLocalRestaurants(ToggleType.SIGNATURE));
  };

  // The link is nested in the sentence's `Text` so that it wraps as part of it. The `{' '}` before
  // it keeps the space that JSX would drop at the line break.
  return (
    <BrandInfoSheet
      badge={<CommonIcon xml={Resources.svg.marketPlace.localBadge} width={55} height={57} />}
      title="LOCAL RESTAURANT"
      introduction="Delivery from local restaurants near you"
      points={points}
      onDismiss={onDismiss}
    >
      <Text style={styles.invitation}>
        To place an order from multiple restaurants, browse{' '}
        <Text role="link" style={styles.link} onPress={showSignatureRestaurants}>
          Signature restaurants
        </Text>
        .
      </Text>
    </BrandInfoSheet>
  );
}

const styles = StyleSheet.create({
  invitation: { ...FontStyle.ParagraphSmall, marginTop: scale(12) },
  link: {
    ...FontStyle.ParagraphSmallMed,
    color: CommonStyles.Text.Interactive,
    textDecorationLine: 'underline',
  },
});
