import { FormatUtil } from '@/shared/FormatUtil';
import { ActionSheet } from '../HopUp/ActionSheet';
import { X16 } from '../icon/closeMarks';

interface AddToCartCheckScheduleHopUpProps {
  brand_nickname: string;
  opening_time: Date;
  /** Runs once the sheet has gone, so that it may open another one. */
  addToCart: () => void;
  onDismiss: () => void;
}

/** Asks before an item of a restaurant that opens later goes into the cart. */
export const AddToCartCheckScheduleHopUp = ({
  brand_nickname,
  opening_time,
  addToCart,
  onDismiss,
}: AddToCartCheckScheduleHopUpProps) => (
  <ActionSheet
    closeIcon={<X16 />}
    title={`${brand_nickname} opens at ${FormatUtil.formatHours(opening_time)}. You can schedule your order for ${FormatUtil.formatScheduledDay(opening_time)}`}
    description="Do you still want to add this item to your cart?"
    primaryText="ADD TO CART"
    secondaryText="NEVERMIND"
    onPrimaryPress={addToCart}
    onDismiss={onDismiss}
  />
);
