/*
 * Supplies the subscriber's content for the floating header: the selected week as a dropdown, the
 * filter icon and the time until which the week can be edited. Tapping the dropdown opens a sheet
 * of all listed weeks; a choice there dispatches the new cycle id, and the header redraws from the
 * store. The scroll object is passed on untouched to the shared floating header.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch } from '@/framework';
import { CaretDown16 } from '@/resources/icons/featureSvg';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { YKSSRDPActions } from '../../../common/actions';
import { getCutoffText, getCycleTimeText } from '../../../common/dates';
import type { YKPeriodRecord } from '../../../common/type';
import { FloatingHeader } from '../../component/FloatingHeader';
import { WeekSheet } from '../../component/WeekSheet';
import { FilterBanner, YKRDPFilterIcon } from '../../filter/controls';
import type { MenuScroll } from '../../hooks';
import type { YKSSRDPState } from '../../type';

/**
 * Here the id is a plain string: the header returns early on a null one, so neither the dropdown
 * nor the sheet has to deal with it.
 */
interface Weeks {
  list: readonly YKPeriodRecord[];
  activeCycleId: string;
}

/**
 * The rest of the props, the active id and the optional onDismiss, go straight to the sheet.
 * Unlike a tap in the strip of weeks, a choice here does not ask for the viewed event.
 */
const ChangePeriodHopup = ({ list, ...sheet }: Weeks & { onDismiss?: () => void }) => (
  <WeekSheet
    {...sheet}
    weeks={list.map((week) => ({ id: week.cycle_id, label: getCycleTimeText(week.delivery_date) }))}
    onChoose={(activeCycleId) => dispatch(YKSSRDPActions.setActiveCycle({ activeCycleId }))}
  />
);

/**
 * The list is handed to the modal as it was when tapped; a list loaded later does not reach a
 * sheet that is already open.
 */
function ListPeriodDropdown({ list, activeCycleId }: Weeks) {
  // If the id is not in the list, the dropdown is left out and the filter icon stands alone.
  const week = list.find(({ cycle_id }) => cycle_id === activeCycleId);
  return (
    <View style={styles.row}>
      {week && (
        <Pressable
          role="button"
          hitSlop={CommonStyles.hitSlop12}
          style={styles.dropdown}
          onPress={() => Navigation.modalV2(ChangePeriodHopup, { activeCycleId, list })}
        >
          <Text style={styles.label}>{getCycleTimeText(week.delivery_date).toUpperCase()}</Text>
          <CommonIcon xml={CaretDown16} width={14} height={18} />
        </Pressable>
      )}
      <YKRDPFilterIcon menu="ykSSRdp" />
    </View>
  );
}

export function YKSSVariableHeader({ state, scroll }: { state: YKSSRDPState; scroll: MenuScroll }) {
  // The week as loaded, not the edited copy, since only its cutoff time is used here.
  const { activeCycleId, listPeriod, targetOriginalPeriodDetail: week } = state;
  // Without a selection or a list there is no floating header at all. If just the loaded week is
  // missing, the header and its filter banner stay and only the texts are left out.
  if (!activeCycleId || !listPeriod) return null;
  return (
    <FloatingHeader scroll={scroll} filterBanner={<FilterBanner menu="ykSSRdp" />}>
      {week && (
        <>
          <ListPeriodDropdown activeCycleId={activeCycleId} list={listPeriod.subscription_periods} />
          <Text style={styles.cutoff}>{`Edit by ${getCutoffText(week.cutoff_time)}`}</Text>
        </>
      )}
    </FloatingHeader>
  );
}

/**
 * The label and the cutoff spread a shared font style first, so the entries after it add to that
 * style or override it.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center' },
  dropdown: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
  label: { ...FontStyle.EyebrowMediumAlt, color: Color.Text.Interactive, textDecorationLine: 'underline' },
  cutoff: { ...FontStyle.ParagraphXSmall, marginTop: scale(7), textAlign: 'center' },
});
