import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { LineBone } from './LineBone';

interface PageBoneProps {
  style?: StyleProp<ViewStyle>;
  /** Of the block in the place of what stands at the top of the page. */
  topStyle: StyleProp<ViewStyle>;
}

/** A block, with texts under it. */
export const PageBone = ({ style, topStyle }: PageBoneProps) => (
  <View style={[styles.page, style]}>
    <View style={[styles.top, topStyle]} />
    <LineBone line={2} />
    <LineBone />
    <LineBone />
  </View>
);

const styles = StyleSheet.create({
  page: { gap: scale(24) },
  top: { backgroundColor: CommonStyles.color.boneColor },
});
