/*
 * Leads back to the support landing page, passing no parameters.
 */
import { Navigation } from '@/service/Navigation';

export const goToSupport = (): void => Navigation.switch('Support');
