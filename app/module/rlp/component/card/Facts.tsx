/*
 * Lays out its children in a row and puts a dot before each one but the first. Children.toArray
 * drops null, undefined and booleans, so A, false, B becomes A, dot, B with no stray dot.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonStyles } from '../../../../shared/CommonStyles';
import { scale } from '../../../../shared/scale';

interface FactsProps {
  children: ReactNode;
}

/** Short facts in a row, with dots between them. */
export const Facts = ({ children }: FactsProps) => (
  <View style={styles.row}>
    {Children.toArray(children).flatMap((fact, at) =>
      at === 0 ? [fact] : [<View key={`dot ${at}`} style={styles.dot} />, fact],
    )}
  </View>
);

/**
 * The minimum height holds the row's place even without facts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: scale(20) },
  dot: {
    width: scale(3),
    height: scale(3),
    borderRadius: scale(1.5),
    marginHorizontal: scale(7),
    backgroundColor: CommonStyles.Text.Disabled,
  },
});
