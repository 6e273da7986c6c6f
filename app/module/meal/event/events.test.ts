/*
 * Checks two kinds of figures in the menu events: the page and click source that a raw origin is
 * reported as, and the counts and names of what a customer changed in a dish. The sources are
 * tested as tables of input and expected pair; the changes all start from one dish and one chosen
 * selection.
 */
import { option, selectionOf, value } from '@test/dishOptions';
import { getIDPSource, getMenuSource } from '../sources';
import { getAddToCartChanges, getCustomizationChanges } from './customizationChanges';

/**
 * Gives undefined for a missing source, so that the 'Menu' row can expect undefined itself.
 */
const pair = (source?: { Page_Source?: string; Click_Source?: string }) =>
  source && `${source.Page_Source} / ${source.Click_Source}`;

// The first row sets both flags: isPopular wins over isGotos. In the third, the page's suffix
// replaces the click source 'Tile'.
test.each([
  [{ pageSource: 'RDP', isPopular: true, isGotos: true }, 'RDP / Spotlight Category Popular'],
  [{ pageSource: 'RDP Spotlight', categoryFlag: 'SPOTLIGHT' }, 'RDP / Spotlight Category'],
  [{ pageSource: 'Home Page Order Again', clickSource: 'Tile' }, 'Home Page / Order Again'],
  [{ pageSource: 'Home page', clickSource: 'Tile' }, 'Home page / Tile'],
  [{ pageSource: 'Menu' }, undefined],
])('a view from %j is reported as %s', (origin, source) => {
  expect(pair(getIDPSource(origin))).toBe(source);
});

test.each([
  ['Cart_Upsell', 'Cart / Cart Upsell'],
  ['InstantSearch', 'Page / Tile'],
  ['Collection Page', 'Collection Page / Tile'],
  ['Order Receipt Page', 'RDP / Category Item Card'],
])('an add from %s is reported as %s', (source, reported) => {
  expect(pair(getMenuSource({ routeParams: { source, pageSource: 'Page', clickSource: 'Tile' } }))).toBe(
    reported,
  );
});

describe('the changes of a selection', () => {
  const bacon = value('Bacon', { selected: true, max_available_qty: 0 });
  // Cheese comes before Onion here, while the selection below names Onion first; the reported
  // names follow this order.
  const featured_options = [
    option('top', [value('Cheese', { selected: true }), bacon]),
    option('side', [value('Onion')]),
  ];
  const mealData = { featured_options, is_byo_menu_item: true };
  const chosen = selectionOf(featured_options, 'Onion', 'Cheese', 'Cheese');

  test('count units, in the order of the dish', () => {
    const selectedOptions = selectionOf(featured_options, 'Cheese', 'Bacon', 'Bacon');
    // Cheese goes from one to two and Onion from none to one, so 2 are added; both units of Bacon
    // go, so 2 are removed.
    expect(getCustomizationChanges({ mealData, selectedOptions, newSelectedOptions: chosen })).toEqual({
      Num_Selected_Customizations: 3,
      Customization_Added: 2,
      Customization_Removed: 2,
      Added_Customization_Name: 'Cheese, Onion',
      Removed_Customization_Name: 'Bacon, Bacon',
    });
  });

  test('count a sold-out default as removed on an add only', () => {
    expect(getCustomizationChanges({ mealData, newSelectedOptions: chosen }).Removed_Customization_Name).toBe(
      '',
    );
    expect(getAddToCartChanges({ mealData, selectedOptions: chosen })?.Removed_Customization_Name).toBe(
      'Bacon',
    );
  });
});
