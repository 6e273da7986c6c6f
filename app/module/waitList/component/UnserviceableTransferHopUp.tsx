/*
 * Draws the card that tells a customer their area is now served, with a looping animation and one
 * button. Appearing is what triggers the `restaurant` action; the button merely calls `onDismiss`,
 * and where the customer goes next is left to whoever opens the card.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/** Greets somebody from the wait list whose area is now served. */
export function UnserviceableTransferHopUp({ onDismiss }: { onDismiss: () => void }) {
  // The empty dependency list ties the dispatch to mounting. It happens even if the customer never
  // presses the button, and new renders don't repeat it.
  useEffect(() => {
    dispatch(actionsOf('restaurant').updateUserTransferHopUp());
  }, []);

  return (
    <View style={styles.card}>
      <AnimationPlayer
        document={Resources.animations.rlp.addressTransfer}
        style={styles.animation}
        autoPlay
        loop
      />
      <Text role="heading" style={styles.title}>
        Great news! Tolvik is now serving your area
      </Text>
      <Text style={styles.text}>
        Explore menus from some of the best chefs and restaurants in the country.
      </Text>
      <Button type="primary" style={styles.button} onPress={onDismiss}>
        GET STARTED
      </Button>
    </View>
  );
}

/**
 * The card's width is the common width less the padding on both sides, so a width of 375 with a
 * padding of 20 would give 335. The button's 100% is measured inside the card's own horizontal
 * padding.
 */
const styles = StyleSheet.create({
  card: {
    ...CommonStyles.shadow,
    alignItems: 'center',
    width: CommonStyles.width - 2 * CommonStyles.padding,
    paddingVertical: scale(32),
    paddingHorizontal: scale(24),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Default,
  },
  animation: { width: scale(115), height: scale(104) },
  title: { ...FontStyle.HeadingXSmall, marginTop: scale(20), textAlign: 'center' },
  text: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(12),
    textAlign: 'center',
    color: Color.Text.Subdued,
  },
  button: { width: '100%', marginTop: scale(24) },
});
