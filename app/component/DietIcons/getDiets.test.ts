/*
 * Checks which diets get a badge; `constructor` guards against taking a property that objects
 * inherit for a known diet.
 */
import { getDiets } from './getDiets';

test.each([
  [['VEGETARIAN', 'VEGAN'], false, ['VEGAN']],
  [['VEGETARIAN', 'VEGAN'], true, ['VEGETARIAN', 'VEGAN']],
  [['VEGETARIAN'], false, ['VEGETARIAN']],
  [['KETO', 'constructor', 'GLUTEN_FREE'], true, ['GLUTEN_FREE']],
  [undefined, false, []],
])('%j, shown fully: %s, gives %j', (diets, showFully, shown) => {
  expect(getDiets(diets, showFully)).toEqual(shown);
});
