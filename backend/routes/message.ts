import type { ServerMessage } from '@/service/api/TolvikMessageWebService';
import type { Routes } from '../routing';

export const messageRoutes = {
  'POST /message/pull': (): { messages: ServerMessage[] } => ({ messages: [] }),
} satisfies Routes;
