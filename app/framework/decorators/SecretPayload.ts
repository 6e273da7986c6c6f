import type { ActionHandler } from '../app';

/** For an operation that takes a secret as a bare text: its arguments are logged as "***". */
export function SecretPayload() {
  return (operation: ActionHandler): void => {
    operation.secretPayload = true;
  };
}
