/*
 * Shows one pressable row per tracking link and opens the chosen one in the web view;
 * getListTracking uses it when an order has at least two links.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { YKTrackingRecord } from '../type';

/**
 * The ids serve as keys and as the visible text, so they should be unique. The rule is drawn above
 * every row but the first: three links get two lines.
 */
export const YKTrackingListModal = ({ trackingList }: { trackingList: readonly YKTrackingRecord[] }) => (
  <View style={[sheetStyles.sheet, styles.sheet]}>
    {trackingList.map(({ id, tracking_url: url }, index) => (
      <Pressable
        key={id}
        role="link"
        style={[styles.row, index > 0 && styles.rule]}
        onPress={() => Navigation.switch('CommonWebView', { url })}
      >
        <Text style={styles.link}>{`Tracking ID: ${id}`}</Text>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(8), paddingBottom: scale(32), paddingHorizontal: scale(24) },
  row: { paddingVertical: scale(20) },
  rule: { borderTopWidth: 1, borderColor: Color.Border.Default },
  link: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive, textAlign: 'center' },
});
