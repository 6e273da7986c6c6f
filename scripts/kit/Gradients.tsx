/*
 * Shows every gradient in GradientType over a line of digits, then a shade over an image in two
 * strengths. The samples are made from the values of GradientType, so a new type appears by
 * itself.
 */
import { StyleSheet, View } from 'react-native';
import { LinearGradientOverlay, LinearGradientSVG, PreviewImage, Text } from '@/component';
import { GradientType } from '@/component/LinearGradient/gradients';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * The digits lie under the gradient and show how much it hides along the width. 'Ratings' alone
 * gets a size of its own from styles.edge. The two opacities are also React keys, in the order of
 * the sample's name: 0.6 for open, 0.4 for closed.
 */
export const Gradients = () => (
  <>
    {Object.values(GradientType).map((type) => (
      <Sample key={type} name={type}>
        <View style={styles.box}>
          <Text style={FontStyle.ParagraphXSmall}>0 1 2 3 4 5 6 7 8 9 10</Text>
          <LinearGradientSVG type={type} style={[styles.full, type === 'Ratings' && styles.edge]} />
        </View>
      </Sample>
    ))}
    <Sample name="The shade over an image: restaurant open, closed">
      <View style={styles.row}>
        {[0.6, 0.4].map((stopOpacity) => (
          <View key={stopOpacity}>
            <PreviewImage size="130x110" source={{ uri: '/api/images/noodles/origin.webp' }} />
            <LinearGradientOverlay
              startColor="rgb(35, 31, 32)"
              stopOpacity={stopOpacity}
              style={StyleSheet.absoluteFill}
            />
          </View>
        ))}
      </View>
    </Sample>
  </>
);

/**
 * "full" just takes the gradient out of the layout, so that it overlaps the text; it sets no size.
 */
const styles = StyleSheet.create({
  full: { position: 'absolute' },
  edge: { width: scale(62), height: scale(40) },
  box: { height: scale(100) },
  row: { flexDirection: 'row', gap: scale(12) },
});
