/*
 * Draws the header's search button, and an empty view that can stand in its place.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

const margin = scale(11);

/**
 * The touch area reaches only 7 units to the left, half of the button's left margin of 14, so the
 * other half stays free beside the neighbouring icon.
 */
export const RLPSearchIcon = ({ onSearch }: { onSearch: () => void }) => (
  <TouchableOpacity
    accessibilityLabel="Search"
    {...testID('search_icon_on_rlp')}
    accessibilityRole="button"
    hitSlop={{ top: margin, right: margin, bottom: margin, left: scale(7) }}
    style={styles.button}
    onPress={guarded(onSearch)}
  >
    <CommonIcon xml={Resources.svg.common.rlp_search} width={23} height={23} />
  </TouchableOpacity>
);

/** Keeps the icons beside it where they are until the search icon appears. */
export const RLPSearchPlace = () => <View style={styles.button} />;

/**
 * Button and placeholder share this style, so a new width or margin reaches both.
 */
const styles = StyleSheet.create({ button: { width: scale(24), marginLeft: scale(14) } });
