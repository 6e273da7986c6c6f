import { useRef, useState } from 'react';
import type { InputV2Handle } from '@/component';
import { useTimer } from '@/component/useLater';
import { actionsOf, dispatch } from '@/framework';
import { SearchUtil } from './SearchUtil';
import { RestaurantSearchType } from './type';

const actions = actionsOf('restaurantSearch');

const TYPING_PAUSE = 100;

/** The search field's text and focus. Typing and focusing lead to suggestions; a text put in by `setText` doesn't. */
export function useSearchField() {
  const input = useRef<InputV2Handle>(null);
  const [text, showText] = useState('');
  // A browser reports the focus during `focus()`, before a new text is rendered.
  const latestText = useRef(text);
  const [isFocused, setFocused] = useState(false);
  const [wasFocused, setWasFocused] = useState(false);
  const afterPause = useTimer();

  const setText = (next: string) => {
    latestText.current = next;
    showText(next);
  };

  const clear = () => {
    setFocused(true);
    setText('');
    dispatch(actions.changeSearchType(RestaurantSearchType.CUISINE_SEARCH));
    dispatch(actions.clearInstantData());
    input.current?.focus();
  };

  const onChangeText = (typed: string) => {
    const next = typed.trimStart();
    if (!next) {
      // Blanks in an empty field change nothing; in place of a text, they clear it.
      if (!typed || latestText.current) clear();
      return;
    }
    setText(next);
    dispatch(actions.changeSearchType(RestaurantSearchType.INSTANT_SEARCH));
    if (SearchUtil.allowsTypeAhead(next)) {
      afterPause(() => dispatch(actions.instantSearch(next.trim())), TYPING_PAUSE);
    } else {
      dispatch(actions.clearInstantData());
    }
  };

  const onFocus = () => {
    setFocused(true);
    setWasFocused(true);
    onChangeText(latestText.current);
  };

  const onBlur = () => setFocused(false);

  return { input, text, isFocused, wasFocused, setText, clear, onChangeText, onFocus, onBlur };
}
