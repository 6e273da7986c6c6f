import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { ImageZoomSlider } from '../../app/component';
import { appConfig } from '../../app/platform/appConfig';
import { Color } from '../../app/shared/Color';
import { FontStyle } from '../../app/shared/FontStyle';
import { scale } from '../../app/shared/scale';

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
    <View style={styles.wide}>
      <Text style={styles.name}>
        Zoom with two fingers, a double tap or the button; page {page + 1} was turned to
      </Text>
      <ImageZoomSlider
        innerTestID="slider"
        imageUrls={pictures}
        size="414x351"
        showAddIcon
        onChange={setPage}
      />
      <Text style={styles.name}>Without zoom, with a spotlight</Text>
      <ImageZoomSlider imageUrls={pictures} size="414x351" minScale={1} maxScale={1} spotlight={spotlight} />
      <Text style={styles.name}>One picture</Text>
      <ImageZoomSlider imageUrls={pictures.slice(0, 1)} size="414x351" spotlight={spotlight} />
    </View>
  );
}

const styles = StyleSheet.create({
  wide: { marginHorizontal: -scale(24) },
  name: {
    ...FontStyle.ParagraphXXSmall,
    margin: scale(24),
    marginBottom: scale(4),
    color: Color.Text.Subtle,
  },
});
