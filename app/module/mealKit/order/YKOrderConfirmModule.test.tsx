import { act, screen, waitFor } from '@testing-library/react-native';
import { Navigation } from '@/service/Navigation';
import { bodiesOf, eventsNamed, pages, press, run, settle, setUpApp } from '@test/app';
import { rejection } from '@test/checkout';
import { openMealKits, weekId } from '@test/mealKits';
import { YKOrderConfirmActions, YKOrderSurveyActions } from '../common/actions';

const backend = setUpApp();

let orderId = '';

beforeEach(async () => {
  await openMealKits('maya');
  orderId = `order-plan-maya-${weekId(backend, -1)}`;
  act(() => Navigation.switch('YKOrderConfirm', { orderId }));
  await screen.findByText('Your order has been delivered');
  await settle();
});

test('an order that is shown stays when a reload is rejected', async () => {
  backend.faults.add(`/yarrowby/order/${orderId}`, rejection('NOT_FOUND'), 1);
  await run(YKOrderConfirmActions.onRefresh());
  expect(pages().at(-1)).toBe('YKOrderConfirm');
});

test('a thumb down offers support and takes the button away', async () => {
  press('Rate delivery');
  press(await screen.findByLabelText('Thumbs down'));
  await screen.findByText('Get support');
  expect(bodiesOf(`/yarrowby/order-rating/${orderId}`)).toMatchObject([{ value: 'false' }]);
  await waitFor(() =>
    expect(screen.queryByText('Rate delivery', { includeHiddenElements: true })).toBeNull(),
  );
});

test('a skipped dish is saved without answers or an event, and the last dish decides the thanks', async () => {
  await run(YKOrderSurveyActions.getYKOrderSurveyItems({ orderId, pageSource: 'Home' }));
  press(await screen.findByText('Next'));
  await settle();
  press(await screen.findByText('Skip'));
  await screen.findByText('Submit');
  await settle();
  press(screen.getAllByLabelText('3 stars').at(-1)!);
  press('Submit');
  await screen.findByText('It helps us improve your experience.');

  expect(bodiesOf(`/yarrowby/order-rating/${orderId}/order-item-rating`)).toMatchObject([
    { item_rating_results: [{ value: '5' }, { value: null }, { value: null }] },
    { item_rating_results: null },
    { item_rating_results: [{ value: '3' }, { value: null }, { value: null }] },
  ]);
  expect(eventsNamed('User_Review_Item_Feedback_Submitted')).toMatchObject([
    { Rating: '5.0', Click_Source: 'Rating Banner' },
    { Rating: '3.0' },
  ]);
});
