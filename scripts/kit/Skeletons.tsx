import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardBone, ImageContent, InView, SkeletonScreen, Text } from '../../app/component';
import { LoadFailure } from '../../app/component/LoadFailure/LoadFailure';
import { LineBone } from '../../app/component/Skeleton/LineBone';
import { Lines } from '../../app/component/Skeleton/Lines';
import { TextLine } from '../../app/component/Skeleton/TextLine';
import { FontStyle } from '../../app/shared/FontStyle';
import { scale } from '../../app/shared/scale';
import { Sample } from './Sample';

function Watched({ once }: { once: boolean }) {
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

export const Skeletons = () => (
  <>
    <Sample name="LoadFailure">
      <LoadFailure onRetry={() => undefined} />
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
    <Sample name="CardBone, picture at the left, at the right and none">
      {(['left', 'right', undefined] as const).map((side) => (
        <CardBone
          key={side ?? 'none'}
          imagePosition={side}
          imageStyle={styles.picture}
          lineContainer={styles.beside}
          style={styles.gap}
        />
      ))}
    </Sample>
    <Sample name="ImageContent">
      <ImageContent line={2} imageStyle={styles.widePicture} />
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
  picture: { width: scale(66), height: scale(66) },
  beside: { marginHorizontal: scale(12) },
  widePicture: { height: scale(120), marginBottom: scale(12) },
});
