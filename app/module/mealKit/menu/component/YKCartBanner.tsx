/*
 * Shows the meal-kit cart's item count and subtotal, and opens the cart on a press.
 */
import { CommonCartBanner } from '@/component';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { YKCartPageViewSource } from '../../common/sources';

/** The strip that leads to the meal-kit cart; renders nothing without one. */
export function YKCartBanner({ pageSource }: { pageSource: YKCartPageViewSource }) {
  // Only reads the module's state and loads nothing: the strip stays away until getCartBanner or
  // an addition has stored a summary.
  const summary = useModuleState('ykCartBanner', ['cartBanner']).cartBanner?.cart_summary;
  return summary ? (
    <CommonCartBanner
      title="VIEW ORDER"
      subtitle="Yarrowby"
      itemCount={summary.item_count}
      formattedSubtotal={summary.formatted_subtotal}
      onPress={() => Navigation.switch('YKShopCart', { pageSource })}
    />
  ) : null;
}
