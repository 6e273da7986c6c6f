/*
 * Keeps a request to scroll to the first regular category until the list can carry it out. The
 * request lives in a ref, so raising or clearing it renders nothing. Device events set and clear
 * it, and two paths lead to the jump: the delayed one after RDP_SCROLL_TO_CATEGORY, which does not
 * look at the ref, and the screen's focus, which does.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { RDPListItemType } from '@/shared/vocabulary';
import {
  CLEAR_SCROLL_TO_CATEGORY,
  INIT_RDP_STATE,
  RDP_SCROLL_TO_CATEGORY,
  SCROLL_TO_CATEGORY,
} from '../../type';

/** Lets a page that has just loaded lay itself out. In ms. */
const LAYOUT_TIME = 300;

const isAboveCart = () => Navigation.routes.some(({ name }) => name === 'ShopCart' || name === 'Checkout');

/** Jumps to the first regular category when a link or the cart asks for the start of the menu. */
export function useJumpToMenu(jumpTo: (title: string) => void): void {
  const navigation = useNavigation();
  const isPending = useRef(isAboveCart());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const jump = () => {
    const rows = getRootState().app.detail.flatListData.data;
    const first = rows.find(({ type }) => type === RDPListItemType.NORMAL_SECTION);
    // While the list has no regular section the request stays pending, so the next focus tries
    // again.
    if (!first) return;
    isPending.current = false;
    jumpTo(first.sectionInfo.categoryInfo.name);
  };

  useDeviceEvent(SCROLL_TO_CATEGORY, () => (isPending.current = true));
  useDeviceEvent(CLEAR_SCROLL_TO_CATEGORY, () => (isPending.current = false));
  useDeviceEvent(INIT_RDP_STATE, () => (isPending.current = false));
  useDeviceEvent(RDP_SCROLL_TO_CATEGORY, () => {
    // A repeated event restarts the wait, so a burst of them ends in one jump.
    clearTimeout(timer.current);
    timer.current = setTimeout(jump, LAYOUT_TIME);
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  const onFocus = useEffectEvent(() => isPending.current && jump());
  useEffect(() => navigation.addListener('focus', () => onFocus()), [navigation]);
}
