import { act, fireEvent, screen } from '@testing-library/react-native';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { Navigation } from '@/service/Navigation';
import { openPage } from '@test/openPage';
import '@/shell/modules';

const noor: UserInfoRecord = {
  first_name: 'Noor Amina',
  last_name: 'Haddad',
  email: 'noor@tolvik.example',
  phone: '2015550144',
  country_calling_code: '+1',
  birthday_month: 'March',
  birthday_day: 22,
  user_completed: true,
};

const keep = (customer: UserInfoRecord | null) =>
  act(() => userStorage.setObject(StorageKey.KEY_USER_INFO, customer));
const shown = () =>
  ['Name', 'Email', 'Password', 'Phone', 'Birthday'].map((row) => screen.getByTestId(row).props.children);

test('follows the customer’s record', () => {
  keep(noor);
  openPage('Profile', {});
  expect(shown()).toEqual([
    'Noor Amina Haddad',
    'noor@tolvik.example',
    '*********',
    '+1 (201) 555-0144',
    'March 22nd',
  ]);
  expect(screen.getByText('Noor')).toBeOnTheScreen();
  keep({ first_name: 'Noor', birthday_month: 'March', is_member: true });
  expect(shown()).toEqual(['Noor ', '', 'Add a password', '', '']);
  expect(screen.getByText('Tolvik+ Member')).toBeOnTheScreen();
  keep(null);
  expect(shown()).toEqual(['', '', '', '', '']);
});

test.each([
  ['Password', noor, 'EditProfile', { key: 'password' }],
  ['Phone', null, 'EditProfile', { key: 'phone' }],
  ['Password', null, 'CompleteAccount', {}],
  ['Password', { ...noor, user_completed: false }, 'CompleteAccount', {}],
] as const)('the row "%s" of %j leads to %s', (row, customer, page, params) => {
  keep(customer);
  openPage('Profile', {});
  fireEvent.press(screen.getByTestId(row));
  expect(Navigation.currentRoute).toMatchObject({ name: page, params });
});
