import { phoneModule } from '../phoneModule';

interface Braze {
  requestImmediateDataFlush(): void;
}

/** The marketing messages' own SDK. */
export const Braze = phoneModule<Braze>('Braze', { requestImmediateDataFlush() {} });
