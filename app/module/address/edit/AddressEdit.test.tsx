import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import { NetworkService } from '@/service/NetworkService';
import { SessionService } from '@/service/SessionService';
import type { AddressEditType } from '@/shared/vocabulary';
import { houseOf } from '@backend/world/address/houses';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { bodiesOf, openPage, pages, press, setUpApp, settle, signInAs, tapAgain } from '@test/app';
import type { AddressRouteParams } from '../common/type';

const backend = setUpApp();

const CHANGE = '/address-change';

const foundry = houseOf('foundry-avenue-portalder/48', { drop_off_type: null });
const pavilion = { ...foundry, address_name: 'Riverwalk Pavilion', street_number: null };

const changes = () => bodiesOf(CHANGE);

/** The pages of a checkout change addresses only while there is a cart. */
function fillCart(): Promise<unknown> {
  const cart = {
    session_token: SessionService.sessionToken,
    dining_option: 'DELIVERY',
    hdr_id: 'harborside',
    restaurant_ids: ['blue-heron-seafood'],
  };
  return NetworkService.ajax('PUT', '/_control/cart', {}, cart);
}

async function openForm(params: AddressRouteParams, ...below: RouteName[]): Promise<void> {
  openPage('HomePage', {});
  below.forEach((name) => Navigation.push(name));
  Navigation.push('AddressEdit', params);
  await screen.findByText('Save and continue');
}

beforeEach(() => signInAs('maya', { at: homeOfMaya }));

test.each<[AddressRouteParams['source'], AddressEditType, RouteName[], RouteName[]]>([
  ['Default', 'Add', ['AddressList', 'AddressSearch'], ['HomePage']],
  ['Default', 'Add', ['ShopCart', 'AddressSearch'], ['HomePage', 'ShopCart']],
  ['Checkout', 'Add', ['Checkout'], ['HomePage', 'Checkout']],
  ['Continue_To_Checkout', 'Confirm', ['ShopCart'], ['HomePage', 'ShopCart']],
  ['HomePage', 'Add', ['AddressSearch'], ['HomePage']],
  ['Onboarding', 'Add', ['AddressList'], ['WelcomeLoader']],
])('from %s, a saved form (%s) above %j leaves %j', async (source, type, below, left) => {
  await fillCart();
  await openForm({ source, type, address: foundry }, ...below);
  press('Save and continue');
  await waitFor(() => expect(pages()).toEqual(left));
  expect(SessionService.address?.address_name).toBe('48 Foundry Avenue');
});

test('who has opened the form goes on with the saved address, even when the session can’t be asked again', async () => {
  const reorder = jest.fn();
  await openForm({ source: 'ReOrder', type: 'Add', address: foundry, reorderCallback: reorder });
  backend.faults.add('GET /session/address', 'refused');
  press('Save and continue');
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  expect(reorder).toHaveBeenCalledWith(
    expect.objectContaining({ id: expect.any(String), address_name: '48 Foundry Avenue' }),
  );
  expect(SessionService.address?.address_name).toBe('48 Foundry Avenue');
});

test('a place without a house number needs instructions that lead there', async () => {
  await openForm({ type: 'Add', address: pavilion });
  const missing = 'We noticed you’re missing a house number';
  await screen.findByText(missing);
  press('close_button');
  fireEvent.changeText(screen.getByTestId('instruction input'), '   ');
  press('Save and continue');
  await screen.findByText(missing);
  expect(changes()).toEqual([]);

  press('close_button');
  fireEvent.changeText(screen.getByTestId('instruction input'), 'Gate 2');
  press('Save and continue');
  await screen.findByText('We still need more location information to make sure your food gets to you');

  press('close_button');
  fireEvent.changeText(screen.getByTestId('instruction input'), 'Gate 2, beside the boats');
  press('Save and continue');
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  expect(changes().at(-1)).toMatchObject({ address: { delivery_instructions: 'Gate 2, beside the boats' } });
});

