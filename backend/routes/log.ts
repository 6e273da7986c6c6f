import type { LogEntry } from '@/framework';
import type { BackendRequest, Routes } from '../routing';

const createLog = (): LogEntry[] => [];

/** The log server, which takes batches of records and single ones alike. */
export const logRoutes = {
  'POST /event/tolvik': ({ body, backend }: BackendRequest<{ events: LogEntry[] }>) => {
    backend.data(createLog).push(...body.events);
    return {};
  },
} satisfies Routes;
