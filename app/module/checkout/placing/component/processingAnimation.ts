import { dishColumn } from '@/resources/animations/dishColumn';
import { curry, pizza, ramen, salad } from '@/resources/animations/dishes';

/** Made for a dark background, 210 wide and as tall as the window. */
export const processingAnimation = dishColumn(ramen, salad, curry, pizza);
