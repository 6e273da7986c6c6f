/*
 * Tries out `PreviewImage` on addresses under the app's API: a table of fixed cases, a row whose
 * source changes in place, and a slow load beside `ImageLegacy`. The slow case first posts a fault
 * to the same API and only then changes the image address, so the delay is requested before the
 * images are. The other cases need no such preparation.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ImageLegacy, PreviewImage, Text } from '@/component';
import type { PreviewImageProps } from '@/component/PreviewImage/PreviewImage';
import { Lines } from '@/component/Skeleton/Lines';
import { appConfig } from '@/platform/appConfig';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

const imageOf = (dish: string) => ({ uri: `${appConfig.apiURL}/images/${dish}/origin.webp` });

/**
 * A complete address whose load is meant to fail, unlike `source: {}`, which has no address to
 * try.
 */
const noImage = imageOf('nothing');
/**
 * "nothing" stands between real dishes, so the reused row goes from a loaded image to a failing
 * one and on to another that loads.
 */
const dishes = ['burger', 'noodles', 'nothing', 'salad-soup', 'pizza'];

/**
 * This is SVG markup itself, not an address, and is handed over as a string.
 */
const fallbackSvg = `<svg viewBox="0 0 10 10"><circle cx="5" cy="5" r="4" fill="${CommonStyles.color.yellow}"/></svg>`;

/**
 * The keys become both sample names and React keys.
 */
const samples: Record<string, PreviewImageProps> = {
  'a restaurant': {
    source: imageOf('sushi-riceball-soup'),
    size: '295x170',
    style: { borderRadius: scale(8), overflow: 'hidden' },
  },
  'a round logo': { source: imageOf('taco'), size: '66x66', imgStyle: { borderRadius: scale(33) } },
  'its own aspect ratio': {
    source: imageOf('pasta'),
    size: '120x120',
    useOriginalUrl: true,
    scaleBase: 'width',
    needChangeScaleSize: true,
    crop: false,
  },
  'no address': { source: {}, size: '66x66' },
  'no address, with an image for that': {
    source: {},
    size: '66x66',
    showPlaceholderImg: true,
    noneUriImage: CommonStyles.preloadImageLocal,
  },
  'failed loads': { source: noImage, size: '66x66' },
  'failed loads, with an image for that': { source: noImage, size: '295x170', showPlaceholderImg: true },
  'failed loads, with an SVG fallback': {
    source: noImage,
    size: '66x66',
    showPlaceholderImg: true,
    failedSvgSource: fallbackSvg,
  },
};

/** The next two images come late. */
const slowDown = () =>
  fetch(`${appConfig.apiURL}/_control/faults`, {
    method: 'POST',
    body: JSON.stringify({ path: '/images/:dish/:file', fault: { slow: 2500 }, times: 2 }),
  });

function SlowImage() {
  // Goes into the address, so each round asks for a URL not used in the round before, and into
  // both keys, so both components remount and start loading afresh. The first round, visit 0, runs
  // without a requested delay.
  const [visit, setVisit] = useState(0);
  // The visit moves on only once the request has resolved; counting up first would let the images
  // start before the delay is set. The `times: 2` in the request matches the two components that
  // load the address.
  const again = () => void slowDown().then(() => setVisit(visit + 1));
  const source = { uri: `${imageOf('curry-rice').uri}?visit=${visit}` };
  return (
    <Sample name="a slow image under a skeleton, and the older component">
      <View style={styles.row}>
        <PreviewImage key={visit} source={source} size="140x90" skeletonView={<Lines line={4} />} />
        <ImageLegacy key={`${visit} older`} source={source} size="140x90" />
      </View>
      <Button style={styles.button} onPress={again}>
        Load again, slowly
      </Button>
    </Sample>
  );
}

/**
 * `PreviewImage` has no key here, so the same instance receives each new source, as in a recycled
 * list row. Adding a key would remount it and defeat the sample.
 */
function ReusedRow() {
  const [turn, setTurn] = useState(0);
  // The remainder wraps round the list: turn 7 gives 7 % 5 = 2, "nothing". The index stays within
  // 0 to 4, so the empty fallback is never reached.
  const dish = dishes[turn % dishes.length] ?? '';
  return (
    <Sample name="a row that is used again">
      <View style={styles.row}>
        <PreviewImage source={imageOf(dish)} size="66x66" showPlaceholderImg />
        <Text style={FontStyle.ParagraphSmall}>{dish}</Text>
      </View>
      <Button style={styles.button} onPress={() => setTurn(turn + 1)}>
        Next dish
      </Button>
    </Sample>
  );
}

export const RemoteImages = () => (
  <>
    {Object.entries(samples).map(([name, props]) => (
      <Sample key={name} name={name}>
        <PreviewImage {...props} />
      </Sample>
    ))}
    <ReusedRow />
    <SlowImage />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  button: { width: '100%' },
});
