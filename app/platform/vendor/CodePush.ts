import { onPhoneEvent } from '../native/phoneEvents';
import { phoneModule } from '../phoneModule';

/** The statuses that the app tells apart; the SDK reports others too. */
export const UpdateStatus = {
  AWAITING_USER_ACTION: 'AWAITING_USER_ACTION',
  DOWNLOADING_PACKAGE: 'DOWNLOADING_PACKAGE',
  INSTALLING_UPDATE: 'INSTALLING_UPDATE',
  UPDATE_INSTALLED: 'UPDATE_INSTALLED',
} as const;

export interface UpdatePackage {
  isFirstRun: boolean;
  label: string;
}

export interface UpdateDialog {
  title: string;
  mandatoryUpdateMessage: string;
}

interface CodePush {
  getUpdateMetadata(): Promise<UpdatePackage | null>;
  sync(dialog: UpdateDialog): Promise<void>;
  notifyAppReady(): void;
}

const updates = phoneModule<CodePush>('CodePush', {
  getUpdateMetadata: async () => null,
  sync: async () => {},
  notifyAppReady() {},
});

/** The running script package, if it was installed over the air. */
export const runningPackage = (): Promise<UpdatePackage | null> => updates.getUpdateMetadata();

/** Looks for a newer script package and installs it; fails where the SDK fails. */
export async function synchronisePackage(
  dialog: UpdateDialog,
  onStatus: (status: string) => void,
): Promise<void> {
  const statuses = onPhoneEvent('CodePush', 'syncStatus', onStatus);
  try {
    await updates.sync(dialog);
  } finally {
    statuses.remove();
  }
}

/** Call this once the root has rendered, or the SDK takes the package for broken and rolls it back. */
export const confirmPackage = (): void => updates.notifyAppReady();
