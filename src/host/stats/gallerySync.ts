import type { HostContext } from '../contract';

/**
 * TikTok shows a streamer's gallery only to a browser that is signed in. Without one the pages are told so, and
 * their widgets go by the streamer's own list and our count.
 */
const status = { available: false, state: 'off', syncedAt: 0, error: '', gifts: 0, lit: 0, league: '' };

export function addGallerySync({ routes }: HostContext): void {
  routes.get('/api/gallery-sync', () => status);
  routes.post('/api/gallery-sync/refresh', () => status);
}
