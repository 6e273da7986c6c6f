/*
 * Shows `ImageZoomSlider` in three set-ups that share one size and one list of pictures: with zoom
 * and an add icon, with both scale limits at 1, and with a single picture. Only the first is
 * listened to; its `onChange` sets the page that its caption prints.
 */
import { useState } from 'react';

import { ImageZoomSlider } from '../../app/component';
import { appConfig } from '../../app/platform/appConfig';
import { Color } from '../../app/shared/Color';
import { Sample } from './Sample';

/**
 * Built once at module load, so every render passes the same array; "pizza" becomes
 * `/pictures/pizza/origin.webp` under the API's address.
 */
const pictures = ['burger-fries', 'pizza', 'sushi'].map((dish) => ({
  image_url: `${appConfig.apiURL}/pictures/${dish}/origin.webp`,
}));

const spotlight = {
  text: 'Most loved this week',
  text_color: Color.Text.Default,
  background_color: Color.Surface.Membership,
  icon: null,
};

export function PictureSliders() {
  const [page, setPage] = useState(0);
  return (
    <>
      <Sample
        isWide
        name={`Zoom with two fingers, a double tap or the button; page ${page + 1} was turned to`}
      >
        <ImageZoomSlider
          innerTestID="slider"
          imageUrls={pictures}
          size="414x351"
          showAddIcon
          onChange={setPage}
        />
      </Sample>
      <Sample isWide name="Without zoom, with a spotlight">
        <ImageZoomSlider
          imageUrls={pictures}
          size="414x351"
          minScale={1}
          maxScale={1}
          spotlight={spotlight}
        />
      </Sample>
      <Sample isWide name="One picture">
        <ImageZoomSlider imageUrls={pictures.slice(0, 1)} size="414x351" spotlight={spotlight} />
      </Sample>
    </>
  );
}
