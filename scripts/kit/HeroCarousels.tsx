import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';

import { Button, LargeImageZoomSlider } from '../../app/component';
import { initCarouselAsset, RDPAssetCarouselUtil } from '../../app/component/Video/carouselAsset';
import video from '../../app/module/welcome/component/welcome_video.mp4';
import { Sample } from './Sample';

const picture = (food: string) => ({
  image: { image_url: `/api/pictures/${food}/origin.webp`, image_key: food },
  video: null,
  video_has_audio: false,
});

const film = {
  image: null,
  video: { video_url: Image.resolveAssetSource(video).uri, thumbnail_image_url: null },
  video_has_audio: true,
};

const lists = {
  Pictures: [picture('noodles'), picture('dumpling'), picture('curry')],
  'With a film': [film, picture('pizza')],
  'One film': [film],
  'A missing picture': [{ ...picture('x'), image: { image_url: '', image_key: '' } }, picture('taco')],
};

const stages = Object.entries(lists).map(
  ([name, rdp_carousel_items]) =>
    [name, RDPAssetCarouselUtil.getCarouselAssets({ rdp_carousel_items })] as const,
);

export function HeroCarousels() {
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
