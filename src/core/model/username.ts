/** The key under which a viewer is known, however the streamer typed the name. */
export const normalizeUsername = (username: string): string =>
  username.trim().replace(/^@+/, '').toLowerCase();

/** The names of a text that lists them: as a setting holds them, or as somebody typed or pasted them. */
export const parseUserList = (text: string): string[] =>
  text
    .split(/[\s,]+/)
    .map(normalizeUsername)
    .filter(Boolean);
