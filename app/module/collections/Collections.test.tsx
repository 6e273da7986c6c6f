import { act, screen, waitFor, within } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { eventsNamed, openPage, pages, press, requestsTo, run, settle, setUpApp, signInAs } from '@test/app';
import { commerceEventsOf } from '@test/cart';
import { renderApp } from '@test/openPage';
import { collectionsAction } from './index';

const backend = setUpApp();

const ONE = '/featured-collections/:id';
const INVALID = { status: 400, body: { error_code: 'INVALID_FEATURED_COLLECTION' } };
const shown = () => getRootState().app.collections.collectionsData;
const showsCollection = (id: string) => waitFor(() => expect(shown()?.id).toBe(id));

beforeEach(() => {
  backend.clock.set(new Date(2026, 5, 10, 18, 5));
  return signInAs('maya', { at: homeOfMaya });
});

test('the default day part comes first, a choice outlasts a refresh, and a tile opens its dish in the collection’s kitchen', async () => {
  openPage('Collections', { id: 'most-ordered', pageSource: 'Deeplink' });
  await screen.findByTestId('Lunch_button');
  const [lunch = '', dinner = ''] =
    shown()?.day_part_categories?.map(({ items }) => items[0]?.menu_item?.item_name) ?? [];
  expect(screen.getByText(dinner)).toBeTruthy();
  press('Lunch_button');
  await run(collectionsAction.refreshData());
  expect(eventsNamed('Collection_Page_Viewed')).toMatchObject([
    { Page_Source: 'Deeplink', Dining_Option: 'DELIVERY', Collection_Item_Count: '0' },
  ]);
  press(await screen.findByText(lunch));
  await waitFor(() => expect(pages().at(-1)).toBe('Meal'));
  const hdrID = shown()?.hdr_info?.hdr_id;
  expect(hdrID).toBeTruthy();
  expect(Navigation.currentRoute?.params).toMatchObject({ hdrID, diningOption: 'DELIVERY' });
  expect(commerceEventsOf('Click')).toMatchObject([
    {
      products: [
        { name: lunch, attributes: { Page_Source: 'Collection Page', Click_Source: 'Most ordered' } },
      ],
    },
  ]);
});

test('a customer who collects is shown the dishes of the chosen kitchen', async () => {
  renderApp();
  await settle();
  await run(actionsOf('main').setCurrentHDRItem({ id: 'mill-pond' } as never));
  await run(actionsOf('rlp').changeDiningOption({ diningOption: 'PICKUP' }));
  act(() => Navigation.switch('Collections', { id: 'under-fifteen-dollars' }));
  press(await screen.findByText('The Brickyard Double'));
  await waitFor(() => expect(pages().at(-1)).toBe('Meal'));
  expect(Navigation.currentRoute?.params).toMatchObject({ hdrID: 'mill-pond', diningOption: 'PICKUP' });
  await settle();
});

test.each([
  ['COLLECTION_LANDING_PAGE', () => openPage('Collections', { id: 'bright-and-green' }), 'Collection Page'],
  ['collection_section_on_home_page', renderApp, 'Home page'],
])('a bundle on %s opens the bundle’s page', async (where, open, Page_Source) => {
  open();
  const name = 'Mezze Trio';
  press(await within(await screen.findByTestId(where)).findByText(name));
  await waitFor(() => expect(pages().at(-1)).toBe('BundleDetail'));
  expect(commerceEventsOf('Click')).toMatchObject([
    {
      products: [
        {
          name,
          price: 21,
          attributes: { Page_Source, Click_Source: 'Bright and green', Item_Type: 'Bundle' },
        },
      ],
    },
  ]);
  await settle();
});

test('links to other collections replace the open one, on top and under another page', async () => {
  openPage('Collections', { id: 'save-room', pageSource: 'Home Page' });
  await showsCollection('save-room');
  await run(collectionsAction.getData('most-ordered', true));
  await run(collectionsAction.refreshData());
  expect(shown()?.id).toBe('most-ordered');
  for (const id of ['save-room', 'bright-and-green']) {
    act(() => Navigation.switch('ChefList'));
    act(() => Navigation.switch('Collections', { id, pageSource: 'Deeplink' }));
    await showsCollection(id);
  }
  expect(eventsNamed('Collection_Page_Viewed')).toHaveLength(4);
});

