/*
 * Draws a button for each pairing of a type with a state, then two more primary buttons with
 * extreme labels. They all share one press handler, and the count at the top shows whether a press
 * got through, which tells a truly disabled button from one that merely looks so.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, MemberSmallLogo, Text } from '@/component';
import type { ButtonProps } from '@/component/Button/Button';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * The literal types kept by "as const" let each entry be passed as the button's type. Four types
 * by seven states make 28 samples.
 */
const types = ['primary', 'default', 'outlined', 'plain'] as const;

/**
 * Each entry holds just the props that differ from a plain button. The type is left out because
 * the loop supplies it, and the key becomes part of the sample's name and React key.
 */
const states: Record<string, Omit<ButtonProps, 'type'>> = {
  'at rest': {},
  disabled: { disabled: true },
  'looks disabled, can be pressed': { showDisabledStyle: true },
  loading: { loading: true },
  small: { size: 'small' },
  'with an icon': { icon: <MemberSmallLogo width={20} height={20} override={{ marginRight: scale(8) }} /> },
  'label as written': { textTransform: 'none' },
};

const labels = ['OK', 'ADD ANOTHER RESTAURANT’S DISHES TO THE ORDER YOU HAVE ALREADY PLACED'];

export function Buttons() {
  const [presses, setPresses] = useState(0);
  // The updater form counts from the latest value, so quick presses before a new render are not
  // lost.
  const onPress = () => setPresses((count) => count + 1);

  return (
    <>
      <Text style={[FontStyle.ParagraphXSmall, styles.heard]}>Pressed {presses} times</Text>
      {types.map((type) =>
        Object.entries(states).map(([state, props]) => (
          <Sample key={type + state} name={`${type}, ${state}`}>
            <Button {...props} type={type} style={styles.button} onPress={onPress}>
              SAVE CHANGES
            </Button>
          </Sample>
        )),
      )}
      {labels.map((label) => (
        <Sample key={label} name="primary, shortest and longest label">
          <Button type="primary" style={styles.button} onPress={onPress}>
            {label}
          </Button>
        </Sample>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ heard: { marginBottom: scale(12) }, button: { width: '100%' } });
