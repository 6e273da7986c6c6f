/*
 * Opens the restaurant tab's sheets, toast and introduction, and declares components that load on
 * demand. Callers pass in plain data; where it matters, the functions look at storage, the current
 * route or the module state before they hand over to Navigation. The buttons then dispatch to the
 * rlp or main module, or navigate. A flag in storage keeps the introduction from coming back once
 * it has been shown.
 */
import { ActionSheet } from '@/component';
import { actionsOf, async, dispatch, getRootState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { RLPEvent, type RLPUpsellSource } from '@/service/RLPEvent';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressSource } from '@/shared/vocabulary';
import type { CuisineFilterRecord } from './delivery/type';
import { checkHasCuisineSelected } from './toggleRules';
import { ToggleType } from './type';

/** The tab's sheets, and the upsell block shared with search. Each loads when it is first shown, so any feature can show it. */
export const LocalInfoModal = async(() => sync(import('./component/LocalInfoModal')).LocalInfoModal);

export const SignatureInfoModal = async(
  () => sync(import('./component/SignatureInfoModal')).SignatureInfoModal,
);

export const SignatureAndLocalIntroduceModal = async(
  () => sync(import('./component/SignatureAndLocalIntroduceModal')).SignatureAndLocalIntroduceModal,
);

export const SignUpModal = async(() => sync(import('./component/SignUpModal')).SignUpModal);

export const Sort = async(() => sync(import('./component/filter/Sort')).Sort);

export const RLPUpsell = async<{ source: RLPUpsellSource }>(
  () => sync(import('./component/banner/RLPUpsell')).RLPUpsell,
);

/** In ms. A list that is still sliding in has arrived by then. */
const INTRODUCTION_DELAY = 500;

/** Explains the toggle the first time it appears on this phone. */
export const showToggleIntroduction = (): void => void setTimeout(showIntroduction, INTRODUCTION_DELAY);

/**
 * These checks run when the timer fires, not when the introduction is asked for: within the 500 ms
 * the customer may have left the tab.
 */
function showIntroduction(): void {
  const isKnown = storage.getBoolean(StorageKey.RLP_DID_SHOW_TOGGLE_INTRODUCE);
  if (isKnown || Navigation.currentRoute?.name !== TabsType.RLP) {
    return;
  }
  RLPEvent.logSignatureAndLocalIntroduceEvent({
    Placement_Program: 'Signature',
    Placement_Type: 'Context_Onboarding',
    Placement_Page: 'RLP',
    event: 'Viewed',
  });
  DeviceEvents.emit(EventKeysConfig.RLP_SCROLL_TO_TOP);
  Navigation.modalWithoutAnimated(SignatureAndLocalIntroduceModal, {}, { fullScreen: true });
  // Set only once the checks have passed, so leaving the tab too early does not use up the one
  // showing.
  storage.set(StorageKey.RLP_DID_SHOW_TOGGLE_INTRODUCE, true);
}

/**
 * The name only affects the sheet's wording and may be missing; the id is what the sign-up is sent
 * with.
 */
export interface ComingSoonKitchen {
  hdr_name?: string;
  hdr_id: string;
}

/** Offers an e-mail when the kitchen opens; asks for the e-mail address if there is none. */
export function showSignUpSheet({ hdr_name, hdr_id }: ComingSoonKitchen, email: Maybe<string>): void {
  const invitation = PromptConfig.COMING_SOON_NOTIFY;
  // With the name Riverside the title is “Great news, we’re opening in Riverside soon!” and the
  // invitation becomes the description. Without a name the invitation moves up into the title, and
  // the description stays empty so that it isn't said twice.
  const title = hdr_name ? `Great news, we’re opening in ${hdr_name} soon!` : invitation;
  // An empty address counts as none.
  if (!email) {
    Navigation.modalV2(SignUpModal, { title, hdr_id });
    return;
  }
  Navigation.modalV2(ActionSheet, {
    title,
    description: hdr_name && invitation,
    primaryText: 'SIGN UP',
    // Signs up with the address that was passed in when the sheet opened, not one looked up at the
    // press.
    onPrimaryPress: () => dispatch(actionsOf('rlp').comingSoonNotify({ email, hdr_id })),
  });
}

interface FilterChange {
  toggleType: ToggleType;
  /** The list's filters before and after the toggle. */
  offered: readonly CuisineFilterRecord[];
  shown: readonly CuisineFilterRecord[];
}

/** Shows a toast if the toggle has filtered out the selected cuisine. */
export function showFilterResetToast({ toggleType, offered, shown }: FilterChange): void {
  // The selection is read at the moment of the call, so this must run before anything clears it.
  const { cuisineSelected } = getRootState().app.rlp;
  // Three things must hold: there were filters before the toggle, a cuisine is selected, and its
  // name is no longer among the filters shown. If Ramen is selected and only Tacos is left, it is
  // lost.
  const isLost = offered.length > 0 && !!cuisineSelected && !checkHasCuisineSelected(cuisineSelected, shown);
  // The message concerns the restaurant tab, so it is dropped when another page is on top. The
  // selection itself is not changed here.
  if (isLost && Navigation.currentRoute?.name === TabsType.RLP) {
    const kind = toggleType === ToggleType.LOCAL ? 'Local' : 'Signature';
    Navigation.quibMessage({
      type: 'DARK_NORMAL',
      title: 'Filter reset',
      text: `No ${kind} restaurants match this filter`,
    });
  }
}

export const showOutOfServiceSheet = (): void =>
  Navigation.modal(ActionSheet, {
    title: PromptConfig.OUT_OF_SERVICE_ADDRESS_TITLE,
    description: PromptConfig.OUT_OF_SERVICE_ADDRESS_DESC,
    primaryText: PromptConfig.OUT_OF_SERVICE_ADDRESS_SEC_TITLE,
    onPrimaryPress: () => dispatch(actionsOf('main').onSelectAddress(AddressSource.Default)),
  });

/**
 * The button leaves the current page for the restaurant tab.
 */
export const showOrderCancelledSheet = (): void =>
  Navigation.modalV2(ActionSheet, {
    title: PromptConfig.ORDER_HAS_CANCEL_DESCRIPTION,
    primaryText: PromptConfig.ORDER_HAS_CANCEL_PRIMARY_TEXT,
    onPrimaryPress: () => Navigation.switchToHomepage({ routeName: TabsType.RLP }),
    pageTestID: 'ORDER_CANCELED_HOPUP',
  });
