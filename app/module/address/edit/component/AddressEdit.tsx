/*
 * Draws the address form and turns what the customer does into actions of the addressEdit module.
 * The screen reads the address, the form type and the route parameters from the module's state,
 * and the fields write back through dispatched actions, so no field value is kept here. The
 * route's source and flags decide which fields appear and what is needed before saving. Effects
 * connect the form to the back button, to focus requests from sheets and to the flag that allows
 * the question about unsaved changes.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, CustomKeyboardView, type InputV2Handle, Screen, Text } from '@/component';
import { useBackButton } from '@/component/useBackButton';
import { useScreenFocus } from '@/component/useScreenFocus';
import { dispatch, useModuleState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { isAndroid, isIos } from '@/platform/os';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { AddressEditType, type MobileDropOffTypeView } from '@/shared/vocabulary';
import { AddressUtil } from '../../common/AddressUtil';
import { addressEditAction } from '../../index';
import { addressEditModule } from '../AddressEditModule';
import { AddressDropOff } from './AddressDropOff';
import { AddressInfo } from './AddressInfo';
import { AddressInstructions } from './AddressInstructions';
import { AddressNickName } from './AddressNickName';
import { AddressUnit } from './AddressUnit';

/**
 * The satisfies clause makes the compiler demand a head for each form type. The page's test ID
 * also names the save button: EDIT_ADDRESS_PAGE gives confirm_on_edit_address_page.
 */
const heads = {
  [AddressEditType.Confirm]: { title: 'CONFIRM ADDRESS', pageTestID: 'CONFIRM_ADDRESS_PAGE' },
  [AddressEditType.Edit]: { title: 'Edit address', pageTestID: 'EDIT_ADDRESS_PAGE' },
  [AddressEditType.Add]: { title: 'Add address', pageTestID: 'ADD_ADDRESS_PAGE' },
} as const satisfies Record<AddressEditType, object>;

/**
 * These handlers use nothing from the component, so they stay the same functions from render to
 * render.
 */
const goBack = () => dispatch(addressEditAction.goBack());
const save = () => dispatch(addressEditAction.saveAddressCheck());
const searchPlace = () => dispatch(addressEditAction.goSearchPlace());
/**
 * An emptied input is stored as null, not as an empty text; the instructions below do the same.
 */
const changeUnit = (text: string) =>
  dispatch(addressEditAction.changeAddressField('unit_number_or_company', text || null));
const changeInstructions = (text: string) =>
  dispatch(addressEditAction.changeAddressField('delivery_instructions', text || null));

function changeDropOff(type: MobileDropOffTypeView): void {
  // The scroll view lets handled taps through without closing the keyboard, so a press on a choice
  // has to close it here.
  dismissKeyboard();
  dispatch(addressEditAction.changeAddressField('drop_off_type', type));
}

/** Sheets request the focus just before they close. */
function useRequestedFocus(input: RefObject<InputV2Handle | null>): void {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const focus = () => {
      // The route is checked when the timer fires, not when the request arrives, because the
      // customer may have moved to another page during the wait.
      if (Navigation.currentRoute?.name === 'AddressEdit') input.current?.focus();
    };
    const requests = DeviceEvents.addListener(EventKeysConfig.FOCUS_DELIVERY_INSTRUCTIONS, () => {
      // The wait leaves the sheet time to close before the input takes the focus.
      timer = setTimeout(focus, isIos ? 200 : 500);
    });
    return () => {
      // Without this, a pending timer could still fire after the form is gone. When no request has
      // come, the timer is undefined, which clearTimeout accepts.
      clearTimeout(timer);
      requests.remove();
    };
  }, [input]);
}

function AddressForm() {
  const { addressData, type, routeParams } = useModuleState('addressEdit', [
    'addressData',
    'type',
    'routeParams',
  ]);
  // Before the module is entered there are no route parameters, and these three are undefined.
  const { source, showDropOffTip, orderIncludesAlcohol } = routeParams ?? {};
  const instructions = useRef<InputV2Handle>(null);
  const isOnTop = useScreenFocus();
  const isForMealKit = AddressUtil.isMealKitSource(source);
  // A meal kit form shows no drop-off field, so demanding a choice there could leave the button
  // disabled with no way to enable it. In other forms, an address with a short name but no
  // drop-off type can't be saved yet.
  const isComplete = !!addressData.address_short_name && (isForMealKit || !!addressData.drop_off_type);
  const { title, pageTestID } = heads[type];

  useRequestedFocus(instructions);
  useBackButton(goBack);
  useEffect(() => {
    // On Android, goBack lowers the flag when it opens the question about unsaved changes. Raising
    // it whenever the form gains the focus lets a later back press ask again.
    if (isAndroid && isOnTop) dispatch(addressEditAction.updateBackActionFlag(true));
  }, [isOnTop]);

  // The left icon and the back button share goBack, so both follow the same rule for unsaved
  // changes.
  return (
    <Screen titleConfig={{ title }} leftIconConfig={{ onPress: goBack }} pageTestID={pageTestID}>
      <CustomKeyboardView
        extraHeight={130}
        keyboardShouldPersistTaps="handled"
        footer={
          <View style={styles.footer}>
            <Button
              type="primary"
              disabled={!isComplete}
              innerTestID={`confirm_on_${pageTestID.toLowerCase()}`}
              style={styles.save}
              onPress={guarded(save)}
            >
              SAVE AND CONTINUE
            </Button>
          </View>
        }
      >
        <AddressInfo
          address={addressData}
          style={styles.field}
          pageTestID={pageTestID}
          onPress={searchPlace}
        />
        <AddressUnit address={addressData} style={styles.field} onChangeText={changeUnit} />
        {!isForMealKit && (
          <AddressDropOff
            address={addressData}
            style={styles.field}
            showDropOffTip={showDropOffTip}
            orderIncludesAlcohol={orderIncludesAlcohol}
            onChangeDropOff={changeDropOff}
          />
        )}
        {orderIncludesAlcohol && <Text style={styles.alcohol}>{PromptConfig.ALCOHOL_NEEDS_VALID_ID}</Text>}
        <AddressInstructions
          ref={instructions}
          address={addressData}
          style={styles.field}
          onChangeText={changeInstructions}
        />
        {!isForMealKit && (
          <AddressNickName
            address={addressData}
            style={styles.field}
            onChangeNickname={(choice) => dispatch(addressEditAction.onChangeNickname(choice))}
          />
        )}
      </CustomKeyboardView>
    </Screen>
  );
}

/** The form in which an address is completed. Another address starts it afresh. */
export const AddressEdit = addressEditModule.attachLifecycle(AddressForm, { newVisitOn: ['address'] });

const styles = StyleSheet.create({
  field: { paddingHorizontal: scale(20), marginTop: scale(24) },
  alcohol: {
    ...FontStyle.ParagraphXSmall,
    marginTop: scale(24),
    paddingVertical: scale(12),
    paddingHorizontal: scale(20),
    backgroundColor: Color.Surface.Alert,
  },
  footer: { paddingTop: scale(39), paddingHorizontal: scale(20), paddingBottom: scale(34) },
  save: { width: '100%' },
});
