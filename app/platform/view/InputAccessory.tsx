import type { ReactNode } from 'react';
import { InputAccessoryView } from 'react-native';

export interface InputAccessoryProps {
  /** Text fields that name it as their `inputAccessoryViewID` carry it on their keyboard. */
  nativeID: string;
  children: ReactNode;
}

/** A bar that an iPhone shows on top of its keyboard. */
export const InputAccessory = (props: InputAccessoryProps) => <InputAccessoryView {...props} />;
