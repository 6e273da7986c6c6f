import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';

export const isOpen = (page: RouteName): boolean => Navigation.routes.some(({ name }) => name === page);

export const goToSupport = (): void => Navigation.switch('Support');
