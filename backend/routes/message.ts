import type { ServerMessage } from '@/service/api/TolvikMessageWebService';
import type { Routes } from '../routing';

export const messageRoutes = {
  'POST /message/pull': (): { messages: ServerMessage[] } => ({ messages: [] }),
  'GET /support/hint': () => ({ text: 'We answer within a few minutes' }),
  'GET /support/articles': (): { article_ids: string[] } => ({ article_ids: [] }),
} satisfies Routes;
