import type { GiftCardRequest } from '@/module/giftCard/type';
import type { Backend } from '../../index';

export interface GiftCard {
  /** A real backend mails it to the recipient. */
  pin: string;
  cents: number;
  designId: string;
  recipient: GiftCardRequest['recipient_name'];
  sender: GiftCardRequest['sender_name'];
  message: GiftCardRequest['gift_card_message'];
  isRedeemed: boolean;
}

const createGiftCards = (): GiftCard[] => [
  {
    pin: 'DINNER25',
    cents: 2500,
    designId: 'design-thanks',
    recipient: 'Jonas',
    sender: 'Maya',
    message: 'Thank you for watering the plants. Dinner is on me!',
    isRedeemed: false,
  },
];

/** Every gift card so far, oldest first. */
export const giftCardsOf = (backend: Backend): GiftCard[] => backend.data(createGiftCards);
