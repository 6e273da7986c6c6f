/*
 * Checks the parts of the item screen one by one: the allergen chips, the footer, the nutrition
 * notes and the fading header. Most tests render a part with chosen props and read its text or
 * test IDs. The footer tests also rerender with new props, standing in for the parent that owns
 * the quantity. The header test drives a hook alone, with made-up scroll events.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { NutritionFact } from '@/module/meal/type';
import { CommonStyles } from '@/shared/CommonStyles';
import { press, tapAgain } from '@test/press';
import { AddToCartBanner, AllergensView, MEDIA_HEIGHT, NutritionAllergensView, useHeaderFade } from '.';

describe('allergen chips', () => {
  // Splitting '' gives one empty name, which is dropped here, so '' stands for an empty list.
  const listOf = (names: string) =>
    names.split(' ').flatMap((name) => (name ? { name, display_name: name } : []));

  // Removal works entry by entry: taking one Milk from "Milk Milk Soy" still leaves a Milk chip,
  // and taking two leaves none. What remains is shown once per name, with the customer's own
  // allergens first. Fish gets no chip, as the dish doesn't contain it.
  test.each([
    ['Milk Milk Soy', 'Milk', '', '', 'Milk_unselected Soy_unselected'],
    ['Milk Milk Soy', 'Milk Milk Fish', '', '', 'Soy_unselected'],
    ['Milk', 'Milk', 'Milk', '', 'Milk_unselected'],
    ['Soy Milk', '', 'Eggs Soy Eggs', 'Eggs Fish', 'Eggs_selected Soy_unselected Milk_unselected'],
  ])(
    'a dish with [%s], less [%s], plus [%s], for a customer with [%s]',
    (own, removed, added, user, chips) => {
      render(
        <AllergensView
          mealAllergens={listOf(own)}
          removableAllergens={listOf(removed)}
          featureAllergens={listOf(added)}
          userAllergens={listOf(user)}
        />,
      );
      // The pattern matches "_unselected" too, so this compares all chips and their order.
      expect(screen.getAllByTestId(/selected$/).map(({ props }) => props.testID)).toEqual(chips.split(' '));
    },
  );
});

describe('the footer', () => {
  type Props = Partial<ComponentProps<typeof AddToCartBanner>>;
  // Shared by the tests in this block. The stock test compares its whole list of calls, so a press
  // on the stepper in an earlier test could disturb it unless mocks are cleared in between.
  const changeNum = jest.fn();
  const footer = (props: Props) => (
    <AddToCartBanner num={3} price={9.99} addToCart={jest.fn()} {...{ changeNum, ...props }} />
  );

  test.each<[Props, string, boolean]>([
    [{}, 'Add — $29.97', true],
    [{ shopCartItemId: 'line' }, 'Update — $29.97', true],
    [{ itemSoldOut: true, isUpdate: true }, 'Sold out', true],
    [{ menuSource: 'Dish Pairing', isUpdate: true, num: 1 }, 'Update — $9.99', false],
    [{ menuSource: 'Bundle Item' }, 'Select', false],
    [{ needCustomizeBYOItem: true }, 'Done', false],
  ])('with %j it reads "%s"', (props, label, hasStepper) => {
    render(footer(props));
    expect(screen.getByText(label)).toBeTruthy();
    expect(!!screen.queryByTestId('quantity_count')).toBe(hasStepper);
  });

  test('the plus stops at the stock, and only a changed quantity brings the bubble', () => {
    const stock = { maxQty: 5, menuItemMaxQty: 5, addedInCartQty: 3 };
    render(footer({ num: 1 }));
    // Now 5 - 4 leaves 1, so the quantity of 1 is at the limit, but it hasn't changed and no
    // bubble comes.
    screen.rerender(footer({ ...stock, num: 1, addedInCartQty: 4 }));
    expect(screen.queryByText(/left!/)).toBeNull();
    // The quantity goes from 1 to 2 while 5 - 3 leaves 2, so the bubble appears.
    screen.rerender(footer({ ...stock, num: 2 }));
    expect(screen.getByText('Only 2 left!')).toBeTruthy();
    press('quantity add button');
    press('quantity sub button');
    // The plus was pressed first and left no call, since the quantity had reached the stock.
    expect(changeNum.mock.calls).toEqual([['MINUS']]);
    screen.rerender(footer({ ...stock, num: 1 }));
    expect(screen.queryByText(/left!/)).toBeNull();
  });

  test.each<[string, Props, string, Props, string]>([
    ['adds once', {}, 'take it button', {}, 'take it button'],
    ['on "Done" adds nothing', { needCustomizeBYOItem: true }, 'Done', {}, 'take it button'],
    ['on "Done" keeps the quantity', { needCustomizeBYOItem: true }, 'Done', {}, 'quantity add button'],
    ['on the minus keeps the last one', { num: 2 }, 'quantity sub button', { num: 1 }, 'delete_button'],
  ])('a double tap %s', (_, props, first, nextProps, second) => {
    const calls: string[] = [];
    const note = (call: string) => () => void calls.push(call);
    // Each handler writes down its call, so a second tap that got through to any of them would
    // lengthen the list.
    const handlers: Props = {
      shopCartItemId: 'line',
      addToCart: note(first),
      handleCompleted: note(first),
      changeNum: note(first),
      removeFromCart: note('removed'),
    };
    render(footer({ ...handlers, ...props }));
    press(first);
    // Swaps the buttons between the taps, as the parent would after the first. In the last case
    // the quantity drops to 1, and the second tap lands on the delete button.
    screen.rerender(footer({ ...handlers, ...nextProps }));
    tapAgain(second);
    expect(calls).toEqual([first]);
  });
});

test('figures that don’t follow the selection aren’t called updated', () => {
  const nutritionData = { nutrition_fact: { round_sodium_text: '2400mg' } as NutritionFact };
  // The update flag is set together with `isBundle`, and the "unable to update" note is expected
  // instead of the "Updated" one.
  render(
    <NutritionAllergensView
      {...{ nutritionData }}
      isBundle
      isWarn
      nutritionAllergensUpdate
      showSodium
      display_sodium
    />,
  );
  expect(screen.getByText(/unable to update/)).toBeTruthy();
  expect(screen.getByText(/^Warning: /)).toBeTruthy();
  expect(screen.queryByText('Updated based on modifications')).toBeNull();
});

test('the header turns white while its lower half passes the end of the media', () => {
  // At a scroll of `MEDIA_HEIGHT - reach` the header's lower end, padding included, just meets the
  // end of the media. The fade starts from there.
  const reach = CommonStyles.headerHeight + CommonStyles.headerPaddingBottom;
  const { result } = renderHook(() => useHeaderFade());
  const opacityAt = (y: number) => {
    act(() =>
      result.current.onScroll({
        nativeEvent: { contentOffset: { y } },
      } as NativeSyntheticEvent<NativeScrollEvent>),
    );
    // Read from `result.current` after `act`, because the scroll renders the hook again and an
    // earlier result would hold the old opacity.
    return result.current.opacity;
  };
  expect(opacityAt(MEDIA_HEIGHT - reach)).toBe(0);
  expect(opacityAt(MEDIA_HEIGHT - reach + CommonStyles.headerHeight / 5)).toBeCloseTo(0.3);
  expect(opacityAt(MEDIA_HEIGHT - reach / 2)).toBe(1);
});
