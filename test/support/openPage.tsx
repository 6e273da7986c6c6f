import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { app } from '@/framework/app';
import { Navigation } from '@/service/Navigation';
import type { PageName, ParamsOf } from '@/service/navigation/rootStack';
import { RootRouter } from '@/shell/stack/RootRouter';

/** Renders the real root, with its hop-ups, toasts and loading mask, on the page that `UserService.router` names. */
export function renderApp(): void {
  render(
    <Provider store={app.store}>
      <RootRouter />
    </Provider>,
  );
}

/** Renders the app and goes straight to one of its pages or tabs. */
export function openPage<Name extends PageName>(name: Name, params?: ParamsOf<Name>): void {
  renderApp();
  act(() => Navigation.switch(name, params));
}
