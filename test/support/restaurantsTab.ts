import { waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { renderApp } from './openPage';

export function openRestaurantsTab(): void {
  renderApp();
  Navigation.switchToHomepage({ routeName: 'Restaurants' });
}

export async function openLoadedTab(): Promise<void> {
  openRestaurantsTab();
  await waitFor(() => expect(getRootState().app.restaurant.timeStamp).not.toBeNull());
}
