import type { ComponentType } from 'react';
import type { RouteName } from '@/service/navigation/RouteParams';
import { MainStack } from '../stack/MainStack';

type Page = {
  /** Loads the page's screen; a page without one shows its name and parameters. */
  screen?: () => ComponentType;
  gestureEnabled?: boolean;
};

type Pages = { [Name in RouteName]?: Page };

export const pendingPage: () => ComponentType = () => require('./PendingPage').PendingPage;

/** Declares pages on the root stack, in the order of the table. */
export const declareRoutes = (pages: Pages) =>
  (Object.entries(pages) as [RouteName, Page][]).map(([name, { screen = pendingPage, ...options }]) => (
    <MainStack.Screen key={name} name={name} getComponent={screen} options={options} />
  ));
