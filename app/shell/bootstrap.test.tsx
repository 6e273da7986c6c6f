/*
 * Runs the app's real start-up against a test backend and checks which page it opens on, with the
 * backend healthy or failing in several ways. `bootstrap` runs once for the whole suite: a spy
 * catches the root component that it registers, and the tests render that component. The app's
 * singletons live on between tests, so the backend, storage and session location are cleared
 * before each one.
 */
import { render, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { appConfig } from '@/platform/appConfig';
import { removeAllStorage, storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import type { Fault } from '@backend/faults';
import { createBackend } from '@backend/index';
import { connectApp } from '@test/connectApp';
import { endTasksAfterTests } from '@test/endTasksAfterTests';
import { bootstrap } from './bootstrap';

// Without a phone the safe areas are never measured, and nothing inside them is rendered.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const backend = createBackend();
let Root: ComponentType;

endTasksAfterTests();

beforeAll(async () => {
  await connectApp(backend);
  Object.assign(appConfig, { timeout: 0.3 });
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  bootstrap();
  // The spy has to be in place before `bootstrap` runs. Its last call holds the registered name
  // and a function that returns the component.
  const [name, provide] = register.mock.lastCall ?? [];
  expect(name).toBe('tolvik');
  Root = provide?.() as ComponentType;
});

beforeEach(() => {
  // With this flag off, React doesn't complain about state updates outside `act`, which the app
  // makes by itself while it starts.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  backend.reset();
  removeAllStorage();
  SessionService.clearLocation();
});

afterAll(() => backend.close());

const faults: Record<string, Fault | null> = {
  'that responds': null,
  'that is down': 'refused',
  'that is slow': { slow: 500 },
  'that never responds': 'silent',
  'that responds with nonsense': 'broken',
  'that fails': { status: 500 },
};

describe.each(Object.entries(faults))('with a backend %s', (_, fault) => {
  test.each([
    { phone: 'a new phone', stored: null, opens: 'Welcome' },
    { phone: 'a returning customer', stored: { address_short_name: '1 Main St' }, opens: 'HomePage' },
  ])('$phone opens on $opens', async ({ stored, opens }) => {
    // Storage is filled before the first render, so the app finds it as it would on a phone.
    storage.set(StorageKey.KEY_IS_RETURN_USER, stored !== null);
    storage.setObject(StorageKey.KEY_SESSION_ADDRESS, stored);
    if (fault) {
      backend.faults.add('*', fault);
    }
    render(<Root />);
    // Comparing the whole list of routes also proves that no other page lies beneath the expected
    // one.
    await waitFor(() => expect(Navigation.routes.map(({ name }) => name)).toEqual([opens]));
  });
});
