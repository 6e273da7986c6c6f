/*
 * Puts a step of an order change into the common support screen and logs how the customer leaves
 * it. Going back counts as a reversal, while closing counts as a dismissal that names the step and
 * the kind of change. Both events need the order from the support state and are skipped without
 * one.
 */
import type { ReactNode } from 'react';
import { useModuleState } from '@/framework';
import type { SelfServiceSubTypeView } from '@/shared/vocabulary';
import { SupportScreen } from '../../common/component/SupportScreen';
import { SelfServiceActiveOrderType$Event, type SelfServiceActiveScreenName$Event } from '../../constants';
import { SelfServiceUtil } from '../../SelfServiceUtil';
import { SupportEvent } from '../../SupportEvent';
import type { ActiveOrderDataRecord } from '../../type';
import { changeStep, switchOf } from '../change';

interface ChangeScreenProps {
  /**
   * Used as the key of the event's screen name and as the stem of the test id: CONFIRM_YOUR_UPDATE
   * gives CONFIRM_YOUR_UPDATE_PAGE.
   */
  name: keyof typeof SelfServiceActiveScreenName$Event;
  /** The switch of the dining option, unless it says otherwise. */
  change?: SelfServiceSubTypeView;
  children?: ReactNode;
}

export function logChangeReversed(activeOrderData: ActiveOrderDataRecord | null): void {
  const orderType = SelfServiceActiveOrderType$Event.EDIT_ORDER;
  if (activeOrderData) SupportEvent.activeOrderReversed({ activeOrderData, orderType });
}

/** A step of a change to an active order. */
export function ChangeScreen({ name, change, children }: ChangeScreenProps) {
  const { activeOrderData: order } = useModuleState('support', ['activeOrderData']);
  // The event uses the order captured at render, so it describes the right one even though the
  // back action runs first.
  const close = () => {
    SelfServiceUtil.activeOrderBackAction();
    if (order) SupportEvent.activeOrderDismissed(changeStep(order, name, change ?? switchOf(order)));
  };
  return (
    <SupportScreen
      pageTestID={`${name}_PAGE`}
      order={order}
      onWentBack={() => logChangeReversed(order)}
      onClose={close}
    >
      {children}
    </SupportScreen>
  );
}
