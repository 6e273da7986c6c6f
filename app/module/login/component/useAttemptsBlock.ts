import { useEffect, useState } from 'react';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { BlockAuthenticationAttemptsPage } from '../type';

/** Whether the customer has tried too often on this page. Lasts until the page ends it. */
export function useAttemptsBlock(page: BlockAuthenticationAttemptsPage) {
  const [isBlocked, setIsBlocked] = useState(false);

  useEffect(() => {
    const blocks = DeviceEvents.addListener(EventKeysConfig.BLOCK_AUTHENTICATION_ATTEMPTS, (blockedPage) => {
      if (blockedPage === page) setIsBlocked(true);
    });
    return () => blocks.remove();
  }, [page]);

  return { isBlocked, endBlock: () => setIsBlocked(false) };
}
