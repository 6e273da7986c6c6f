/*
 * Renders the actions that lie behind a swiped address row. Both handlers call closeRow before
 * they go on: editing opens AddressEdit with the record, deleting asks in an alert first. An
 * address with a corporate_client_id gets DELETE alone.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { testID, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { showAlert } from '@/platform/native/systemAlert';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { AddressEditType } from '@/shared/vocabulary';
import type { AddressRouteParams } from '../../common/type';

interface HideItemProps {
  address: AddressRecord;
  params: AddressRouteParams;
  closeRow: () => void;
}

/** What can be done with a saved address. An organisation's delivery point isn't the customer's to edit. */
export function HideItem({ address, params, closeRow }: HideItemProps) {
  const edit = () => {
    closeRow();
    // A missing mark becomes false. This and the other keys follow the spread of params below, so
    // a route parameter of the same name can't replace them.
    const changeSelectedAddress = !!address.selected;
    Navigation.switchV2({
      name: 'AddressEdit',
      params: { ...params, type: AddressEditType.Edit, address, changeSelectedAddress },
    });
  };
  // Nothing is deleted until Yes is pressed; No has no handler. The row is closed by then,
  // whichever answer is given.
  const remove = () => {
    closeRow();
    showAlert('', PromptConfig.DELETE_ADDRESS_MESSAGE, [
      { text: 'No' },
      { text: 'Yes', onPress: () => dispatch(actionsOf('deliveryAddressList').deleteAddress(address)) },
    ]);
  };

  return (
    <>
      {!address.corporate_client_id && (
        <TouchableOpacity
          {...testID(`${address.address_name} edit`)}
          accessibilityRole="button"
          style={[styles.action, styles.edit]}
          onPress={edit}
        >
          <Text style={styles.editText}>EDIT</Text>
        </TouchableOpacity>
      )}
      <TouchableOpacity
        {...testID(`${address.address_name} delete`)}
        accessibilityRole="button"
        style={[styles.action, styles.delete]}
        onPress={guarded(remove)}
      >
        <Text style={styles.deleteText}>DELETE</Text>
      </TouchableOpacity>
    </>
  );
}

/**
 * The action's width has to equal ACTION_WIDTH in DeliveryAddressList, which opens a row by one
 * such width for DELETE alone and by two for both. Change them together, or the row opens too far
 * or not far enough.
 */
const styles = StyleSheet.create({
  action: { width: scale(100), alignItems: 'center', justifyContent: 'center' },
  edit: { backgroundColor: Color.Background.Subdued },
  delete: { backgroundColor: Color.Surface.Warning },
  editText: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Interactive },
  deleteText: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.OnInteractive },
});
