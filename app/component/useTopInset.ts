import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** How far the phone's own bar reaches into the screen; the fallback where the phone doesn't tell. */
export const useTopInset = (fallback = 0): number => use(SafeAreaInsetsContext)?.top ?? fallback;
