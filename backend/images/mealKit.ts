/*
 * Draws the pictures of one meal kit brand, chosen by name, and answers undefined for other names
 * so that contentOf can go on to read them as a meal. Its dishes come from the same serve as an
 * ordinary meal's, while the label is worked out from two numbers in the name.
 */
import { serve } from './serve';
import { at, box, fill, oval, stroke } from './svg';

const SERIF = 'font-family="Fraunces"';
const SANS = 'font-family="Figtree"';

const logo = (): string =>
  `<text y="100" text-anchor="middle" ${SERIF} font-size="310" font-weight="bold" fill="#002684">Yarrowby</text>` +
  stroke('M-520 235Q-100 310 330 235', '79A3DC', 30);

const badge = (): string =>
  fill(oval(335), '002684') +
  stroke(oval(288), '79A3DC', 18) +
  `<text y="135" text-anchor="middle" ${SERIF} font-size="366" font-weight="bold" fill="#FFFFFF">Y</text>`;

/**
 * An empty string stands in when serve gives no dish, so the word "undefined" never lands in the
 * SVG.
 */
const dish = (recipe: string): string => serve(recipe.split(' ')) ?? '';

/** Dishes look in from the lower edge and leave the rest free for the menu's title. */
const backdrop = (): string =>
  fill(oval(900), ['F4F8FE', 'BFD4F2']) +
  at([-265, 370], dish('bowl rice chicken edamame cucumber carrot sesame'), 0, 0.5) +
  at([265, 365], dish('plate salmon potato broccoli lemon butter herbs'), 0, 0.5) +
  at([0, 420], dish('plate rigatoni pesto tomato mozzarella basil'), 0, 0.42);

/**
 * Fat, carbohydrate and protein get fixed shares of the calories, 0.35, 0.42 and 0.23, which add
 * up to 1. At 800 calories that makes 31g, 84g and 46g.
 */
function nutritionLabel(calories: number, sodium: number): string {
  const grams = (share: number, caloriesPerGram: number) =>
    `${Math.round((calories * share) / caloriesPerGram)}g`;
  // Rows are 84 units apart, so the fifth starts at 206 with its text at 264. A sixth would put
  // its text at 348, below the frame.
  const rows = [
    ['Calories', calories],
    ['Total Fat', grams(0.35, 9)],
    ['Sodium', `${sodium}mg`],
    ['Total Carbohydrate', grams(0.42, 4)],
    ['Protein', grams(0.23, 4)],
  ].map(([name, amount], index) =>
    at(
      [0, -130 + index * 84],
      stroke('M-410 0H410', '222222', index === 0 ? 12 : 2) +
        `<g ${SANS} font-size="40"><text x="-410" y="58" font-weight="bold">${name}</text><text x="410" y="58" text-anchor="end">${amount}</text></g>`,
    ),
  );
  return (
    fill(oval(4000), 'FFFFFF') +
    stroke(box(445, 305, 4), '222222', 4) +
    `<g ${SANS}><text x="-410" y="-215" font-size="72" font-weight="bold">Nutrition Facts</text><text x="-410" y="-160" font-size="34">Amount per serving</text></g>` +
    rows.join('')
  );
}

/** "mealKit.logo", "mealKit.badge", "mealKit.backdrop" or "mealKit.nutrition.<calories>.<sodium>"; else undefined. */
export function mealKitImage(name: string): string | undefined {
  // Both numbers stay strings until here, so a label for "0" calories is still drawn: "0" is
  // truthy, the number 0 is not.
  const [, calories, sodium] = /^mealKit\.nutrition\.(\d+)\.(\d+)$/.exec(name) ?? [];
  if (calories) return nutritionLabel(Number(calories), Number(sodium));
  if (name === 'mealKit.logo') return logo();
  if (name === 'mealKit.badge') return badge();
  return name === 'mealKit.backdrop' ? backdrop() : undefined;
}
