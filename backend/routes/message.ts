/*
 * Answers a client's poll for messages, telling it a single time that the account's membership has
 * ended.
 */
import type { ServerMessage } from '@/service/api/TolvikMessageWebService';
import type { BackendRequest, Routes } from '../routing';
import { sessionOf } from '../session';
import { membershipOf } from '../world/account/membership';

function pull(request: BackendRequest): { messages: ServerMessage[] } {
  const membership = membershipOf(request.backend, sessionOf(request).account);
  if (membership?.state !== 'ended' || membership.isEndReported) return { messages: [] };
  // Remembered on the membership itself, so the next pull returns an empty list.
  membership.isEndReported = true;
  return { messages: [{ type: 'MEMBERSHIP_STATUS_UPDATED' }] };
}

export const messageRoutes = { 'POST /message/pull': pull } satisfies Routes;
