import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { Text } from '../Text/Text';

export interface TextRun {
  type?: string;
  text: string;
}

interface TextRunsProps {
  runs: readonly TextRun[];
  /** Runs of this type are black and bold. */
  boldType: string;
  style: StyleProp<TextStyle>;
}

/** Runs of text set one after another in one paragraph. */
export const TextRuns = ({ runs, boldType, style }: TextRunsProps) => (
  <Text style={style}>
    {runs.map(({ type, text }, index) => (
      <Text key={index} style={[style, type === boldType && styles.bold]}>
        {text}
      </Text>
    ))}
  </Text>
);

const styles = StyleSheet.create({
  bold: { fontFamily: CommonStyles.fontBold, color: CommonStyles.color.black },
});
