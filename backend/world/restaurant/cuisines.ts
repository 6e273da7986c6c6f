/*
 * Keeps cuisine names and their images in one constant table, and derives the type of permitted
 * names from its keys, so a name and its image are added together.
 */
import type { Food } from '../../images/foods';

/** The cuisines by which customers narrow the list, each with its image. */
export const cuisines = {
  American: 'burger',
  Bakery: 'croissant',
  Breakfast: 'pancakes',
  Chicken: 'chicken',
  Chinese: 'dumpling',
  Desserts: 'icecream',
  Drinks: 'boba',
  Healthy: 'salad',
  Indian: 'curry',
  Italian: 'pasta',
  Japanese: 'sushi',
  Korean: 'bento',
  Mediterranean: 'pita',
  Mexican: 'taco',
  Pizza: 'pizza',
  Ramen: 'noodles',
  Sandwiches: 'sandwich',
  Seafood: 'lobster',
  Spanish: 'paella',
  Steakhouse: 'beef',
  Thai: 'shrimp',
} as const satisfies Record<string, Food>;

/**
 * A key added above joins this union by itself.
 */
export type Cuisine = keyof typeof cuisines;
