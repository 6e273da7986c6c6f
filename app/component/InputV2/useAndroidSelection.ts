import { useState } from 'react';
import type { TextInputSelectionChangeEvent } from 'react-native';
import { isAndroid } from '@/platform/os';

/** Android puts the cursor at the start. This moves it to the end on the first focus, then stops controlling it. */
export function useAndroidSelection() {
  const [hadFocus, setHadFocus] = useState(false);
  const [cursor, setCursor] = useState<number>();
  const [hasRange, setHasRange] = useState(false);

  return {
    selection: cursor === undefined ? undefined : { start: cursor },
    hasRange,
    focusIn: (text: string) => {
      if (!isAndroid || hadFocus) return;
      setHadFocus(true);
      setCursor(text.length);
    },
    release: () => setCursor(undefined),
    follow: ({ nativeEvent: { selection } }: TextInputSelectionChangeEvent) => {
      if (!isAndroid) return;
      setCursor(undefined);
      setHasRange(selection.start !== selection.end);
    },
  };
}
