/*
 * Shows a restaurant's large image slider with one of several lists of assets, picked by the
 * buttons under it. The raw lists are converted once, as the module loads, and a press swaps the
 * whole pair of name and assets.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Button, LargeImageZoomSlider } from '@/component';
import { initCarouselAsset, RDPAssetCarouselUtil } from '@/component/Video/carouselAsset';
import videoFile from '@/module/welcome/component/welcome_video.mp4';
import { Sample } from './Sample';

const image = (food: string) => ({
  image: { image_url: `/api/images/${food}/origin.webp`, image_key: food },
  video: null,
  video_has_audio: false,
});

/**
 * The video is bundled with the app, so its asset reference must first be resolved to a URI that
 * can be passed as video_url.
 */
const video = {
  image: null,
  video: { video_url: Image.resolveAssetSource(videoFile).uri, thumbnail_image_url: null },
  video_has_audio: true,
};

const lists = {
  Images: [image('noodles'), image('dumpling'), image('curry')],
  'With a video': [video, image('pizza')],
  'One video': [video],
  'A missing image': [{ ...image('x'), image: { image_url: '', image_key: '' } }, image('taco')],
};

/**
 * Made outside the component, so each stage keeps the same assets array between renders. "as
 * const" keeps each pair a tuple instead of an array of mixed values.
 */
const stages = Object.entries(lists).map(
  ([name, rdp_carousel_items]) =>
    [name, RDPAssetCarouselUtil.getCarouselAssets({ rdp_carousel_items })] as const,
);

export function HeroCarousels() {
  // The default pair applies just when the state is undefined, which the type of stages[0] may
  // allow; with the lists above, the first stage, 'Images', is used.
  const [[name, assets] = ['', [initCarouselAsset]], choose] = useState(stages[0]);
  return (
    <Sample isWide name={`A restaurant's stage: ${name}`}>
      <LargeImageZoomSlider isAutoScroll restaurantInfo={null} carouselAssets={assets} />
      {stages.map((stage) => (
        <Button key={stage[0]} type="plain" size="small" style={styles.choice} onPress={() => choose(stage)}>
          {stage[0]}
        </Button>
      ))}
    </Sample>
  );
}

const styles = StyleSheet.create({
  choice: { width: '100%' },
});
