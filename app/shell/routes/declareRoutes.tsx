import type { StackScreenProps } from '@react-navigation/stack';
import type { ComponentType, JSXElementConstructor } from 'react';
import type { RouteName, RouteParams } from '@/service/navigation/RouteParams';
import { MainStack } from '../stack/MainStack';

type Screen<Name extends RouteName> = JSXElementConstructor<StackScreenProps<RouteParams, Name>>;

/** A page with neither `file` nor `screen` shows its name and parameters. */
interface Page<Name extends string, Component> {
  /** Loads the file that exports the screen under the route's name. */
  file?: () => Record<Name, Component>;
  /** Loads a screen that is exported under another name. */
  screen?: () => Component;
  gestureEnabled?: boolean;
}

type Pages = { [Name in RouteName]?: Page<Name, Screen<Name>> };

export const pendingPage = (): ComponentType => sync(import('./PendingPage')).PendingPage;

/** Declares pages on the root stack, in the order of the table. */
export const declareRoutes = (pages: Pages) =>
  (Object.entries(pages) as [RouteName, Page<RouteName, ComponentType>][]).map(
    ([name, { file, screen = pendingPage, ...options }]) => (
      <MainStack.Screen
        key={name}
        name={name}
        getComponent={file ? () => file()[name] : screen}
        options={options}
      />
    ),
  );
