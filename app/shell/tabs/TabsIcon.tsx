/*
 * Centres a tab's icon in a square of fixed, scaled size, so the box takes the same room whether
 * or not the tab is focused.
 */
import { StyleSheet, View } from 'react-native';
import { BottomTabIcon } from '@/component';
import type { TabName } from '@/service/navigation/TabsType';
import { StyleUtil } from '@/shared/StyleUtil';

export const TabsIcon = ({ focused, name }: { focused: boolean; name: TabName }) => (
  <View style={styles.box}>
    <BottomTabIcon name={name} focused={focused} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: StyleUtil.scale(32),
    height: StyleUtil.scale(32),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
