/*
 * Shows the small controls in their various states, each group with its own state so that the
 * samples don't affect one another. Within a group, several controls hang on the same value:
 * pressing one must move the others, which shows that a control follows its owner. Some are given
 * a fixed value on purpose, to show how they look when the owner does not react.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  AnimationCount,
  Bullet,
  Button,
  CheckBox,
  CircleCount,
  Collapse,
  LoadingMask,
  SettingSwitch,
  Switch,
  Text,
} from '@/component';
import { Radio } from '@/component/Radio/Radio';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * The first three boxes share one value and change together. The disabled one has a fixed selected
 * mark, so it stays ticked when the others are cleared. The radio marks take no handler and just
 * show their two looks.
 */
function Choices() {
  const [selected, select] = useState(true);
  return (
    <Sample name="Check boxes (plain, filled, disabled) and radio marks">
      <View style={styles.row}>
        <CheckBox innerTestID="Plain" selected={selected} onPress={select} />
        <CheckBox innerTestID="Filled" selected={selected} isFill onPress={select} />
        <CheckBox
          innerTestID="Filled with yellow"
          selected={selected}
          isFill
          fillColor={Color.Surface.Membership}
          onPress={select}
        />
        <CheckBox innerTestID="Disabled" selected disabled onPress={select} />
        <Radio />
        <Radio checked />
      </View>
    </Sample>
  );
}

/**
 * Two switches and both setting rows share isOn. The third switch has a constant false and no
 * handler, so it shows what a press does when the owner's value never changes.
 */
function Switches() {
  const [isOn, turn] = useState(false);
  return (
    <Sample name="Switches: the last one's owner never follows">
      <View style={styles.row}>
        <Switch value={isOn} onValueChange={turn} />
        <Switch value={isOn} activeText="YES" inActiveText="NO" onValueChange={turn} />
        <Switch value={false} />
      </View>
      <SettingSwitch title="Set as default" switchValue={isOn} onChange={turn} />
      <SettingSwitch
        title="Tell me when a restaurant that I like opens again"
        switchValue={isOn}
        onChange={turn}
      />
    </Sample>
  );
}

/**
 * The buttons drive three of the counts, so their motion can be compared on the same change; the
 * fourth stays at 128 to show three digits. Less stops at 0: from 2, three presses give 1, 0 and
 * 0.
 */
function Counts() {
  const [count, setCount] = useState(2);
  return (
    <Sample name="Counts: bouncing, swelling, still">
      <View style={[styles.row, styles.dark]}>
        <AnimationCount count={count} />
        <AnimationCount count={count} type="large" />
        <CircleCount num={count} />
        <CircleCount num={128} />
      </View>
      <View style={styles.row}>
        <Button style={styles.small} size="small" type="outlined" onPress={() => setCount(count + 1)}>
          More
        </Button>
        <Button
          style={styles.small}
          size="small"
          type="outlined"
          onPress={() => setCount(Math.max(0, count - 1))}
        >
          Less
        </Button>
      </View>
    </Sample>
  );
}

const Nutrition = () => (
  <Text style={[FontStyle.ParagraphSmall, styles.content]}>
    520 calories, 34 g of protein, 18 g of fat. Cooked with rapeseed oil.
  </Text>
);

/**
 * The first two collapses get no open prop and keep their own state, the second starting open. The
 * third is open just as far as this state says, so without setOpen as its onChange it could not be
 * closed.
 */
function Collapses() {
  const [open, setOpen] = useState(true);
  const label = (text: string) => <Text style={FontStyle.ParagraphMediumMed}>{text}</Text>;
  return (
    <Sample name="Collapses: closed, open at first, led by its owner">
      <Collapse label={label('Nutrition')}>
        <Nutrition />
      </Collapse>
      <Collapse
        defaultOpen
        label={label('Allergens')}
        description={<Text style={FontStyle.ParagraphXSmall}>Shown in either state</Text>}
      >
        <Nutrition />
      </Collapse>
      <Collapse open={open} onChange={setOpen} label={label('How the kitchen prepares this dish for you')}>
        <Nutrition />
      </Collapse>
    </Sample>
  );
}

/**
 * The count of taps shows whether presses reach the button under the mask. The mask comes after
 * the button, so it is painted over it, and the button that ends the loading stands outside the
 * masked view to stay within reach.
 */
function Masks() {
  const [loading, setLoading] = useState(true);
  const [taps, setTaps] = useState(0);
  return (
    <Sample name="Loading mask over one view">
      <View style={styles.masked}>
        <Button
          type="primary"
          style={styles.wide}
          onPress={() => setTaps(taps + 1)}
        >{`Pressed ${taps} times`}</Button>
        <LoadingMask loading={loading} />
      </View>
      <Button type="plain" style={styles.wide} onPress={() => setLoading(!loading)}>
        {loading ? 'Stop loading' : 'Load'}
      </Button>
    </Sample>
  );
}

export const Controls = () => (
  <>
    <Choices />
    <Switches />
    <Counts />
    <Collapses />
    <Masks />
    <Sample name="Bullet">
      <View style={styles.words}>
        <Text style={FontStyle.ParagraphSmall}>Thai</Text>
        <Bullet />
        <Text style={FontStyle.ParagraphSmall}>25 min</Text>
      </View>
    </Sample>
  </>
);

/**
 * The minimum height of a row keeps its place steady while the controls in it change size, and the
 * dark ground is used for the counts alone.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: scale(20),
    minHeight: scale(48),
  },
  dark: { paddingHorizontal: scale(12), backgroundColor: Color.Interactive.Default },
  small: { width: scale(100) },
  content: { paddingHorizontal: scale(30), paddingBottom: scale(30) },
  masked: { marginBottom: scale(8) },
  wide: { width: '100%' },
  words: { flexDirection: 'row', alignItems: 'center' },
});
