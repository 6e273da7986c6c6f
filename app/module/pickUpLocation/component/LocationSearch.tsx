import type { Ref } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';

import { InputV2, type InputV2Handle, testID } from '../../../component';
import { CommonIcon } from '../../../component/icon/CommonIcon';
import { useModuleState } from '../../../framework/hooks';
import { actionsOf, dispatch } from '../../../framework/modules';
import { Resources } from '../../../resources';
import clearPicture from '../../../resources/icons/clear.png';
import { CommonStyles } from '../../../shared/CommonStyles';
import { scale } from '../../../shared/scale';

const { setQuery, getHdrList, clearSearch } = actionsOf('pickUpLocation');

const ClearButton = () => (
  <TouchableOpacity
    accessibilityLabel="Clear"
    {...testID('clear_hdr_search')}
    role="button"
    hitSlop={12}
    onPress={() => dispatch(clearSearch())}
  >
    <Image source={clearPicture} style={styles.clear} />
  </TouchableOpacity>
);

/** Looks for locations by name or place. */
export function LocationSearch({ ref }: { ref: Ref<InputV2Handle> }) {
  const { query } = useModuleState('pickUpLocation', ['query']);

  return (
    <InputV2
      ref={ref}
      innerTestID="hdr_input_on_hdr_list_page"
      placeholder="Search location, city or state"
      value={query ?? ''}
      maxLength={80}
      returnKeyType="search"
      prefix={<CommonIcon xml={Resources.svg.common.input_search} width={18} height={18} />}
      suffix={!!query && <ClearButton />}
      style={styles.field}
      onChangeText={(text) => dispatch(setQuery(text.trimStart()))}
      onSubmitEditing={() => dispatch(getHdrList({ scrollToTop: true }))}
    />
  );
}

const styles = StyleSheet.create({
  field: { width: CommonStyles.width - scale(60), marginHorizontal: scale(30), marginBottom: scale(12) },
  clear: { width: scale(22), height: scale(22) },
});
