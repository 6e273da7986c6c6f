/*
 * Tells where the item page and the item sheet stand in the navigation, closes the sheet or the
 * option editor, and asks the open screen to scroll to the next option.
 */
import { type Visit, visitUntil } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import type { StackRoute } from '@/service/navigation/rootStack';
import { MEAL_HOPUP } from '../constants';
import type { MenuItemDetail, MenuItemOption } from '../type';

/**
 * Adds the two scroll events to the platform's typed event map, each carrying an option's id.
 */
declare module '@/platform/DeviceEvents' {
  interface DeviceEventValues {
    AUTO_SCROLL_CUSTOMIZATION_IDP: [optionId: string];
    AUTO_SCROLL_CUSTOMIZATION_HOPUP: [optionId: string];
  }
}

export const isPageOnTop = (): boolean => Navigation.currentRoute?.name === 'Meal';

/**
 * The route name 'Modal' isn't enough to know this sheet by, hence the test ID.
 */
const isSheet = (route: StackRoute | undefined): boolean =>
  route?.name === 'Modal' && route.params?.pageTestID === MEAL_HOPUP;

/**
 * True also when something lies over the sheet, unlike `isSheetOnTop`.
 */
export const isSheetOpen = (): boolean => Navigation.routes.some(isSheet);

/** An opening lasts until its sheet has slid out; this visit ends as soon as the sheet leaves the stack. */
export const visitOfSheet = (opening: Visit): Visit => visitUntil(() => opening.isOver || !isSheetOpen());

export const isSheetOnTop = (): boolean => isSheet(Navigation.routes.at(-1));

export const closeSheet = (): void => Navigation.close(isSheet);

export function closeOptionEditor(): void {
  // Without this check, going back would leave whatever page is on top.
  if (Navigation.currentRoute?.name === 'CustomizationDetail') Navigation.goBack();
}

export const goToCart = (): void => Navigation.switch('ShopCart');

/** An option of the drawer leads to the first featured one. */
export function scrollToNextOption(
  event: 'AUTO_SCROLL_CUSTOMIZATION_IDP' | 'AUTO_SCROLL_CUSTOMIZATION_HOPUP',
  item: MenuItemDetail | null,
  option: MenuItemOption,
): void {
  // An option that isn't found has index -1, so `next` is at 0. With three options, the second (1)
  // leads to index 2, and the last (2) to index 3, where nothing is emitted.
  const options = item?.featured_options ?? [];
  const next = options[options.findIndex(({ id }) => id === option.id) + 1];
  if (next) DeviceEvents.emit(event, next.id);
}
