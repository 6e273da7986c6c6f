import { EntryPoint } from '@/module/membership';
import type { EligibleMembershipProductRecord } from '@/service/api/records/price';
import type { Maybe } from '@/shared/format/Maybe';

interface MembershipOfferProps {
  offer: EligibleMembershipProductRecord;
  brandCategory: Maybe<string>;
  innerTestID: string;
}

/** The membership's banner for the offer that came with a cart or checkout. */
export const MembershipOffer = ({ offer, brandCategory, innerTestID }: MembershipOfferProps) => (
  <EntryPoint
    eventParams={{
      address_name: offer.address_name ?? null,
      hdr_id: offer.hdr_id ?? null,
      hdr_name: offer.hdr_name ?? null,
      delivery_zone_name: offer.delivery_zone_name ?? null,
    }}
    formatted_can_save_amount={offer.formatted_can_save_amount}
    trial_in_days={offer.trial_in_days}
    fast_pass={offer.fast_pass}
    formatted_brand_category={brandCategory}
    innerTestID={innerTestID}
  />
);
