/*
 * Holds back a tab press that would leave edited meal-kit weeks behind, and makes the switch
 * itself once the customer agrees to discard them.
 */
import { showDiscardEditsSheet } from '@/component/HopUp/sheets';
import { actionsOf, getRootState, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { pressedTab, tabBeingLeft, type TabPress } from './tabPresses';

/** Asks before a customer leaves the meal-kit tab with weeks edited and not saved. */
export function keepWeekEdits(press: TabPress): void {
  const routeName = pressedTab(press);
  const editedWeeks = Object.keys(getRootState().app.ykSSRdp.modifiedPeriodDetail);
  const leavesMealKits = tabBeingLeft() === TabsType.Yarrowby && routeName !== TabsType.Yarrowby;
  if (!leavesMealKits || editedWeeks.length === 0) {
    return;
  }
  // Must happen during the press, before the sheet is answered; afterwards the navigator would
  // have switched already.
  press.preventDefault();
  showDiscardEditsSheet(() => {
    for (const week of editedWeeks) dispatch(actionsOf('ykSSRdp').deleteModifiedPeriodDetail(week));
    Navigation.switchToHomepage({ routeName });
  });
}
