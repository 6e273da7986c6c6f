import { Chevron16, TolvikSpot } from '@/component';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { pointLine } from '../../common/addressTexts';
import { AddressRow } from '../../common/component/AddressRow';
import type { AddressRecord } from '../../common/type';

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
    onPress={() => PreventDoublePress.onPress(onPress)}
  />
);
