/*
 * Turns a fixed table of campaigns into image-only content cards, each linking to a restaurant.
 */
import type { ContentCard } from '@/platform/vendor/Braze';
import { imageUrl } from '../../images/imageUrl';

/**
 * Whatever isn't a link or foods, here page and location, ends up in the card's extras. The first
 * food also makes the id, as in "card-salad", so it must differ between campaigns.
 */
const campaigns = [
  { page: 'Home Page', location: 'Top', link: 'rdp/lemon-and-laurel', foods: ['salad', 'avocado', 'taco'] },
  { page: 'Home Page', location: 'Bottom', link: 'rdp/golden-ladle', foods: ['noodles', 'soup', 'dumpling'] },
  { page: 'Tolvik RLP', location: 'Top', link: 'rdp/brickyard-burgers', foods: ['burger', 'fries', 'pizza'] },
] as const;

/** One card for each place, for the browser's stand-in of the marketing SDK. */
export const contentCardsOf = (backendAddress: string): ContentCard[] =>
  campaigns.map(({ link, foods: [main, right, left], ...extras }) => ({
    id: `card-${main}`,
    type: 'ImageOnly',
    image: imageUrl(backendAddress, main, right, left).replace('origin', '630x220'),
    url: `tolvikprod://${link}`,
    extras,
  }));
