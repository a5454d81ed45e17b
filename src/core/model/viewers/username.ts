/** The key under which a viewer is known, however the streamer typed the name. */
export const normalizeUsername = (username: string): string =>
  username.trim().replace(/^@+/, '').toLowerCase();

/** Whether TikTok can have an account of this name. Letters of any script: it gave out such names once. */
export const isUsername = (username: string): boolean => /^[\p{L}\p{M}\p{N}_.]{1,64}$/u.test(username);

/** The names of a text that lists them: as a setting holds them, or as somebody typed or pasted them. */
export const parseUserList = (text: string): string[] =>
  text
    .split(/[\s,]+/)
    .map(normalizeUsername)
    .filter(Boolean);
