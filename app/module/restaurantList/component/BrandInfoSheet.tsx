/*
 * Lays out an explanatory sheet from its props: a badge, a close button, a title, an introduction,
 * a list of bullet points and whatever the caller adds below. It holds no state, and closing is
 * left to the caller through `onDismiss`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface BrandInfoSheetProps {
  /** Stands over the sheet's upper edge. */
  badge: ReactNode;
  title: string;
  introduction: string;
  /**
   * `key` becomes the React key of the row, so it must be unique within the list. The text can't
   * serve as one, since it may be a node.
   */
  points: readonly { key: string; text: ReactNode }[];
  /** Rendered below the bullet points. */
  children: ReactNode;
  onDismiss: () => void;
}

/** Explains one kind of restaurant. */
export const BrandInfoSheet = (props: BrandInfoSheetProps) => (
  <View style={[sheetStyles.sheet, styles.sheet]}>
    <View style={styles.badge}>{props.badge}</View>
    <CloseButton icon={<X16 />} style={[sheetStyles.close, styles.close]} onPress={props.onDismiss} />
    <Text role="heading" style={styles.title}>
      {props.title}
    </Text>
    <Text style={styles.introduction}>{props.introduction}</Text>
    <View style={styles.divider} />
    {props.points.map(({ key, text }) => (
      <View key={key} style={styles.point}>
        <Text style={FontStyle.ParagraphSmall}>•</Text>
        <Text style={styles.pointText}>{text}</Text>
      </View>
    ))}
    {props.children}
  </View>
);

/**
 * `bottom: '100%'` alone would rest the badge on the sheet's upper edge; the margin of -36 pulls
 * it down over the sheet. The top padding of 52 makes room for that, leaving 16 below the badge.
 */
const styles = StyleSheet.create({
  sheet: { paddingTop: scale(52), paddingHorizontal: CommonStyles.padding, paddingBottom: scale(40) },
  badge: {
    position: 'absolute',
    bottom: '100%',
    left: 0,
    right: 0,
    marginBottom: scale(-36),
    alignItems: 'center',
  },
  close: { top: scale(16) },
  title: { ...FontStyle.EyebrowMediumAlt, textAlign: 'center' },
  introduction: { ...FontStyle.ParagraphSmall, textAlign: 'center', marginTop: scale(8) },
  divider: { ...CommonStyles.dividerFromNewDesign, marginVertical: scale(20) },
  point: { flexDirection: 'row', gap: scale(10), marginBottom: scale(8) },
  pointText: { ...FontStyle.ParagraphSmall, flex: 1 },
});
