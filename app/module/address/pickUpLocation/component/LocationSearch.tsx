/*
 * Binds the search box to the query in the store. Typing only stores the text; the request starts
 * on submit, which reads the query back from the store. The clear button empties the query and
 * searches again at once, which brings back all locations.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { InputV2, type InputV2Handle } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { ClearButton } from '@/component/InputV2/ClearButton';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

const { setQuery, getHdrList, clearSearch } = actionsOf('pickUpLocation');

/** Looks for locations by name or place. */
export function LocationSearch({ ref }: { ref: Ref<InputV2Handle> }) {
  // May be null, for example after the page was closed, so the field falls back to ''. Leading
  // spaces are trimmed before storing: '  ' becomes '', which the module treats as no query.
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
      suffix={
        !!query && <ClearButton innerTestID="clear_hdr_search" onPress={() => dispatch(clearSearch())} />
      }
      style={styles.field}
      onChangeText={(text) => dispatch(setQuery(text.trimStart()))}
      onSubmitEditing={() => dispatch(getHdrList({ scrollToTop: true }))}
    />
  );
}

const styles = StyleSheet.create({
  field: { width: CommonStyles.width - scale(60), marginHorizontal: scale(30), marginBottom: scale(12) },
});
