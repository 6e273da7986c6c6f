/*
 * Opens a full-screen modal on the restaurants tab and remembers that in the phone's storage. The
 * flag and the route are checked first; then the view is logged, the list is scrolled to its top
 * and the modal opened.
 */
import { DeviceEvents } from '@/platform/DeviceEvents';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { RLPEvent } from '@/service/RLPEvent';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { SignatureAndLocalIntroduceModal } from './sheets';

/** Explains the toggle to who has it before them for the first time on this phone. */
export function introduceToggle(): void {
  const isKnown = storage.getBoolean(StorageKey.RLP_DID_SHOW_TOGGLE_INTRODUCE);
  // On another route the flag stays unset, so the introduction is still due at a later call.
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
  storage.set(StorageKey.RLP_DID_SHOW_TOGGLE_INTRODUCE, true);
}
