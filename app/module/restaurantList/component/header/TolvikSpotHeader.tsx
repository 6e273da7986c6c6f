/*
 * Shows an organisation's order status and times either as a compact band or as a full block with
 * a logo. Both forms take their texts from one formatting of `tolvikSpotInfo` and share one fixed
 * height, so switching between them with `showHighLight` moves nothing below. For pickup, or while
 * there is no info, it renders nothing.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, testID } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { useModuleState } from '@/framework';
import { TolvikSpotLogo50 } from '@/resources/icons/featureSvg';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { RLPUtil } from '../../RLPUtil';
import { TOLVIK_SPOT_HEIGHT } from './headerSizes';

interface TolvikSpotHeaderProps {
  isDelivery: boolean;
  /** The short form, for a list that is scrolled. */
  showHighLight: boolean;
}

/** An organisation's order deadline and delivery time. */
export function TolvikSpotHeader({ isDelivery, showHighLight }: TolvikSpotHeaderProps) {
  const { tolvikSpotInfo } = useModuleState('restaurant', ['tolvikSpotInfo']);
  // Hooks have to run on every render, so this stands above the early return. The formatter is
  // therefore also called when the info is missing.
  const texts = useMemo(() => RLPUtil.formatTolvikSpotETA(tolvikSpotInfo), [tolvikSpotInfo]);
  // `RLPList` adds this block's height to the list's top padding under the same two conditions. If
  // they came apart, the list would begin too low or under the header.
  if (!isDelivery || !tolvikSpotInfo) {
    return null;
  }
  if (showHighLight) {
    return (
      <View {...testID('tolvik_spot_sticky_on_rlp')} style={[styles.block, styles.band]}>
        <Text {...testID('sticky_spot_status_on_rlp')} style={FontStyle.ParagraphXSmallMed}>
          {texts.tolvikSpotStatus}
        </Text>
        <Text {...testID('sticky_spot_eta_on_rlp')} style={FontStyle.ParagraphXSmall}>
          {texts.stickyHeaderETA}
        </Text>
      </View>
    );
  }
  // With orders closed, the second line reads "Next order window: " in medium weight and the time
  // in regular. With orders open the prefix is gone and the time itself is medium.
  return (
    <View style={[styles.block, styles.row]}>
      <View style={styles.facts}>
        <View style={styles.chip}>
          <Text {...testID('tolvik_spot_status_on_rlp')} style={FontStyle.ParagraphXXSmallMed}>
            {texts.tolvikSpotStatus}
          </Text>
        </View>
        <Text {...testID('tolvik_spot_order_eta_on_rlp')} numberOfLines={1} style={styles.medium}>
          {tolvikSpotInfo.closed_for_orders && 'Next order window: '}
          <Text style={tolvikSpotInfo.closed_for_orders ? styles.regular : styles.medium}>
            {texts.orderETA}
          </Text>
        </Text>
        <Text {...testID('tolvik_spot_delivery_eta_on_rlp')} numberOfLines={1} style={styles.medium}>
          Delivery: <Text style={styles.regular}>{texts.deliveryETA}</Text>
        </Text>
      </View>
      <View {...testID('tolvik_spot_logo_on_rlp')}>
        <CommonIcon xml={TolvikSpotLogo50} width={50} height={50} />
      </View>
    </View>
  );
}

/**
 * `block` gives both forms their height, so text that wraps gets no extra room; the full form
 * limits its two time lines to one line each. `facts` may shrink, which leaves the logo its width
 * beside long texts.
 */
const styles = StyleSheet.create({
  block: { height: TOLVIK_SPOT_HEIGHT, paddingHorizontal: CommonStyles.padding },
  band: { justifyContent: 'center', backgroundColor: CommonStyles.Surface.Subtle },
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  facts: { flexShrink: 1 },
  chip: {
    alignSelf: 'flex-start',
    marginBottom: scale(4),
    paddingHorizontal: scale(8),
    borderRadius: scale(9),
    backgroundColor: CommonStyles.Surface.Subtle,
  },
  medium: FontStyle.ParagraphXSmallMed,
  regular: FontStyle.ParagraphXSmall,
});
