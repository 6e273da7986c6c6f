/*
 * Shows the address field of the search and connects it to the search module. The text is
 * controlled: typing dispatches `onSearch`, and the field shows whatever comes back as `keyword`.
 * Focus arrives in two ways, by a timer after mounting or by a device event, and both go through
 * the same ref.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { InputV2, type InputV2Handle, MapPin } from '@/component';
import { ClearButton } from '@/component/InputV2/ClearButton';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { dispatch } from '@/framework';
import { isAndroid } from '@/platform/os';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressUtil } from '../../common/AddressUtil';
import { addressSearchActions } from '../../index';

interface SearchInputProps {
  /**
   * Also decides the keyboard type, and whether the clear button is there: an empty keyword has
   * none.
   */
  keyword: string;
  /** Takes the focus by itself as soon as the page has come up. */
  focusesItself: boolean;
}

/** The page slides in before the keyboard comes. */
const SLIDING_TIME = isAndroid ? 600 : 100;

/** Sheets request the focus too, when the customer chooses to try another address. */
function useFocus(input: RefObject<InputV2Handle | null>, focusesItself: boolean): void {
  // Listens whatever `focusesItself` says. The ref is read when the event comes, so a field that
  // isn't mounted is skipped.
  useDeviceEvent(EventKeysConfig.ADDRESS_LIST_INPUT_FOCUS, () => input.current?.focus());

  useEffect(() => {
    if (!focusesItself) return;
    const timer = setTimeout(() => input.current?.focus(), SLIDING_TIME);
    // Cancels a pending focus when the page goes away within the 600 ms (Android) or 100 ms
    // (elsewhere), or when the effect runs again.
    return () => clearTimeout(timer);
  }, [input, focusesItself]);
}

/**
 * Needs nothing from the component, so it lives outside and stays the same function on every
 * render.
 */
const clearSearch = () => dispatch(addressSearchActions.clearSearch());

export function SearchInput({ keyword, focusesItself }: SearchInputProps) {
  const input = useRef<InputV2Handle>(null);
  useFocus(input, focusesItself);

  return (
    <InputV2
      ref={input}
      label="ADDRESS"
      placeholder={PromptConfig.ENTER_A_NEW_ADDRESS}
      innerTestID="address_input_on_address_search_page"
      value={keyword}
      returnKeyType="done"
      autoCorrect={false}
      keyboardType={AddressUtil.keyboardType(keyword)}
      inputAccessoryViewID={KeyboardToolbarID}
      prefix={<MapPin color="Icon.Default" />}
      suffix={
        !!keyword && <ClearButton innerTestID="input_clear_on_address_search_page" onPress={clearSearch} />
      }
      onChangeText={(text) => dispatch(addressSearchActions.onSearch(text))}
    />
  );
}
