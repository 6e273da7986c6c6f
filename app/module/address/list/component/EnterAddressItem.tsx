/*
 * Renders the row that leads to entering a new address; the caller supplies the action, which is
 * wrapped in guarded first.
 */
import { MapPin } from '@/component';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressRow } from '../../common/component/AddressRow';

export const EnterAddressItem = ({ onAddAddress }: { onAddAddress: () => void }) => (
  <AddressRow
    icon={<MapPin color="Icon.Default" />}
    title={PromptConfig.ENTER_A_NEW_ADDRESS}
    rowTestID="enter address"
    onPress={guarded(onAddAddress)}
  />
);
