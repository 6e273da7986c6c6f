import { useRef, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Collapse } from '@/component';
import { sectionStyles } from '@/component/ItemPage';
import { useLater } from '@/component/useLater';
import { PositionedView } from '@/platform/view/PositionedView';

export interface SectionProps {
  label: ReactNode;
  isOpen: boolean;
  toggle: () => void;
  /** Brings a position inside the section's parent under the header. */
  scroll: (y: number) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const OPENING = 300;
const SCROLL_DELAY = 100;

/** A section that opens and closes, and then comes into view. */
export function Section({ label, isOpen, toggle, scroll, style, children }: SectionProps) {
  const later = useLater();
  const top = useRef(0);
  return (
    <PositionedView style={style} onPosition={(y) => (top.current = y)}>
      <Collapse
        label={label}
        labelStyle={sectionStyles.header}
        open={isOpen}
        duration={OPENING}
        onChange={toggle}
        onAnimationEnd={() => later(SCROLL_DELAY, () => scroll(top.current))}
      >
        {children}
      </Collapse>
    </PositionedView>
  );
}
