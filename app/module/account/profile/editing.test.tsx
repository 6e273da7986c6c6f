import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  run,
  settle,
  setUpApp,
  signInAs,
  tapAgain,
} from '@test/app';
import { dishes } from '@test/dishes';
import { profileActions, userActions } from '../index';
import { draggedPosition, MIDDLE_ROW } from './component/birthday/wheel';

const backend = setUpApp();

const PROFILE = '/v2/account/profile';

const unchanged = {
  first_name: null,
  last_name: null,
  birthday_month: null,
  birthday_day: null,
  phone: null,
  country_calling_code: null,
  sms_code: null,
};

const type = async (id: string, text: string) => fireEvent.changeText(await screen.findByTestId(id), text);

async function edit(row: string): Promise<void> {
  openPage('Profile');
  await settle();
  press(row);
  await screen.findByTestId(`EDIT_${row.toUpperCase()}_PAGE`);
}

async function save(button = 'save'): Promise<void> {
  await settle();
  press(button);
}

async function profileShows(row: string, text: string): Promise<void> {
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'Profile']));
  expect(await screen.findByTestId(row)).toHaveTextContent(text);
}

beforeEach(() => signInAs('jonas'));

test('leaving a changed name asks first, and saves it trimmed', async () => {
  await edit('Name');
  await type('first name', 'Jon ');
  await save('back_button_on_edit_name_page');
  press(await screen.findByText('Save changes'));
  await profileShows('Name', 'Jon Okafor');
  expect(bodiesOf(PROFILE)).toEqual([{ ...unchanged, first_name: 'Jon', last_name: 'Okafor' }]);
  expect(eventsNamed('Account_Page_Updated')).toMatchObject([{ Account_Categories_Updated: 'Name' }]);
});

test('a taken e-mail address is told, and stays to be corrected', async () => {
  await edit('Email');
  await type('email', 'maya@tolvik.example');
  await save();
  await screen.findByText('It looks like an account with that email already exists.');
  press('close_button');
  fireEvent.changeText(await screen.findByDisplayValue('maya@tolvik.example'), 'Jon@tolvik.example');
  await save();
  await profileShows('Email', 'jon@tolvik.example');
});

test('a month without the chosen day starts at its first, and is sent as its number', async () => {
  const turn = async (wheel: string, actionName: string) => {
    fireEvent(await screen.findByTestId(wheel), 'accessibilityAction', { nativeEvent: { actionName } });
    await settle();
  };
  await run(profileActions.updateProfile('birthday', 'January', '31'));
  await edit('Birthday');
  press('birthday');
  tapAgain('Close');
  await screen.findByTestId('birthday_picker_hopup');
  await turn('month_selected_item', 'increment');
  press('picker_button');
  await save();
  await profileShows('Birthday', 'February 1st');
  expect(bodiesOf(PROFILE)[1]).toEqual({ ...unchanged, birthday_month: '2', birthday_day: '1' });
});

test.each([
  [-0.5, 4],
  [0.5, 3],
  [9, 0],
  [-20, 11],
])('a wheel of twelve on row 3, dragged down by %s rows, stops on row %s', (rows, row) => {
  expect(Math.round(draggedPosition(3, rows * MIDDLE_ROW, 12))).toBe(row);
});

test('a new phone number is saved with its code', async () => {
  await edit('Phone');
  await type('phone', '2015550177');
  await save();
  await type('code_input', '000000');
  await screen.findByText("Code doesn't match");
  await type('code_input', '123456');
  await profileShows('Phone', '+1 (201) 555-0177');
  expect(bodiesOf(PROFILE)[1]).toEqual({
    ...unchanged,
    phone: '2015550177',
    country_calling_code: '+1',
    sms_code: '123456',
  });
});

test('a new phone number whose response was lost is shown all the same', async () => {
  await edit('Phone');
  await type('phone', '2015550177');
  await save();
  backend.faults.add(PROFILE, { afterwards: 'refused' }, 1);
  await type('code_input', '123456');
  await screen.findByText('Network error, please try again later');
  act(() => Navigation.switch('Profile'));
  await profileShows('Phone', '+1 (201) 555-0177');
});

test.each([
  ['2015550101', 'It looks like an account with that phone number already exists.'],
  ['2015550190', 'This phone number is unsupported'],
  ['2015550191', 'You’ve made too many recent attempts. Please try again later.'],
])('the number %s gets no code: "%s"', async (phone, text) => {
  await edit('Phone');
  await type('phone', phone);
  await save();
  await screen.findByText(text);
});

test('a wrong current password is told at its field', async () => {
  await edit('Password');
  await type('current password', 'Kitchen-000');
  await type('new password', 'Harbor-2026');
  await type('reenter password', 'Harbor-2026');
  await save('change password');
  await screen.findByText('Current password provided is incorrect');
  expect(screen.getByText('Change password')).toBeDisabled();
  await type('current password', 'Kitchen-102');
  await save('change password');
  await profileShows('Password', '*********');
  expect(bodiesOf('/user/change-password')[1]).toEqual({
    old_password: 'Kitchen-102',
    new_password: 'Harbor-2026',
  });
});

test('a new password whose response was lost is not sent again by itself', async () => {
  await edit('Password');
  await type('current password', 'Kitchen-102');
  await type('new password', 'Harbor-2026');
  await type('reenter password', 'Harbor-2026');
  backend.faults.add('/user/change-password', { afterwards: 'refused' }, 1);
  await save('change password');
  await screen.findByText('Network error, please try again later');
  await settle();
  expect(bodiesOf('/user/change-password')).toHaveLength(1);
});

