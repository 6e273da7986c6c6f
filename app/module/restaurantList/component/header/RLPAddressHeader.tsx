/*
 * Shows where the food goes or is collected, as a tappable line of icon, name and caret. usePlace
 * picks the icon and name from the main module state, and the component falls back to a prompt
 * when there is no name. The press hands isDelivery to openAddressPicker, which takes care of the
 * navigation.
 */
import { type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { Text, testID } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { CaretDown16, PickUpHouseSvg, SpotIconSvg } from '@/resources/icons/featureSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { openAddressPicker } from './openAddressPicker';

interface Place {
  icon: ReactNode;
  /** Absent until the customer has chosen an address. */
  name?: string;
}

/**
 * The order of the cases is the priority: for delivery, tolvikSpotClientName wins over
 * currentLocation even if both are set. Pickup skips both and uses currentHdrItem.
 */
function usePlace(isDelivery: boolean): Place {
  const { currentHdrItem, currentLocation, tolvikSpotClientName } = useModuleState('main', [
    'currentHdrItem',
    'currentLocation',
    'tolvikSpotClientName',
  ]);
  if (isDelivery && tolvikSpotClientName) {
    return { icon: <CommonIcon xml={SpotIconSvg} width={24} height={24} />, name: tolvikSpotClientName };
  }
  if (isDelivery && currentLocation) {
    const icon = <Image source={Resources.icons.location.checkoutMark} style={styles.mark} />;
    return { icon, name: currentLocation };
  }
  // Serves pickup as well as delivery without an address. In the second case the name stays
  // undefined even if currentHdrItem has one, so the customer is asked for an address instead of
  // reading the pickup location's name. Without an item there is no icon.
  const house = currentHdrItem?.id && <CommonIcon xml={PickUpHouseSvg} width={17} height={16} />;
  return { icon: house, name: isDelivery ? undefined : currentHdrItem?.name };
}

/** Shows the delivery address or pickup location; a tap lets the customer change it. */
export function RLPAddressHeader({ isDelivery }: { isDelivery: boolean }) {
  const { icon, name } = usePlace(isDelivery);
  return (
    <TouchableOpacity
      {...testID(isDelivery ? 'select_address_on_rlp' : 'select_hdr_on_rlp')}
      accessibilityRole="button"
      activeOpacity={0.8}
      hitSlop={CommonStyles.hitSlop12}
      style={styles.bar}
      onPress={guarded(() => openAddressPicker(isDelivery))}
    >
      {icon}
      <Text numberOfLines={1} style={[styles.name, !name && styles.placeholder]}>
        {name || 'Enter address'}
      </Text>
      <CommonIcon xml={CaretDown16} width={14} height={18} />
    </TouchableOpacity>
  );
}

/**
 * The bar is only as wide as its content, so empty space beside it does not react to a tap. A long
 * name shrinks to one line and leaves room for the caret. The placeholder drops its left margin.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', height: scale(24) },
  mark: { width: scale(13), height: scale(18) },
  name: {
    ...FontStyle.ParagraphMediumMed,
    flexShrink: 1,
    marginHorizontal: scale(6),
    color: CommonStyles.color.forestGreen,
  },
  placeholder: { marginLeft: 0, color: CommonStyles.Text.Disabled },
});
