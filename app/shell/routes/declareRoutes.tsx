import type { StackScreenProps } from '@react-navigation/stack';
import type { ComponentType, JSXElementConstructor } from 'react';
import type { RouteName, RouteParams } from '@/service/navigation/RouteParams';
import { MainStack } from '../stack/MainStack';

type Screen<Name extends RouteName> = JSXElementConstructor<StackScreenProps<RouteParams, Name>>;

type Page<Name extends string, Component> = { gestureEnabled?: boolean } & (
  | {
      /** Loads the file that exports the screen under the route's name. */
      file: () => Record<Name, Component>;
    }
  | {
      /** Loads a screen that is exported under another name. */
      screen: () => Component;
    }
);

type Pages = { [Name in RouteName]?: Page<Name, Screen<Name>> };

/** Declares pages on the root stack, in the order of the table. */
export const declareRoutes = (pages: Pages) =>
  (Object.entries(pages) as [RouteName, Page<RouteName, ComponentType>][]).map(
    ([name, { gestureEnabled, ...page }]) => (
      <MainStack.Screen
        key={name}
        name={name}
        getComponent={'file' in page ? () => page.file()[name] : page.screen}
        options={gestureEnabled === undefined ? {} : { gestureEnabled }}
      />
    ),
  );
