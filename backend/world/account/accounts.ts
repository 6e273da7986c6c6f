import { randomUUID } from 'node:crypto';
import type { PhoneData, UserInfoRecord } from '@/service/api/records/customer';
import { houseOf } from '../address/houses';

export interface Account {
  info: UserInfoRecord &
    Required<Pick<UserInfoRecord, 'user_id' | 'email' | 'phone' | 'country_calling_code'>>;
  password: string;
}

/** The accounts with which everybody can try the app. */
const createAccounts = (): Account[] => [
  {
    info: {
      user_id: 'user-maya',
      first_name: 'Maya',
      last_name: 'Lindqvist',
      email: 'maya@tolvik.example',
      phone: '2015550101',
      country_calling_code: '+1',
      is_member: true,
      has_active_yk_subscription: true,
      user_completed: true,
      is_wait_list_user: false,
    },
    password: 'Kitchen-101',
  },
  {
    info: {
      user_id: 'user-jonas',
      first_name: 'Jonas',
      last_name: 'Okafor',
      email: 'jonas@tolvik.example',
      phone: '2015550102',
      country_calling_code: '+1',
      is_member: false,
      has_active_yk_subscription: false,
      user_completed: true,
      is_wait_list_user: false,
    },
    password: 'Kitchen-102',
  },
  // On the wait list: the kitchen for her address opens in twelve days.
  {
    info: {
      user_id: 'user-ines',
      first_name: 'Ines',
      last_name: 'Moreau',
      email: 'ines@tolvik.example',
      phone: '2015550103',
      country_calling_code: '+1',
      is_member: false,
      has_active_yk_subscription: false,
      user_completed: false,
      is_wait_list_user: true,
      wait_list_address: houseOf('kings-ferry-road-kingsferry/140'),
      show_preview_restaurants: true,
    },
    password: 'Kitchen-103',
  },
];

interface DataKeeper {
  data<T>(create: () => T): T;
}

/** Registration adds to this list, and an account deletion takes from it. */
export const accountsOf = (backend: DataKeeper): Account[] => backend.data(createAccounts);

export const findByPhone = (
  backend: DataKeeper,
  { phone, country_calling_code }: PhoneData,
): Account | undefined =>
  accountsOf(backend).find(
    ({ info }) => info.phone === phone && info.country_calling_code === country_calling_code,
  );

export const findByEmail = (backend: DataKeeper, email: string): Account | undefined =>
  accountsOf(backend).find(({ info }) => info.email === email.toLowerCase());

/** "maya" stays this account's name for the controls, whatever its owner calls herself in the app. */
export const findByName = (backend: DataKeeper, name: string): Account | undefined =>
  accountsOf(backend).find(({ info }) => info.user_id === `user-${name}`) ??
  accountsOf(backend).find(({ info }) => info.first_name?.toLowerCase() === name);

type NewCustomer = PhoneData & { first_name: string; last_name: string; email: string };

/** Without a password the account is a partial one, which its owner completes later. */
export function addAccount(backend: DataKeeper, customer: NewCustomer, password?: string): Account {
  const { first_name, last_name, email, phone, country_calling_code } = customer;
  const account: Account = {
    info: {
      user_id: randomUUID(),
      first_name,
      last_name,
      email: email.toLowerCase(),
      phone,
      country_calling_code,
      is_member: false,
      has_active_yk_subscription: false,
      user_completed: password !== undefined,
      is_wait_list_user: false,
    },
    password: password ?? randomUUID(),
  };
  accountsOf(backend).push(account);
  return account;
}
