/*
 * Renders one delivery point as a row with the client's name, the line from pointLine and a
 * chevron. A tap goes to the caller's handler through guarded. A missing client name gives an
 * empty title.
 */
import { Chevron16, TolvikSpot } from '@/component';
import type { AddressRecord } from '@/service/api/records/address';
import { guarded } from '@/shared/PreventDoublePress';
import { pointLine } from '../../common/addressTexts';
import { AddressRow } from '../../common/component/AddressRow';

interface TolvikSpotAddressItemProps {
  point: AddressRecord;
  onPress: () => void;
}

export const TolvikSpotAddressItem = ({ point, onPress }: TolvikSpotAddressItemProps) => (
  <AddressRow
    icon={<TolvikSpot />}
    title={point.corporate_client_name ?? ''}
    detail={pointLine(point)}
    end={<Chevron16 color="Icon.Default" />}
    rowTestID={`${point.corporate_client_name}_tolvik_spot`}
    detailTestID={`${point.corporate_client_name}_delivery_address`}
    onPress={guarded(onPress)}
  />
);