test('who goes back while a new password is being saved isn’t led to the profile again', async () => {
  await edit('Password');
  await type('current password', 'Kitchen-102');
  await type('new password', 'Harbor-2026');
  await type('reenter password', 'Harbor-2026');
  const respond = backend.faults.hold('/user/change-password');
  await save('change password');
  await waitFor(() => expect(bodiesOf('/user/change-password')).toHaveLength(1));
  act(() => [1, 2].forEach(Navigation.goBack));
  respond();
  await settle();
  expect(pages()).toEqual(['HomePage']);
});

test('the meal-kit flag changes nothing else of the customer who is signed in now', async () => {
  await run(profileActions.getProfile());
  await run(userActions.setUserInfo({ user_id: 'user-next', email: 'next@tolvik.example' }));
  await run(profileActions.updateSubscribeFlag(true));
  expect(getRootState().app.user.userInfo).toMatchObject({
    user_id: 'user-next',
    email: 'next@tolvik.example',
    has_active_yk_subscription: true,
  });
});

test('the meal-kit flag is left alone before the profile has loaded', async () => {
  expect(getRootState().app.profile.userInfo).toBeNull();
  await run(profileActions.updateSubscribeFlag(true));
  expect(getRootState().app.user.userInfo?.has_active_yk_subscription).not.toBe(true);
});

describe('dietary restrictions', () => {
  async function open(): Promise<void> {
    act(() => Navigation.switch('Allergens', { source: 'Account' }));
    await screen.findByTestId('Milk_selected');
    await settle();
  }

  beforeEach(async () => {
    await run(profileActions.updateAllergens([{ name: 'Milk', display_name: 'Milk' }]));
    openPage('Account');
    await settle();
  });

  test('are saved in the order of the taps', async () => {
    await open();
    press('Soy_select');
    await save('Eggs_select');
    await save('save_button_on_allergens_page');
    await waitFor(() => expect(pages()).toEqual(['HomePage']));
    expect(bodiesOf('/allergen')[1]).toEqual({ allergen_names: ['Milk', 'Soy', 'Eggs'] });
    expect(eventsNamed('Dietary_Preferences_Saved')[1]).toMatchObject({
      Dietary_Categories_Updated: 'Milk,Soy,Eggs',
      Dietary_Preferences_Categories: 'Milk',
      Source: 'Account',
    });
  });

  test.each([
    ['Meal', { itemId: dishes.cake }, () => getRootState().app.meal.mealData],
    [
      'BundleDetail',
      { itemId: 'lemon-and-laurel.mezze-trio' },
      () => getRootState().app.bundleDetail.bundleData,
    ],
  ] as const)('count at once on the page %s that lay beneath', async (page, params, dish) => {
    act(() => Navigation.switch(page, params));
    await waitFor(() => expect(dish()?.user_allergens).toMatchObject([{ name: 'Milk' }]));
    await open();
    press('Soy_select');
    await save('save_button_on_allergens_page');
    await waitFor(() => expect(dish()?.user_allergens).toMatchObject([{ name: 'Milk' }, { name: 'Soy' }]));
  });

  test('of a customer who has signed out meanwhile aren’t those of the next one', async () => {
    const respond = backend.faults.hold('/allergen');
    dispatch(profileActions.updateAllergens([{ name: 'Soy', display_name: 'Soy' }]));
    await waitFor(() => expect(bodiesOf('/allergen')).toHaveLength(2));
    await signInAs('maya');
    respond();
    await settle();
    expect(getRootState().app.profile.allergens).not.toMatchObject([{ name: 'Soy' }]);
  });

  test.each([
    ['', () => {}],
    [' and the newest fails', () => backend.faults.add('GET /account/allergen', { status: 500 }, 1)],
  ])('stay as they were saved last when an earlier load responds late%s', async (_, prepare) => {
    const respond = backend.faults.holdResponse('GET /account/allergen');
    dispatch(profileActions.getAccountAllergens());
    await settle(1);
    prepare();
    await run(profileActions.updateAllergens([{ name: 'Soy', display_name: 'Soy' }]));
    await settle(1);
    respond();
    await settle();
    expect(getRootState().app.profile.allergens).toMatchObject([{ name: 'Soy' }]);
  });

  test('that fail to load stay shown, and can’t be overwritten', async () => {
    backend.faults.add('/account/allergen', 'refused');
    await open();
    press('Soy_select');
    await screen.findByTestId('Soy_selected');
    expect(screen.getByText('Save')).toBeDisabled();
    backend.faults.clear();
    press('try_again_button');
    await waitFor(() => expect(screen.getByText('Save')).toBeEnabled());
    expect(screen.queryByTestId('try_again_button')).toBeNull();
  });

  test.each([1, 0])(
    'that fail to load offer another try unless the profile, loaded meanwhile, has brought them: %j',
    async (failures) => {
      const PATH = 'GET /account/allergen';
      const respond = backend.faults.hold(PATH, { status: 500 });
      act(() => Navigation.switch('Allergens', { source: 'Account' }));
      await waitFor(() => expect(backend.faults.isPlanned(PATH)).toBe(false));
      if (failures) backend.faults.add(PATH, { status: 500 }, failures);
      await run(profileActions.getProfile());
      respond();
      await settle();
      expect(screen.queryAllByTestId('try_again_button')).toHaveLength(failures);
    },
  );

  test('offer another try when there is nothing to choose from', async () => {
    backend.faults.add('/allergen/visible', { status: 200, body: {} }, 1);
    act(() => Navigation.switch('Allergens', { source: 'Account' }));
    press(await screen.findByTestId('try_again_button'));
    await screen.findByTestId('Milk_selected');
  });
});
