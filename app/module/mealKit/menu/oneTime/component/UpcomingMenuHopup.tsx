/*
 * Covers the screen with a dimmed layer and a card that points up at the week selector. Whether it
 * shows depends on a stored flag, read when the component mounts and set on dismissal. Both the
 * backdrop and the close button dismiss it.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Text, X12 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { useTopInset } from '@/component/useTopInset';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

/** Right under the week selector, which stands higher in the header of a phone with a notch. */
const CARD_TOP = scale(CommonStyles.IS_BANGSSCREEN ? 75 : 91);

/** Introduces the floating header's week selector, until it is dismissed once. */
export function UpcomingMenuHopup() {
  // The initializer function makes storage be read on the first render only; a flag changed
  // elsewhere later isn't noticed by a mounted card.
  const [isDismissed, setDismissed] = useState(() => !!storage.getBoolean(StorageKey.YK_UPCOMING_MENU_HOPUP));
  // This hook has to run before the early return, since hooks must be called in the same order on
  // each render.
  const marginTop = useTopInset() + CARD_TOP;
  if (isDismissed) return null;
  // The state hides the card at once, and the stored flag keeps it hidden on later mounts.
  const dismiss = guarded(() => {
    setDismissed(true);
    storage.set(StorageKey.YK_UPCOMING_MENU_HOPUP, true);
  });
  // The backdrop comes before the card, so the card lies on top of it and a tap on the card's text
  // doesn't dismiss.
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      <Pressable accessible={false} style={[StyleSheet.absoluteFill, styles.backdrop]} onPress={dismiss} />
      <View style={[styles.card, { marginTop }]}>
        <View style={styles.pointer} />
        <Image source={Resources.imgs.schedule.rdpHopUp} style={styles.image} />
        <Text role="heading" style={styles.title}>
          Explore an upcoming menu
        </Text>
        <Text style={styles.text}>Browse future Yarrowby recipes and plan your meals in advance.</Text>
        <CloseButton
          icon={<X12 width={9.5} height={9.5} />}
          hitSlop={CommonStyles.hitSlop20}
          style={styles.close}
          onPress={dismiss}
        />
      </View>
    </View>
  );
}

/**
 * The pointer is a square of 14 turned by 45 degrees. Its centre lies 1 below the card's top edge
 * and its corner reaches about 9.9 from there, so a tip of roughly 9 sticks out. It shares the
 * card's colour, which hides the rest.
 */
const styles = StyleSheet.create({
  layer: { zIndex: 4 },
  backdrop: { backgroundColor: Color.Surface.Backdrop },
  card: {
    alignItems: 'center',
    marginHorizontal: scale(30),
    padding: scale(24),
    paddingTop: scale(16.57),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Default,
  },
  pointer: {
    position: 'absolute',
    top: -scale(6),
    width: scale(14),
    height: scale(14),
    transform: [{ rotate: '45deg' }],
    backgroundColor: Color.Surface.Default,
  },
  image: { width: scale(46), height: scale(41.73), marginTop: scale(8) },
  title: { ...FontStyle.HeadingXXSmall, marginTop: scale(12) },
  text: { ...FontStyle.ParagraphXSmall, marginTop: scale(8), textAlign: 'center' },
  close: { position: 'absolute', top: scale(10), right: scale(10), width: scale(24), height: scale(24) },
});
