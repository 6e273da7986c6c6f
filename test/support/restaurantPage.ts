import { act, screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import type { RestaurantDetailRecord, RestaurantDetailRouteParams } from '@/module/restaurantDetail/type';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { Navigation } from '@/service/Navigation';
import type { Backend } from '@backend/index';

export const LAUREL = 'lemon-and-laurel';
export const LOAD = 'PUT /restaurant/:id';

export const restaurantPage = () => getRootState().app.detail;

export function startOpening(id: string, params: RestaurantDetailRouteParams = {}): void {
  act(() =>
    Navigation.switch('RestaurantDetail', { id, hdrID: 'harborside', diningOption: 'DELIVERY', ...params }),
  );
}

export async function showsRestaurant(id: string): Promise<void> {
  await waitFor(() => {
    const { restaurantInfo, loading } = restaurantPage();
    expect([restaurantInfo?.id, loading]).toEqual([id, false]);
  });
  await screen.findByTestId('dietary_tag_on_rdp', { includeHiddenElements: true });
}

export async function openRestaurant(id = LAUREL, params?: RestaurantDetailRouteParams): Promise<void> {
  startOpening(id, params);
  await showsRestaurant(id);
}

export const loadRestaurant = (id = LAUREL): Promise<RestaurantDetailRecord> =>
  TolvikRestaurantWebService.get(id, { hdr_id: 'harborside', dining_option: 'DELIVERY', location: null });

/** The next load gets the restaurant with these changes. */
export async function changeNextLoad(
  backend: Backend,
  change: Partial<RestaurantDetailRecord>,
): Promise<void> {
  const body = { ...(await loadRestaurant()), ...change };
  backend.requests.length = 0;
  backend.faults.add(LOAD, { status: 200, body }, 1);
}
