import type { LiveClient } from '../live/liveClient';

/** For a stage on a dashboard page, where nothing that happens on the stream should play. */
export const previewClient: Pick<LiveClient, 'onMessage'> = { onMessage: () => () => {} };
