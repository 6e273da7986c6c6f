/*
 * Supplies the titles and rows that menus are built from. `LinkRow` makes a `Row` pressable and
 * fills its end with the arrow; a `Row` used by itself takes any other content there.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View, type PressableProps, type TextStyle } from 'react-native';
import { testID, Text } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/**
 * The test ID is spread only when there is one: spreading undefined or '' adds no props.
 */
export const SectionTitle = ({ innerTestID, children }: { innerTestID?: string; children: string }) => (
  <Text {...(innerTestID && testID(innerTestID))} role="heading" style={styles.title}>
    {children}
  </Text>
);

interface RowProps {
  label: string;
  labelStyle?: TextStyle;
  /** Stands at the row's end. */
  children: ReactNode;
}

/** A line of a menu, with a divider under it. */
export const Row = ({ label, labelStyle, children }: RowProps) => (
  <View style={styles.row}>
    <Text style={[styles.label, labelStyle]}>{label}</Text>
    {children}
  </View>
);

/**
 * The "back" icon turned by 180 degrees, so it needs no image of its own.
 */
export const ForwardArrow = () => <Image source={Resources.icons.back.default} style={styles.forward} />;

interface LinkRowProps extends Omit<RowProps, 'children'>, Pick<PressableProps, 'hitSlop' | 'onPress'> {
  innerTestID?: string;
}

/**
 * `press` holds what is left of the props, `hitSlop` and `onPress`, and goes to the `Pressable`,
 * so the whole row reacts and not just its text.
 */
export const LinkRow = ({ label, labelStyle, innerTestID, ...press }: LinkRowProps) => (
  <Pressable {...press} {...(innerTestID && testID(innerTestID))} role="link">
    <Row label={label} labelStyle={labelStyle}>
      <ForwardArrow />
    </Row>
  </Pressable>
);

const styles = StyleSheet.create({
  title: {
    ...FontStyle.EyebrowSmallAlt,
    marginTop: scale(28),
    marginBottom: scale(8),
    color: Color.Text.Subtle,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scale(60),
    borderBottomWidth: 1,
    borderColor: Color.Border.Default,
  },
  label: { ...FontStyle.ParagraphSmall, flex: 1 },
  forward: { transform: [{ rotate: '180deg' }] },
});
