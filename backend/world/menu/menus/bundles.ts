import type { Bundle } from '../bundle';

/** The dishes are named as on the menu of Lemon & Laurel. */
// prettier-ignore
export const lemonAndLaurelBundles: readonly Bundle[] = [
  {
    name: 'Dinner for Two',
    about: 'Two mains from the grill, with mezze for the middle of the table',
    cents: 3900,
    recipe: 'board chicken falafel pita hummus potato olive tomato',
    tag: 'chefsPick',
    rating: 9.6,
    isLargeCard: true,
    choices: [
      { name: 'On the table', offers: [{ dishName: 'Hummus and Warm Pita', units: 1 }, { dishName: 'Crisp Lemon Potatoes', units: 2 }] },
      { name: 'Mains', limits: { min: 2, max: 2 }, allowsRepeats: true, offers: [
        { dishName: 'Crisp Falafel Plate' },
        { dishName: 'Charcoal Chicken Shawarma', cents: 150 },
        { dishName: 'The Laurel Bowl' },
        { dishName: 'Lamb and Apricot Rice', cents: 400 },
        { dishName: 'Seared Tuna Salad', cents: 350 },
        { dishName: 'Harissa Shrimp', cents: 450 },
      ] },
      { name: 'Dessert', limits: { min: 1, max: 1 }, offers: [{ dishName: 'Yogurt with Honey' }, { dishName: 'Orange and Almond Cake', cents: 150 }] },
      { name: 'Drinks', limits: { min: 0, max: null }, allowsRepeats: true, offers: [
        { dishName: 'Mint Lemonade', cents: 350 },
        { dishName: 'Peach Iced Tea', cents: 300 },
        { dishName: 'Harbor Lager', cents: 600 },
      ] },
    ],
  },
  {
    name: 'Mezze Trio',
    about: 'Any three small plates',
    cents: 2100,
    recipe: 'board hummus aubergine olive feta pita',
    choices: [
      { name: 'Small plates', limits: { min: 3, max: 3 }, allowsRepeats: true, offers: [
        { dishName: 'Marinated Olives and Feta' },
        { dishName: 'Burnt Aubergine', cents: 100 },
        { dishName: 'Garden Fattoush', cents: 200 },
        { dishName: 'Crisp Lemon Potatoes' },
        { dishName: 'Falafel by the Piece' },
      ] },
    ],
  },
  {
    name: 'Soup and Cake Lunch',
    about: 'Lentil soup, a slice of cake and something cold',
    cents: 1600,
    recipe: 'bowl dal lemon pita herbs',
    choices: [
      { name: 'Included', offers: [
        { dishName: 'Red Lentil Soup', units: 1 },
        { dishName: 'Peach Iced Tea', units: 1 },
        { dishName: 'Orange and Almond Cake', units: 1 },
      ] },
      { name: 'Add a side', limits: { min: 0, max: 1 }, offers: [{ dishName: 'Garden Fattoush', cents: 600 }, { dishName: 'Hummus and Warm Pita', cents: 500 }] },
    ],
  },
];
