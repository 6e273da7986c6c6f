import { createContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';

export interface Pulse {
  /** Goes from 0 to 1 and back; absent outside of every `SkeletonScreen`. */
  animation?: Animated.Value;
}

const PulseContext = createContext<Pulse>({});

interface SkeletonScreenProps {
  /** The time from the start of a pulse to its peak, in ms. */
  duration?: number;
  children?: ReactNode;
}

/** Gives all placeholders inside it one pulse. */
export function SkeletonScreen({ duration = 1000, children }: SkeletonScreenProps) {
  const [animation] = useState(() => new Animated.Value(0));
  const pulse = useMemo(() => ({ animation }), [animation]);

  useEffect(() => {
    const step = { duration, useNativeDriver: hasNativeDriver };
    const loop = Animated.loop(
      Animated.sequence([
        Animated.timing(animation, { ...step, toValue: 1, easing: Easing.ease }),
        Animated.timing(animation, { ...step, toValue: 0 }),
      ]),
    );
    loop.start();
    return () => loop.stop();
  }, [animation, duration]);

  return <PulseContext value={pulse}>{children}</PulseContext>;
}

SkeletonScreen.context = PulseContext;
