/*
 * Opens the restaurant page's sheets through Navigation; the menu and more-info sheets are wrapped
 * in async, with their imports inside the callbacks.
 */
import { async } from '@/framework';
import { LocalInfoModal } from '@/module/restaurantList';
import { Navigation } from '@/service/Navigation';
import { onlyOnce } from '@/service/navigation/ModalOptions';
import { RLPEvent } from '@/service/RLPEvent';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import type { MPDMenuModalProps } from './component/MPDMenuModal';

const MPDMenuModal = async<MPDMenuModalProps>(() => sync(import('./component/MPDMenuModal')).MPDMenuModal);

const MPDMoreInfoModal = async<{ onDismiss: () => void }>(
  () => sync(import('./component/MPDMoreInfoModal')).MPDMoreInfoModal,
);

export function showLocalInfoSheet(): void {
  Navigation.modal(LocalInfoModal, {});
  RLPEvent.logSignatureAndLocalIntroduceEvent({
    Placement_Program: 'Local',
    Placement_Type: 'Hop Up',
    Placement_Page: 'RDP',
    event: 'Viewed',
  });
}

/**
 * Fixes the height only when the categories would fill the available space. Taking scale as 1 and
 * a screen of 800, 667 are available: 10 categories need 638 and leave the height open, 11 need
 * 691 and get 667.
 */
export function showCategoriesSheet(categoryCount: number): void {
  const available = CommonStyles.height - scale(133);
  const needed = scale(108) + categoryCount * scale(53);
  const maxHeight = needed >= available ? available : undefined;
  Navigation.modal(MPDMenuModal, { maxHeight }, onlyOnce('MPDMenuModal'));
}

export const showMoreInfoSheet = (): void =>
  Navigation.modal(MPDMoreInfoModal, {}, onlyOnce('MPDMoreInfoModal'));
