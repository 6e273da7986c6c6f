/*
 * Checks the donation checkbox and the explanation sheet behind its help icon. The sheet opens
 * through Navigation and not inside DonationView, so the router is rendered beside it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { mParticleStandIn as analytics } from '@/platform/vendor/mParticleStandIn';
import { RootRouter } from '@/shell/stack/RootRouter';
import { DonationView } from './DonationView';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const onCheckboxClick = jest.fn();
/**
 * Gives the sheet time to open or close on the fake clock.
 */
const wait = () => act(() => jest.advanceTimersByTime(1000));

const view = (checkboxSelected: boolean, isSaving = false) => (
  <>
    <RootRouter />
    <DonationView
      source="Cart"
      checkboxSelected={checkboxSelected}
      isSaving={isSaving}
      donation_organization={{ organization_name: 'Pantry', organization_url: 'https://pantry.example' }}
      onCheckboxClick={onCheckboxClick}
    />
  </>
);

test('a tap flips the box at once, and a change that was not saved flips it back', () => {
  const tap = () => fireEvent.press(screen.getByText(/^Round up and support/));
  render(view(false));
  tap();
  tap();
  tap();
  // While saving, the tapped state must stay although `checkboxSelected` is still false.
  screen.rerender(view(false, true));
  expect(screen.getByRole('checkbox')).toBeChecked();
  // Saving ends with the old value, as after a failure, so the tick has to go.
  screen.rerender(view(false));
  expect(screen.getByRole('checkbox')).not.toBeChecked();
  expect(onCheckboxClick.mock.calls).toEqual([[true], [false], [true]]);
});

// Confirming asks for a donation only if the box is empty; a ticked box must not be reported
// again.
test.each([
  [false, [[true]]],
  [true, []],
])('the explanation, confirmed while the box is ticked: %s, asks for %j', (isTicked, asked) => {
  // The mock and the event list are shared between cases, so both are emptied before rendering.
  onCheckboxClick.mockClear();
  analytics.events.length = 0;
  render(view(isTicked));
  fireEvent.press(screen.getByLabelText('About this donation'));
  wait();
  expect(analytics.events).toMatchObject([
    { name: 'Donation_Tooltip_Clicked', attributes: { Source: 'Cart', Brand_Category: '' } },
  ]);
  expect(screen.getByText('pantry.example')).toBeOnTheScreen();

  fireEvent.press(screen.getByTestId('first button'));
  wait();
  expect(onCheckboxClick.mock.calls).toEqual(asked);
});
