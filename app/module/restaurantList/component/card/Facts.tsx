import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

interface FactsProps {
  children: ReactNode;
}

/** Short facts in a row, with dots between them. What has no room goes on below. */
export const Facts = ({ children }: FactsProps) => (
  <View style={styles.frame}>
    <View style={styles.row}>{Children.map(children, (fact) => fact && <Fact>{fact}</Fact>)}</View>
  </View>
);

const Fact = ({ children }: FactsProps) => (
  <View style={styles.fact}>
    <View style={styles.dot} />
    {children}
  </View>
);

const DOT = scale(3);
const MARGIN = scale(7);

const styles = StyleSheet.create({
  /** Cuts off the dot before the first fact of each line. */
  frame: { overflow: 'hidden' },
  row: { flexDirection: 'row', flexWrap: 'wrap', rowGap: scale(4), marginLeft: -(DOT + 2 * MARGIN) },
  fact: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', minHeight: scale(20) },
  dot: {
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    marginHorizontal: MARGIN,
    backgroundColor: CommonStyles.Text.Disabled,
  },
});
