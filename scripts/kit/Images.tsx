/*
 * Flattens the nested resource tables into lists of named images and draws each list as a titled
 * grid of tiles. The tables are walked once, when the module loads, and their keys are joined into
 * dotted names. Those names then steer the tiles: they give the caption and the React key, and
 * decide whether the ground is dark and whether a picture lies behind the image.
 */
import { Image, StyleSheet, Text, View, type ImageRequireSource } from 'react-native';
import { Resources } from '@/resources';
import { StyleUtil } from '@/shared/StyleUtil';
import { loneImages } from './loneImages';

const { Color, FontStyle, scale, roundToNearestPixel } = StyleUtil;

/**
 * A leaf is the number that `require` yields for a bundled image; anything else is a deeper table.
 */
interface ImageTable {
  readonly [name: string]: ImageRequireSource | ImageTable;
}

interface Shipped {
  /** Its path through the tables, such as "close.white". */
  name: string;
  source: ImageRequireSource;
}

/**
 * Walks depth first, adding each key and a dot to the path: `{ close: { white: 7 } }` recurses
 * with the path "close." and yields the name "close.white" with source 7. `flatMap` takes both the
 * single object and the nested list, so the result is flat.
 */
const imagesOf = (table: ImageTable, path = ''): Shipped[] =>
  Object.entries(table).flatMap(([name, entry]) =>
    typeof entry === 'number' ? { name: path + name, source: entry } : imagesOf(entry, `${path}${name}.`),
  );

const { icons, imgs, overlay, alcohol, screenCommonIcons, membership } = Resources;

/**
 * `alcohol` and `membership` go in under their own keys instead of being spread, so the key
 * becomes part of their names. Names must stay unique within a group, since the tiles use them as
 * React keys.
 */
const groups: Record<string, readonly Shipped[]> = {
  Icons: imagesOf({ ...icons, alcohol }),
  "Pages' header icons": imagesOf(screenCommonIcons),
  Images: imagesOf({ ...imgs, membership }),
  'Shades over a dish': imagesOf(overlay),
  'Taken directly': imagesOf(loneImages),
};

// Light images, made for dark grounds.
const onDark =
  /white|White|applePay2|toast|exclamation\.warning|check\.success|fastPickup|^tolvik$|WaitlistSuccess|Mute|Volume/;

export const Images = () => (
  <>
    {Object.entries(groups).map(([title, images]) => (
      <View key={title} style={styles.group}>
        <Text style={FontStyle.EyebrowSmallNew}>{title.toUpperCase()}</Text>
        <View style={styles.grid}>
          {images.map((image) => (
            <Tile key={image.name} {...image} />
          ))}
        </View>
      </View>
    ))}
  </>
);

/**
 * The picture behind a `restaurantCard` image must come first, as later siblings are painted on
 * top. The zero-width space after each dot gives a long name places to wrap.
 */
const Tile = ({ name, source }: Shipped) => (
  <View style={styles.tile}>
    <View style={[styles.ground, onDark.test(name) && styles.dark]}>
      {name.startsWith('restaurantCard') && <Image source={imgs.giftCard.homePage} style={styles.shaded} />}
      <Image source={source} style={styles.image} />
    </View>
    <Text style={[FontStyle.ParagraphXXSmall, styles.name]}>{name.replaceAll('.', '.\u200b')}</Text>
  </View>
);

const styles = StyleSheet.create({
  group: { marginBottom: scale(24) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(10), marginTop: scale(10) },
  tile: { flexGrow: 1, minWidth: scale(96), maxWidth: '100%' },
  ground: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scale(64),
    padding: scale(8),
    borderRadius: scale(12),
    borderWidth: roundToNearestPixel(1),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  dark: { backgroundColor: Color.Icon.Default },
  image: { maxWidth: '100%', resizeMode: 'contain' },
  shaded: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', borderRadius: scale(12) },
  // A long name breaks instead of widening its tile.
  name: { color: Color.Text.Subtle, textAlign: 'center', width: 0, minWidth: '100%' },
});
