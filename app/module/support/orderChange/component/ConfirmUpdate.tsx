/*
 * Asks the customer to confirm a change before it is submitted. The route's type chooses between
 * new delivery information and a dining option switch, and with it the summary and the action
 * behind the confirming button. Previews and the new address are read from the support state,
 * where they must be for a summary to appear. Cancelling runs the same back action as closing the
 * screen.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { MobileDropOffTypeView, SelfServiceSubTypeView } from '@/shared/vocabulary';
import { PageBody, PageButton, Paragraph } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import type { PageProps } from '../../common/component/SupportScreen';
import { supportActions } from '../../index';
import { SelfServiceUtil } from '../../SelfServiceUtil';
import { changedLines } from '../addressChange';
import { ChangeScreen } from './ChangeScreen';
import { SwitchSummary } from './SwitchSummary';

/** What changes is highlighted; of an address that isn't saved yet, everything. */
function DeliveryInfoSummary({ address }: { address: AddressRecord }) {
  const { activeOrderData } = useModuleState('support', ['activeOrderData']);
  // For a saved address only the differing lines stand out. If the order has unit "2" and this
  // address "3", with the rest equal, just the unit line is highlighted.
  const changed = changedLines(address, address.id ? activeOrderData?.address : null);
  // Every value but MEET_AT_DOOR reads "Leave at door", even a missing one. That is why the line
  // is rendered only if drop_off_type is set.
  const dropOff =
    address.drop_off_type === MobileDropOffTypeView.MEET_AT_DOOR ? 'Meet at door' : 'Leave at door';
  // Null and empty texts yield false, which React renders as nothing, so no blank line is left.
  const line = (text: string | null, isChanged: boolean) =>
    !!text && <Text style={isChanged ? styles.changed : FontStyle.ParagraphSmall}>{text}</Text>;
  return (
    <>
      <Text style={[supportStyles.eyebrow, supportStyles.section]}>DELIVERY INFORMATION</Text>
      <View style={[styles.lines, supportStyles.rule]}>
        {line(
          [address.address_short_name, address.city, address.state].filter(Boolean).join(', '),
          changed.place,
        )}
        {line(address.unit_number_or_company, changed.unit)}
        {line(address.drop_off_type && dropOff, changed.dropOff)}
        {line(address.delivery_instructions, changed.instructions)}
      </View>
      <Paragraph>Your estimated delivery will be updated in the order tracking page.</Paragraph>
    </>
  );
}

export function ConfirmUpdate({ route }: PageProps<'ConfirmUpdate'>) {
  const { changeDiningOptionPreview, changeDeliveryAddressPreview, updateAddress } = useModuleState(
    'support',
    ['changeDiningOptionPreview', 'changeDeliveryAddressPreview', 'updateAddress'],
  );
  // May be undefined. The page then treats the change as a dining option switch, and ChangeScreen
  // works out its direction from the order.
  const change = route.params?.type;
  const isDeliveryInfo = change === SelfServiceSubTypeView.CHANGE_DELIVERY_INFO;
  // Has to branch on the same flag as the summary, or the customer would confirm one change and
  // submit the other.
  const submit = isDeliveryInfo
    ? supportActions.updateDeliveryAddressInfo
    : supportActions.updateChangeDiningOption;
  // Delivery information needs both its preview and the address; a switch needs only its preview.
  // Until they are there the summary is falsy, and the closing question is left out along with it.
  const summary = isDeliveryInfo
    ? changeDeliveryAddressPreview && updateAddress && <DeliveryInfoSummary address={updateAddress} />
    : changeDiningOptionPreview && <SwitchSummary preview={changeDiningOptionPreview} />;
  const footer = (
    <>
      <PageButton onPress={() => dispatch(submit())}>Yes, update</PageButton>
      <PageButton type="default" onPress={SelfServiceUtil.activeOrderBackAction}>
        Cancel
      </PageButton>
    </>
  );
  return (
    <ChangeScreen name="CONFIRM_YOUR_UPDATE" change={change}>
      <PageBody heading="Confirm your update" footer={footer}>
        {summary}
        {summary && <Paragraph>Are you sure you want to proceed with this change?</Paragraph>}
      </PageBody>
    </ChangeScreen>
  );
}

const styles = StyleSheet.create({
  lines: { gap: scale(4), paddingTop: scale(8), paddingBottom: scale(16) },
  changed: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Highlight },
});
