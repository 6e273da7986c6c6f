/*
 * Lays out the loading placeholders, the load error and the visibility watcher, each in a named
 * Sample. The placeholders are static and the retry does nothing; state is kept just for InView,
 * whose reports are collected and printed inside the watched element itself.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardBone, ImageContent, InView, SkeletonScreen, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { LineBone } from '@/component/Skeleton/LineBone';
import { Lines } from '@/component/Skeleton/Lines';
import { TextLine } from '@/component/Skeleton/TextLine';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * Prints the reports in order of arrival, such as "true, false, true" after scrolling in, out and
 * in again. The text after the colon is empty until the first report.
 */
function Watched({ once }: { once: boolean }) {
  // Reports are appended through an updater function, so two that arrive before the next render
  // are both kept.
  const [reports, setReports] = useState<boolean[]>([]);
  return (
    <InView
      onlyTriggerViewedOnce={once}
      onVisibleChange={(isVisible) => setReports((earlier) => [...earlier, isVisible])}
    >
      <Text style={FontStyle.ParagraphXSmall}>Reported: {reports.join(', ')}</Text>
    </InView>
  );
}

/**
 * In the CardBone group the side without an image is undefined, so it takes "none" as its key.
 */
export const Skeletons = () => (
  <>
    <Sample name="LoadError">
      <LoadError onRetry={() => undefined} />
    </Sample>
    <Sample name="LineBone, 3 and 2 lines">
      <LineBone />
      <View style={styles.gap} />
      <LineBone line={2} />
    </Sample>
    <Sample name="Lines">
      <Lines lineStyle={[{ width: '40%' }, undefined, { width: '80%' }]} />
    </Sample>
    <Sample name="TextLine">
      <SkeletonScreen>
        <TextLine width="60%" />
      </SkeletonScreen>
    </Sample>
    <Sample name="CardBone, image at the left, at the right and none">
      {(['left', 'right', undefined] as const).map((side) => (
        <CardBone
          key={side ?? 'none'}
          imagePosition={side}
          imageStyle={styles.image}
          lineContainer={styles.beside}
          style={styles.gap}
        />
      ))}
    </Sample>
    <Sample name="ImageContent">
      <ImageContent line={2} imageStyle={styles.wideImage} />
    </Sample>
    <Sample name="InView: every change">
      <Watched once={false} />
    </Sample>
    <Sample name="InView: the first sight only">
      <Watched once />
    </Sample>
  </>
);

const styles = StyleSheet.create({
  gap: { marginBottom: scale(16) },
  image: { width: scale(66), height: scale(66) },
  beside: { marginHorizontal: scale(12) },
  wideImage: { height: scale(120), marginBottom: scale(12) },
});
