/*
 * Gives each integration state its pill kind; `Record` makes a missing state a type error.
 */
import type { StatusKind } from '@/core/kit/StatusPill';
import type { IntegrationState } from '@/core/model/live/live';

export const integrationPill: Record<IntegrationState, StatusKind> = {
  off: 'idle',
  connecting: 'busy',
  ok: 'ok',
  error: 'err',
};
