/*
 * Answers the version check with the client's own version, so no update is asked for.
 */
import type { BackendRequest, Routes } from '../routing';

export const versionRoutes = {
  'GET /version': ({ query }: BackendRequest) => ({
    latest_version: query.client_version,
    latest_url: 'https://tolvik.example/app',
    must_update: false,
    updated: false,
  }),
} satisfies Routes;
