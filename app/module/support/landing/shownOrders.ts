import type { SupportState } from '../state';
import type {
  SelfServiceActiveOrderRecord,
  SelfServiceOrderItemRecord,
  SelfServiceOrderRecord,
} from '../type';

interface ShownOrders {
  active: SelfServiceActiveOrderRecord[];
  completed?: SelfServiceOrderRecord;
}

/** The active orders or one completed order, never both. An order that was asked for and isn't listed shows none. */
export function shownOrders({
  routeParams,
  activeOrderList,
  completedOrderList,
}: Pick<SupportState, 'routeParams' | 'activeOrderList' | 'completedOrderList'>): ShownOrders {
  const orderId = routeParams?.orderId;
  const isWanted = ({ order_id }: { order_id: string }) => !orderId || order_id === orderId;
  const first = activeOrderList.find(isWanted);
  return first
    ? { active: [first, ...activeOrderList.filter((order) => order !== first)] }
    : { active: [], completed: completedOrderList?.self_service_orders?.find(isWanted) };
}

/** At most four tiles: the images, and then the number of the lines that got none. */
export function tilesOf(items: readonly Pick<SelfServiceOrderItemRecord, 'thumbnail_image_url'>[]): {
  images: string[];
  more: number;
} {
  const all = items.flatMap(({ thumbnail_image_url }) => thumbnail_image_url || []);
  const images = all.length === 4 && items.length === 4 ? all : all.slice(0, 3);
  return { images, more: items.length - images.length };
}
