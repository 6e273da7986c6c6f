import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { app } from '@/framework/app';
import { Navigation } from '@/service/Navigation';
import type { PageName, ParamsOf } from '@/service/navigation/rootStack';
import { RootRouter } from '@/shell/stack/RootRouter';

/** Opens the whole app and goes straight to one of its pages. */
export function openPage<Name extends PageName>(name: Name, params: ParamsOf<Name>): void {
  render(
    <Provider store={app.store}>
      <RootRouter />
    </Provider>,
  );
  act(() => Navigation.switch(name, params));
}
