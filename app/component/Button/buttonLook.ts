/*
 * Holds the looks and heights of buttons as plain data, with separate styles for the box and its
 * label in the enabled and the disabled state. ButtonType and ButtonSize are derived from the keys
 * of the tables, so a new entry is at once a permitted prop value.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';

interface Look {
  face: ViewStyle;
  label: TextStyle;
}

interface ButtonLook {
  enabled: Look;
  disabled: Look;
}

const disabled: Look = {
  face: { backgroundColor: Color.Interactive.Disabled },
  label: { color: Color.Text.Subtle },
};

/**
 * The disabled form reuses this face at opacity 0.3, which fades the label inside it too, so the
 * label keeps its colour.
 */
const outlined: Look = {
  face: {
    backgroundColor: Color.Interactive.Inverted,
    borderWidth: scale(1),
    borderColor: Color.Border.InteractiveSelected,
  },
  label: { color: Color.Text.Interactive },
};

export const buttonLooks = {
  primary: {
    enabled: {
      face: { backgroundColor: Color.Interactive.Default },
      label: { color: Color.Text.OnInteractive },
    },
    disabled,
  },
  default: {
    enabled: {
      face: { backgroundColor: Color.Interactive.Inverted },
      label: { color: Color.Text.Interactive },
    },
    disabled,
  },
  outlined: {
    enabled: outlined,
    disabled: { face: { ...outlined.face, opacity: 0.3 }, label: outlined.label },
  },
  plain: {
    enabled: { face: {}, label: {} },
    disabled: { face: {}, label: disabled.label },
  },
} as const satisfies Record<string, ButtonLook>;

export const buttonHeights = { default: scale(50), small: scale(36) } as const;

export type ButtonType = keyof typeof buttonLooks;

export type ButtonSize = keyof typeof buttonHeights;
