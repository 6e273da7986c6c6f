/*
 * Draws one address as a row that can be pressed, and the link that starts a new address. Neither
 * component keeps state: the caller decides whether the row is selected or shows an arrow, and
 * hears of a press through the callback.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Check16, Chevron16, MapPin, testID, Text } from '@/component';
import { nickNameFormat } from '@/module/address';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { supportStyles } from '../../common/component/styles';
import type { SelfServiceAddressRecord } from '../../type';

interface AddressItemProps {
  /**
   * Limited to these fields so that an order's own address can be shown too, once it is given an
   * address_name, and not only an entry of the address list.
   */
  item: Pick<
    SelfServiceAddressRecord,
    'address_name' | 'address_alias_name' | 'nickname' | 'city' | 'state' | 'current'
  >;
  isSelected?: boolean;
  /**
   * Has no effect on a selected row, where the check mark takes the arrow's place.
   */
  showArrow?: boolean;
  /**
   * Without it the row is disabled and only displays the address.
   */
  setAddress?: () => void;
}

export function AddressItem({ item, isSelected = false, showArrow, setAddress }: AddressItemProps) {
  // A nickname counts only if nickNameFormat has an entry for it; otherwise the alias is tried.
  // With the name "Home", the second line reads "1 Main St, Troy, NY". With no name at all, "1
  // Main St" moves up to the first line and the second keeps "Troy, NY", so the address never
  // appears twice.
  const name = (item.nickname && nickNameFormat[item.nickname]) || item.address_alias_name;
  return (
    <TouchableOpacity
      {...testID(item.address_name)}
      accessibilityRole="button"
      aria-selected={isSelected}
      activeOpacity={0.7}
      disabled={!setAddress}
      style={[supportStyles.row, supportStyles.rule, styles.row]}
      onPress={setAddress}
    >
      <MapPin />
      <View style={supportStyles.grow}>
        <View style={styles.firstLine}>
          <Text numberOfLines={1} style={styles.name}>
            {name || item.address_name}
          </Text>
          {item.current && (
            <View style={styles.pill}>
              <Text style={FontStyle.ParagraphXXSmallMed}>Current</Text>
            </View>
          )}
        </View>
        <Text style={supportStyles.detail}>
          {[name && item.address_name, item.city, item.state].filter(Boolean).join(', ')}
        </Text>
      </View>
      {isSelected ? <Check16 /> : showArrow && <Chevron16 />}
    </TouchableOpacity>
  );
}

export const NewAddressLink = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity
    accessibilityRole="link"
    hitSlop={CommonStyles.hitSlop12}
    style={[supportStyles.section, styles.link]}
    onPress={onPress}
  >
    <Text style={supportStyles.link}>{PromptConfig.ENTER_A_NEW_ADDRESS}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { paddingVertical: scale(16) },
  firstLine: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  name: { ...FontStyle.ParagraphSmallMed, flexShrink: 1 },
  pill: { paddingHorizontal: scale(8), borderRadius: scale(10), backgroundColor: Color.Surface.Selected },
  link: { alignSelf: 'flex-start' },
});
