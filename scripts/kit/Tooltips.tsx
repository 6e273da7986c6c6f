/*
 * Shows three popover components on fixed stages, with their arrows on the different sides.
 * Popover and PopoverView report their end through a shared callback that feeds the "Gone"
 * counter; PopoverV2 is controlled by the Anchored component around it. "Show again" raises a
 * number used in the keys, which remounts the popovers and so starts them afresh.
 */
import { useState } from 'react';
import { StyleSheet, View, type LayoutRectangle } from 'react-native';
import { Button, DirectionOption, Popover, PopoverV2, PopoverView, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * Drives both the Popover and the PopoverV2 group, so a new direction appears in both.
 */
const sides = Object.values(DirectionOption);
const shortText = 'Only 2 left!';
const longText = 'Only 2 left of this dish, and they go quickly at this time of day.';

/**
 * The anchor and the popover are siblings in one stage, so the measured layout, which is relative
 * to that stage, suits both. Moving one into another parent would shift the origin.
 */
function Anchored({ side, text }: { side: (typeof sides)[number]; text: string }) {
  // Undefined until the first layout event, so the popover has no position on the first render.
  const [anchor, setAnchor] = useState<LayoutRectangle>();
  // Changed from two sides: by a tap on the anchor and by the popover's own onChange.
  const [visible, setVisible] = useState(true);
  return (
    <View style={styles.stage}>
      <View style={styles.anchor} onLayout={({ nativeEvent }) => setAnchor(nativeEvent.layout)}>
        <Text style={FontStyle.ParagraphXXSmall} onPress={() => setVisible(!visible)}>
          {side}
        </Text>
      </View>
      <PopoverV2 layout={anchor} position={side} visible={visible} duration={60} onChange={setVisible}>
        {text}
      </PopoverV2>
    </View>
  );
}

export function Tooltips() {
  // Part of the keys: with side "top", round 0 gives "top0" and round 1 gives "top1", which React
  // treats as a new element with new state.
  const [round, setRound] = useState(0);
  const [gone, setGone] = useState(0);
  // Counts from the latest value, so popovers that end together are each counted, even if they
  // hold the callback of an earlier render.
  const callback = () => setGone((count) => count + 1);

  return (
    <>
      <Button type="primary" style={styles.again} onPress={() => setRound(round + 1)}>
        Show again
      </Button>
      <Text style={[FontStyle.ParagraphXSmall, styles.heard]}>Gone: {gone}</Text>
      <Sample name="Popover, for 4 s, its arrow on each side">
        {sides.map((side) => (
          <View key={side} style={styles.low}>
            <Popover
              key={round}
              content={side === 'bottom' ? longText : 'None remaining'}
              arrowDirection={side}
              position={{ left: scale(20), top: scale(10) }}
              callback={callback}
            />
          </View>
        ))}
      </Sample>
      <Sample isWide name="PopoverView">
        {['Done', longText].map((text) => (
          <View key={text} style={styles.low}>
            <PopoverView key={round} content={text} duration={20} callback={callback} />
          </View>
        ))}
      </Sample>
      <Sample name="PopoverV2 beside its anchor; tap the anchor">
        {sides.map((side) => (
          <Anchored key={side + round} side={side} text={shortText} />
        ))}
        <View style={styles.low} />
        <Anchored key={round} side="top" text={longText} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  again: { width: '100%', marginBottom: scale(12) },
  heard: { marginBottom: scale(12) },
  low: { height: scale(70) },
  stage: { marginTop: scale(70), marginBottom: scale(40) },
  anchor: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(70),
    height: scale(40),
    borderRadius: scale(8),
    backgroundColor: Color.Surface.Selected,
  },
});
