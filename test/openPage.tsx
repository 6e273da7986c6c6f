import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { app } from '../app/framework/app';
import { Navigation } from '../app/service/Navigation';
import type { PageName, ParamsOf } from '../app/service/navigation/rootStack';
import { RootRouter } from '../app/shell/stack/RootRouter';

/** Opens the whole app and goes straight to one of its pages. */
export function openPage<Name extends PageName>(name: Name, params: ParamsOf<Name>): void {
  render(
    <Provider store={app.store}>
      <RootRouter />
    </Provider>,
  );
  act(() => Navigation.switch(name, params));
}
