/*
 * Renders three samples of `ImageZoomSlider` over the same dishes, all at size 414x351: zoomable
 * with an add icon, held at scale 1 with a spotlight, and cut down to a single image. The first
 * slider hands its page to `onChange`, and the state set there comes back out in that sample's own
 * name.
 */
import { useState } from 'react';
import { ImageZoomSlider } from '@/component';
import { appConfig } from '@/platform/appConfig';
import { Color } from '@/shared/Color';
import { Sample } from './Sample';

const images = ['burger-fries', 'pizza', 'sushi'].map((dish) => ({
  image_url: `${appConfig.apiURL}/images/${dish}/origin.webp`,
}));

const spotlight = {
  text: 'Most loved this week',
  text_color: Color.Text.Default,
  background_color: Color.Surface.Membership,
  icon: null,
};

export function ImageSliders() {
  // Starts at 0 while the name shows `page + 1`, so it reads page 1 before any turn.
  const [page, setPage] = useState(0);
  return (
    <>
      <Sample
        isWide
        name={`Zoom with two fingers, a double tap or the button; page ${page + 1} was turned to`}
      >
        <ImageZoomSlider
          innerTestID="slider"
          imageUrls={images}
          size="414x351"
          showAddIcon
          onChange={setPage}
        />
      </Sample>
      <Sample isWide name="Without zoom, with a spotlight">
        <ImageZoomSlider imageUrls={images} size="414x351" minScale={1} maxScale={1} spotlight={spotlight} />
      </Sample>
      <Sample isWide name="One image">
        <ImageZoomSlider imageUrls={images.slice(0, 1)} size="414x351" spotlight={spotlight} />
      </Sample>
    </>
  );
}
