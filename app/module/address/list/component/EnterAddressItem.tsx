import { MapPin } from '@/component';
import { guarded } from '@/shared/PreventDoublePress';
import { AddressRow } from '../../common/component/AddressRow';

export const EnterAddressItem = ({ onAddAddress }: { onAddAddress: () => void }) => (
  <AddressRow
    icon={<MapPin color="Icon.Default" />}
    title="Enter a new address"
    rowTestID="enter address"
    onPress={guarded(onAddAddress)}
  />
);
