import type { AddressRecord } from '@/service/api/records/address';
import { nickNameFormat } from './type';

interface AddressTexts {
  title: string;
  detail: string;
}

/** The title and the detail line of a saved address. */
export function addressTexts(address: AddressRecord): AddressTexts {
  const { address_alias_name, address_name, city, corporate_client_name, nickname, state } = address;
  const ownName = corporate_client_name || (nickname && nickNameFormat[nickname]) || address_alias_name;
  return {
    title: ownName || address_name,
    detail: ownName
      ? [address_name, city, state].filter(Boolean).join(', ')
      : [city, state].filter(Boolean).join(', '),
  };
}

/** A delivery point stands in one building, so its unit counts. */
export const pointLine = ({
  address_short_name,
  unit_number_or_company,
  city,
  state,
}: AddressRecord): string =>
  [address_short_name, unit_number_or_company, city, state].filter(Boolean).join(', ');
