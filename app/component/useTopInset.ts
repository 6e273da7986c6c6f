import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** The top safe-area inset, or the fallback when the phone reports none. */
export const useTopInset = (fallback = 0): number => use(SafeAreaInsetsContext)?.top ?? fallback;
