import { showDiscardEditsSheet } from '@/component/HopUp/sheets';
import { actionsOf, getRootState, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { pressedTab, tabBeingLeft, type TabPress } from './tabPresses';

/** Asks before a customer leaves the meal-kit tab with weeks edited and not saved. */
export function keepWeekEdits(press: TabPress): void {
  const routeName = pressedTab(press);
  const edits = getRootState().app.ykSSRdp.modifiedPeriodDetail;
  const leavesMealKits = tabBeingLeft() === TabsType.Yarrowby && routeName !== TabsType.Yarrowby;
  if (!leavesMealKits || Object.keys(edits).length === 0) {
    return;
  }
  press.preventDefault();
  showDiscardEditsSheet(() => {
    dispatch(actionsOf('ykSSRdp').setModifiedPeriodDetail({}));
    Navigation.switchToHomepage({ routeName });
  });
}
