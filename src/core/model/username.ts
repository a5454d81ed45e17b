/** The key under which a viewer is known, however the streamer typed the name. */
export const normalizeUsername = (username: string): string =>
  username.trim().replace(/^@+/, '').toLowerCase();
