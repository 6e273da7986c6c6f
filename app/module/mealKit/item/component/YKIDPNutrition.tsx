/*
 * Shows one tall nutrition picture, handed over in the route params, in a scroll view. A skeleton
 * lies over it until the picture reports that it has loaded.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PreviewImage, Screen } from '@/component';
import { SkeletonCanvas } from '@/component/ItemPage';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { CommonStyles } from '@/shared/CommonStyles';

const YKNutritionSkeleton = () => (
  <SkeletonCanvas
    height={CommonStyles.height}
    start={151.986}
    highlightColor="#D8D8D8"
    style={StyleSheet.absoluteFill}
  >
    {null}
  </SkeletonCanvas>
);

export function YKIDPNutrition({ route }: StackScreenProps<RouteParams, 'YKIDPNutrition'>) {
  // Starts false on each mount and is set by onLoad. The picture has to be mounted beneath the
  // skeleton for that event to come, so the two can't be rendered as alternatives.
  const [loaded, setLoaded] = useState(false);
  return (
    <Screen titleConfig={{ title: 'NUTRITION' }}>
      <View style={styles.body}>
        <ScrollView showsVerticalScrollIndicator={false}>
          <PreviewImage
            source={{ uri: route.params.nutritionImage.image_url }}
            size="375x638"
            scaleBase="width"
            needChangeScaleSize
            crop={false}
            resizeMode="contain"
            showPlaceholderImg
            onLoad={() => setLoaded(true)}
          />
        </ScrollView>
        {!loaded && <YKNutritionSkeleton />}
      </View>
    </Screen>
  );
}

/**
 * The skeleton fills this view, which leaves the screen's title uncovered.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
});
