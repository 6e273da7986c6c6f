import { actionsOf, dispatch } from '@/framework';
import type { MembershipEventParams } from '@/module/membership/type';
import type { Maybe } from '@/shared/format/Maybe';
import { UpdateZipCodeModal } from './UpdateZipCodeModal';

interface UpdateZipCodeProps {
  /** Empty where only the session knows the address. */
  addressID: string;
  addressName?: Maybe<string>;
  /** The flow that needs the zip code. */
  type: 'Tolvik' | 'Yarrowby' | 'Membership' | 'EntryPoint';
  /** For the events of the membership that follow. */
  membershipEventParams?: MembershipEventParams | null;
}

/** Asks for an address's zip code, and has it stored by the flow that needs it. */
export function UpdateZipCode({
  addressID,
  addressName,
  type,
  membershipEventParams = null,
}: UpdateZipCodeProps) {
  const update = (zipCode: string) => {
    switch (type) {
      case 'Tolvik':
        dispatch(actionsOf('shopCart').updateZipCode(addressID, zipCode));
        break;
      case 'Yarrowby':
        dispatch(actionsOf('ykShopCart').updateZipCode(addressID, zipCode));
        break;
      default:
        dispatch(actionsOf('membership').updateZipCode({ zipCode, type, membershipEventParams }));
    }
  };
  return <UpdateZipCodeModal addressName={addressName} onUpdate={update} />;
}
