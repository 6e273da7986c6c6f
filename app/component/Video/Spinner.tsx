/*
 * Shows a loading sign once a wait has lasted for the given delay, so that short waits pass
 * without a flicker.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { LoadingSign } from '../LoadingSign';

interface SpinnerProps {
  isWaiting: boolean;
  /** The delay before the spinner appears, in ms. */
  delay: number;
}

export function Spinner({ isWaiting, delay }: SpinnerProps) {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const waiting = setTimeout(() => setShown(true), delay);
    // Runs when the wait ends or the delay changes: it cancels a sign still due and hides one
    // already shown.
    return () => {
      clearTimeout(waiting);
      setShown(false);
    };
  }, [isWaiting, delay]);

  return isShown ? <LoadingSign color={Color.Text.OnInteractive} style={StyleSheet.absoluteFill} /> : null;
}