test('the form follows when it is returned to with another address', async () => {
  await openForm({ type: 'Edit', address: homeOfMaya, changeSelectedAddress: true });
  Navigation.push('AddressList');
  Navigation.switch('AddressEdit', { type: 'Add', address: foundry });
  await screen.findByDisplayValue('48 Foundry Ave, Port Alder, NJ');
  screen.getByText('Add address');
});

test('the form starts over when its first address is chosen again', async () => {
  await openForm({ type: 'Add', address: foundry });
  fireEvent.changeText(screen.getByTestId('unit input'), 'Apt 5');
  Navigation.push('AddressList');
  Navigation.switch('AddressEdit', { type: 'Add', address: { ...foundry } });
  await waitFor(() => expect(screen.getByTestId('unit input').props.value).toBe(''));
});

test('a changed form asks before it is left, and an unchanged one doesn’t', async () => {
  const edit = { type: 'Edit', address: homeOfMaya, changeSelectedAddress: true } as const;
  await openForm(edit);
  press('back_button_on_edit_address_page');
  expect(pages()).toEqual(['HomePage']);

  Navigation.push('AddressEdit', edit);
  await screen.findByText('Save and continue');
  fireEvent.changeText(screen.getByTestId('unit input'), 'Apt 5');
  press('back_button_on_edit_address_page');
  await screen.findByText('Would you like to save your changes?');
  press('Save changes');
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  expect(changes()).toMatchObject([{ address: { id: homeOfMaya.id, unit_number_or_company: 'Apt 5' } }]);
});

test('another place keeps what the customer said, but not the door', async () => {
  await openForm({ type: 'Edit', address: homeOfMaya });
  press('Address');
  fireEvent.changeText(
    await screen.findByTestId('address_input_on_address_search_page'),
    '48 Foundry Avenue',
  );
  await screen.findByTestId('matched_address_0');
  press('matched_address_0');
  await screen.findByDisplayValue('48 Foundry Ave, Port Alder, NJ');
  screen.getByDisplayValue('The bell says Lindqvist');
  expect(screen.getByTestId('unit input').props.value).toBe('');
  screen.getByTestId('confirm_on_edit_address_page_disabled');
  press('Meet at door');
  press(await screen.findByTestId('confirm_on_edit_address_page'));
  await waitFor(() => expect(changes()).toMatchObject([{ address: { id: homeOfMaya.id } }]));
});

test('a double tap chooses a nickname and doesn’t take it off, and another one can be tapped at once', async () => {
  await openForm({ type: 'Add', address: foundry });
  const chosen = () => screen.queryByRole('radio', { name: /^(Home|Work)$/, checked: true });
  press('Home');
  tapAgain('Home');
  expect(chosen()).toHaveTextContent('Home');
  fireEvent.press(screen.getByText('Work'));
  expect(chosen()).toHaveTextContent('Work');
  press('Work');
  expect(chosen()).toBeNull();
});

test.each([
  ['OUT_OF_SERVICE_AREA', 'We don’t serve this address yet'],
  ['INVALID_ADDRESS', 'We still need more location information to make sure your food gets to you'],
])('an address rejected with %s stays in the form', async (error_code, title) => {
  await openForm({ type: 'Add', address: foundry });
  backend.faults.add(CHANGE, { status: 400, body: { error_code } }, 1);
  press('Save and continue');
  await screen.findByText(title);
  expect(pages()).toEqual(['HomePage', 'AddressEdit', 'Modal']);
});

test('who goes back while the form is saved leaves at once, and stays where they are', async () => {
  const edit = { type: 'Edit', address: homeOfMaya, changeSelectedAddress: true } as const;
  await openForm({ source: 'Default', ...edit }, 'AddressList');
  fireEvent.changeText(screen.getByTestId('unit input'), 'Apt 5');
  backend.faults.add(CHANGE, { slow: 300 }, 1);
  press('Save and continue');
  press('back_button_on_edit_address_page');
  expect(pages()).toEqual(['HomePage', 'AddressList']);
  await waitFor(() => expect(backend.requests.map(({ path }) => path)).toContain('/session/address'));
  await settle();
  expect(pages()).toEqual(['HomePage', 'AddressList']);
});
