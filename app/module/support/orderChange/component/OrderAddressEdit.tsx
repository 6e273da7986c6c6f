/*
 * Edits a delivery address, either to change an order's delivery information or to switch the
 * order to delivery. The route parameters seed a local form, and the fields and the address search
 * write into that form. Submitting first makes sure there is a house number, then logs the step
 * and dispatches `checkAddress` with the address derived from the form. The order itself comes
 * from the support module's state and not from the route.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type InputV2Handle, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import {
  AddressDropOff,
  AddressInfo,
  AddressInstructions,
  AddressNickName,
  AddressUnit,
  AddressUtil,
  atPlace,
  initEditAddressData,
  lacksHouseNumber,
  showHouseNumberSheet,
} from '@/module/address';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { isIos } from '@/platform/os';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import {
  AddressEditType,
  AddressSource,
  MobileDropOffTypeView,
  SelfServiceSubTypeView,
} from '@/shared/vocabulary';
import { PageBody, PageButton } from '../../common/component/PageBody';
import type { PageProps } from '../../common/component/SupportScreen';
import { supportActions } from '../../index';
import { SupportEvent } from '../../SupportEvent';
import type { OrderAddressEditParams } from '../../type';
import { isChanged } from '../addressChange';
import { changeStep } from '../change';
import { ChangeScreen } from './ChangeScreen';

const { CHANGE_DELIVERY_INFO, SWITCH_TO_DELIVERY } = SelfServiceSubTypeView;

/** The search closes first. */
const SHEET_DELAY = 500;
/**
 * Focus is delayed so that the house number sheet has time to close; the wait is 200 ms on iOS and
 * 500 ms elsewhere.
 */
const FOCUS_DELAY = isIos ? 200 : 500;

/**
 * Holds the form and the moves between its fields, the address search and the house number sheet.
 * The sheet gets two ways out: on to the instructions field, or back to the search.
 */
function useAddressForm(params: OrderAddressEditParams) {
  // The parameters count only on the first render; later edits live in this state alone.
  const [form, setForm] = useState(params.address ?? initEditAddressData);
  const instructions = useRef<InputV2Handle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The sheet and the focus share one timer ref, and unmounting cancels the last one set, so
  // neither acts on a page that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  const focusInstructions = () => {
    timer.current = setTimeout(() => instructions.current?.focus(), FOCUS_DELAY);
  };
  // Runs as the search page's callback and merges the place into the form as it was when the
  // search opened. The merged value is tested directly, since `form` doesn't change until the next
  // render.
  function takePlace(place: AddressRecord): void {
    const moved = atPlace(form, place);
    setForm(moved);
    if (lacksHouseNumber(moved)) timer.current = setTimeout(askForHouseNumber, SHEET_DELAY);
  }
  function searchPlace(): void {
    // The current parameters are passed along with the callback, so the search page knows the same
    // order and source as this form.
    Navigation.switch('AddressSearch', { ...params, setAddressCallBack: takePlace });
  }
  function askForHouseNumber(): void {
    showHouseNumberSheet(focusInstructions, searchPlace);
  }
  // Merges into the latest state rather than the rendered one, so a late caller, such as the zip
  // code callback in `submit`, doesn't undo edits made in the meantime.
  const change = (fields: Partial<AddressRecord>) => setForm((before) => ({ ...before, ...fields }));
  return { form, change, instructions, searchPlace, askForHouseNumber };
}

/** The address form of both changes: other delivery information, and the switch to delivery. */
export function OrderAddressEdit({ route: { params } }: PageProps<'OrderAddressEdit'>) {
  const { activeOrderData: order } = useModuleState('support', ['activeOrderData']);
  const { form, change, instructions, searchPlace, askForHouseNumber } = useAddressForm(params);
  const { orderIncludesAlcohol, showDropOffTip } = params;
  const isNew = params.type === AddressEditType.Add;
  const screenName = isNew ? 'ENTER_NEW_ADDRESS' : 'CHANGE_DELIVERY_INFO';
  // Any source other than the delivery information change counts as the switch to delivery.
  const type =
    params.source === AddressSource.Self_Service_Change_Delivery_Info
      ? CHANGE_DELIVERY_INFO
      : SWITCH_TO_DELIVERY;
  const address = AddressUtil.getSelfServiceUpdateAddress(form);
  // With alcohol in the order only meeting at the door will do; otherwise any chosen drop-off type
  // is enough.
  const hasDropOff = orderIncludesAlcohol
    ? form.drop_off_type === MobileDropOffTypeView.MEET_AT_DOOR
    : !!form.drop_off_type;
  // An address that equals the order's present one can't be submitted, even when every field is
  // filled in.
  const canSubmit = !!form.address_short_name && hasDropOff && isChanged(address, order?.address);

  const submit = () => {
    dismissKeyboard();
    // Asks before anything is logged or sent, so a submit without a house number leaves no trace
    // and the customer presses the button again afterwards.
    if (lacksHouseNumber(form)) return askForHouseNumber();
    if (!order) return;
    SupportEvent.activeOrderProgressed(changeStep(order, screenName, type));
    // Lets the address check write a zip code back into the form; the other fields stay as they
    // are.
    const callback = ({ zip_code }: AddressRecord) => change({ zip_code });
    dispatch(supportActions.checkAddress({ orderId: order.order_id, type, address, callback }));
  };
  const changeDropOff = (drop_off_type: MobileDropOffTypeView) => {
    dismissKeyboard();
    change({ drop_off_type });
  };

  return (
    <ChangeScreen name={screenName} change={CHANGE_DELIVERY_INFO}>
      <PageBody
        hasFields
        heading={isNew ? 'Enter new address' : 'Change delivery info'}
        footer={
          <PageButton disabled={!canSubmit} onPress={submit}>
            {isNew ? 'Next' : 'Update'}
          </PageButton>
        }
      >
        <View style={styles.fields}>
          <AddressInfo address={form} pageTestID="ORDER_ADDRESS_EDIT_PAGE" onPress={searchPlace} />
          <AddressUnit address={form} onChangeText={(text) => change({ unit_number_or_company: text })} />
          <AddressDropOff
            address={form}
            showDropOffTip={showDropOffTip}
            orderIncludesAlcohol={orderIncludesAlcohol}
            onChangeDropOff={changeDropOff}
          />
          {orderIncludesAlcohol && <Text style={styles.alcohol}>{PromptConfig.ALCOHOL_NEEDS_VALID_ID}</Text>}
          <AddressInstructions
            ref={instructions}
            address={form}
            onChangeText={(text) => change({ delivery_instructions: text })}
          />
          {isNew && (
            <AddressNickName
              address={form}
              onChangeNickname={(choice) => change({ nickname: choice?.title ?? null })}
            />
          )}
        </View>
      </PageBody>
    </ChangeScreen>
  );
}

const styles = StyleSheet.create({
  fields: { gap: scale(24), marginTop: scale(24) },
  alcohol: { ...FontStyle.ParagraphXSmall, padding: scale(12), backgroundColor: Color.Surface.Alert },
});
