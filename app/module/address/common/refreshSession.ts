import { errorToException, logger } from '@/framework';
import { SessionService } from '@/service/SessionService';
import type { AddressRecord } from './type';

/** The backend delivers to the new address by now, so the app goes on with it even when it can't ask again. */
export async function refreshSession(address: AddressRecord, silent = false): Promise<void> {
  try {
    await SessionService.refreshAddress(silent);
  } catch (failure) {
    logger.exception(errorToException(failure), {}, 'refreshSession');
    SessionService.persistLocation(address, silent);
  }
}
