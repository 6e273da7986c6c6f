import { StyleSheet, View } from 'react-native';
import { Button, RestaurantStatusBanner } from '@/component';
import { sectionStyles } from '@/component/ItemPage';
import { dispatch } from '@/framework';
import { Color } from '@/shared/Color';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { BundleItemInventoryStatusView } from '@/shared/vocabulary';
import { bundleDetailActions } from '../index';
import type { LoadedBundleState } from '../type';

interface BundleFooterProps {
  state: LoadedBundleState;
  /** The picks aren't ready: the button looks disabled, and a press leads to what is missing. */
  validating: boolean;
  addToCart: () => void;
}

function getLabel({ bundleInventoryStatus, routeParams, price }: LoadedBundleState): string {
  if (bundleInventoryStatus === BundleItemInventoryStatusView.SOLD_OUT) return 'SOLD OUT';
  return `${routeParams.shopCartId ? 'UPDATE' : 'ADD'} — $${price.toFixed(2)}`;
}

/** The add button, or the reason why the restaurant can't take the order now. */
export function BundleFooter({ state, validating, addToCart }: BundleFooterProps) {
  const { bundleData: data, bundleSoldOut } = state;
  return (
    <RestaurantStatusBanner
      innerTestID="restaurant_status_on_bundle_detail_page"
      tolvikSpotInfo={data.restaurant_level_tolvik_spot_info}
      status={data.restaurant_status_v2}
      openingTime={data.opening_time}
      support_schedule_order={!!data.support_schedule_order}
      isPreparingToOpen={!!data.is_preparing_to_open}
      renderOtherBanner={
        <View style={[styles.bar, sectionStyles.topRule]}>
          <Button
            type="primary"
            innerTestID="take it button"
            disabled={bundleSoldOut}
            showDisabledStyle={validating}
            onPress={guarded(addToCart)}
          >
            {getLabel(state)}
          </Button>
          {state.isFromCart && (
            <Button
              innerTestID="add another button"
              disabled={bundleSoldOut}
              onPress={guarded(() => dispatch(bundleDetailActions.another()))}
            >
              ADD ANOTHER MEAL
            </Button>
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    gap: scale(10),
    paddingTop: scale(17),
    paddingBottom: scale(24),
    backgroundColor: Color.Background.Default,
  },
});
