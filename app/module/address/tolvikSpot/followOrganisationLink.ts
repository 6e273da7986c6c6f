import { actionsOf, delay, type Operation, put } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { TolvikSpotLink } from '../common/type';
import { showRestaurants } from '../common/waysOn';

/** Shows the restaurant list and then what the link to an organisation's delivery point names: a restaurant or a dish. */
export function* followOrganisationLink(
  diningOption: TolvikDiningOptionView,
  { restaurant_brand_id, menu_item_id }: TolvikSpotLink = {},
): Operation {
  Navigation.switchToHomepage({
    routeName: TabsType.RLP,
    withoutWaiting: true,
    isResetRoute: Navigation.routes[0]?.name === 'Welcome',
    callback: () => showRestaurants(diningOption),
  });
  yield delay(50);
  if (restaurant_brand_id) {
    yield put(actionsOf('main').restaurantDetailDeepLink({ brand_id: restaurant_brand_id }));
  } else if (menu_item_id) {
    yield put(actionsOf('meal').getItemType(menu_item_id));
  }
}
