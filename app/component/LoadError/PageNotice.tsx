import { StyleSheet, View } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Button } from '../Button/Button';
import { Text } from '../Text/Text';

export interface PageNoticeProps {
  title: string;
  description: string;
  /** The label of the button that lets the customer continue. */
  buttonText: string;
  innerTestID?: string;
  onPress: () => void;
}

/** Shown in place of a missing part of the page, and says why it is missing. */
export const PageNotice = ({ title, description, buttonText, innerTestID, onPress }: PageNoticeProps) => (
  <View style={styles.block}>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.description}>{description}</Text>
    <Button type="outlined" innerTestID={innerTestID} style={styles.button} onPress={onPress}>
      {buttonText}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  block: { paddingHorizontal: scale(20), paddingVertical: scale(40), alignItems: 'center' },
  title: { ...FontStyle.HeadingXSmall, textAlign: 'center' },
  description: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(8),
    color: Color.Text.Subtle,
    textAlign: 'center',
  },
  button: { marginTop: scale(24) },
});