test('a collection that is gone closes its page and reloads the library', async () => {
  openPage('CollectionsLibrary', { pageSource: 'Home Page', clickSource: 'See All' });
  backend.faults.add(ONE, INVALID);
  press(await screen.findByText('Broths, bakes and everything that steams'));
  await waitFor(() => expect(requestsTo('/featured-collections')).toHaveLength(2));
  await settle();
  expect(pages().at(-1)).toBe('CollectionsLibrary');
  expect(eventsNamed('Collection_Library_Viewed')).toMatchObject([
    { Collection_Count: '5', Click_Source: 'See All' },
  ]);
});

test('a link’s collection that doesn’t load leaves the one that was open', async () => {
  openPage('Collections', { id: 'save-room' });
  await showsCollection('save-room');
  backend.faults.add(ONE, { status: 500 }, 1);
  act(() => void dispatch(collectionsAction.getData('most-ordered', true)));
  await waitFor(() => expect(requestsTo('/featured-collections/most-ordered')).toHaveLength(1));
  await settle();
  expect(screen.getByText('Save room')).toBeOnTheScreen();
  await run(collectionsAction.refreshData());
  expect(requestsTo('/featured-collections/save-room')).toHaveLength(2);
});

test.each([
  ['A collection', ONE, 'Collections', { id: 'save-room' }, 'Save room'],
  ['The library', '/featured-collections', 'CollectionsLibrary', {}, 'Save room'],
] as const)('%s that didn’t load can be asked for again', async (_, path, page, params, text) => {
  backend.faults.add(path, { status: 500 }, 1);
  openPage(page, params);
  press(await screen.findByTestId('try_again_button'));
  await screen.findByText(text);
});

test('a late rejection closes neither the page on top nor the collection under it', async () => {
  const respond = backend.faults.hold(ONE, INVALID);
  openPage('Collections', { id: 'save-room' });
  await screen.findByTestId('COLLECTION_LANDING_PAGE');
  act(() => Navigation.switch('ChefList'));
  respond();
  await settle();
  expect(pages()).toEqual(['HomePage', 'Collections', 'ChefList']);
});

test('a collection outlives a link to one that is gone, also at the next pull', async () => {
  openPage('Collections', { id: 'save-room' });
  await showsCollection('save-room');
  const respond = backend.faults.hold(ONE, INVALID);
  dispatch(collectionsAction.getData('gone', true));
  await settle(1);
  act(() => Navigation.switch('ChefList'));
  respond();
  await settle();
  act(Navigation.goBack);
  await run(collectionsAction.refreshData());
  expect(pages()).toEqual(['HomePage', 'Collections']);
});

test('the library that was left during a pull opens without the refresh mark', async () => {
  openPage('CollectionsLibrary');
  await screen.findByText('Save room');
  const respond = backend.faults.hold('/featured-collections');
  dispatch(actionsOf('collectionsLibrary').getList(false));
  act(Navigation.goBack);
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  respond();
  await settle();
  act(() => Navigation.switch('CollectionsLibrary'));
  await settle();
  expect(getRootState().app.collectionsLibrary).toMatchObject({ loading: false, refreshing: false });
});

test('a card on the Home tab is reported under its own name, with the rank of the row', async () => {
  renderApp();
  press(await screen.findByTestId('Most ordered_card_collection'));
  await showsCollection('most-ordered');
  act(Navigation.goBack);
  press(await screen.findByTestId('Save room_card_collection'));
  await showsCollection('save-room');
  const [first, second] = eventsNamed('Module_Clicked');
  expect(second).toMatchObject({ Module_Name: 'Save room', Module_Page_Rank: first?.Module_Page_Rank });
});
