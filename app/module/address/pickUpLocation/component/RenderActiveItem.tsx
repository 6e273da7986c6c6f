/*
 * Draws one location's card and turns its touch targets into location actions. A tap on the card
 * chooses the location in the list, but under the map it goes to `onSwitchMap`, which picks first
 * and chooses once the location is highlighted. The link under the map chooses at once, and the
 * details button opens a sheet that gets the same actions.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, testID, Text } from '@/component';
import { Resources } from '@/resources';
import type { HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { LocationActions } from '../hooks';
import { showDetailsSheet } from '../sheets';
import { LocationTexts } from './LocationTexts';

interface RenderActiveItemProps extends LocationActions {
  item: HdrItemRecord;
  /** The card stands under the map: a tap first shows its location there. */
  isShowMap?: boolean;
  /** Renders a divider below. */
  showLine?: boolean;
}

/** A location that takes orders. */
export function RenderActiveItem({
  item,
  isShowMap = false,
  showLine = false,
  ...actions
}: RenderActiveItemProps) {
  // `actions` also stays whole, because the details sheet needs `setShowMap` besides these two.
  const { setHDRAction, onSwitchMap } = actions;
  const choose = () => setHDRAction(item);
  // Under the map, a single suggestion counts as highlighted without a pick, so its first tap can
  // already choose it.
  const press = () => (isShowMap ? onSwitchMap(item) : choose());

  // The outer touchable is `accessible={false}` so that screen readers can reach the link and the
  // details button separately; as one accessible element it would swallow them. The `!!` before
  // the distance keeps an empty string from being rendered outside a `Text`.
  return (
    <TouchableOpacity
      accessible={false}
      {...testID(`${item.name}_hdr_card`)}
      activeOpacity={0.7}
      style={[styles.card, isShowMap && styles.mapCard, showLine ? styles.line : styles.last]}
      onPress={guarded(press)}
    >
      <PreviewImage
        source={{ uri: item.logo_image_url }}
        size="80x80"
        showPlaceholderImg
        failedImage={Resources.imgs.hdr.logo}
      />
      <LocationTexts item={item} isButton>
        {isShowMap && (
          <Text
            {...testID(`${item.name}_hdr_select_button`)}
            role="link"
            style={styles.link}
            onPress={guarded(choose)}
          >
            Select location
          </Text>
        )}
      </LocationTexts>
      <View style={styles.end}>
        {!!item.formatted_straight_distance_in_mile && (
          <Text style={styles.distance}>{item.formatted_straight_distance_in_mile}</Text>
        )}
        <TouchableOpacity
          accessibilityLabel="Location details"
          {...testID(`${item.name}_hdr_details_button`)}
          accessibilityRole="button"
          hitSlop={12}
          style={!item.formatted_straight_distance_in_mile && styles.loneIcon}
          onPress={guarded(() => showDetailsSheet(item, isShowMap, actions))}
        >
          <Image source={Resources.icons.warn.primary} style={styles.icon} />
        </TouchableOpacity>
      </View>
    </TouchableOpacity>
  );
}

/**
 * `last` comes after `mapCard` in the style array, and `paddingBottom` wins over
 * `paddingVertical`: a last card under the map has scale(16) above and scale(24) below.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: scale(30),
    paddingVertical: scale(20),
    flexDirection: 'row',
    gap: scale(14),
  },
  mapCard: { marginHorizontal: scale(24), paddingVertical: scale(16) },
  line: { borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  last: { paddingBottom: scale(24) },
  link: { ...FontStyle.InteractiveXSmallInline, marginTop: scale(6), alignSelf: 'flex-start' },
  end: { alignItems: 'flex-end', gap: scale(8) },
  distance: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  icon: { width: scale(16), height: scale(16) },
  loneIcon: { marginTop: scale(4) },
});
