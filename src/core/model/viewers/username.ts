import { splitWordList } from '../text/splitWordList';
import { cutText, withoutDirectionMarks } from '../text/textDirection';
import { tidyText } from '../text/tidyText';

/** As TikTok's own button copies it: "https://www.tiktok.com/@noa?_t=…". */
const profileLink = /^(?:https?:\/\/)?(?:[a-z]+\.)?tiktok\.com\/@([^/?#]+).*$/i;

/** The key under which a viewer is known, however the streamer typed the name, or copied it. */
export const normalizeUsername = (username: string): string =>
  withoutDirectionMarks(username).trim().replace(profileLink, '$1').replace(/^@+/, '').toLowerCase();

/** Whether TikTok can have an account of this name. Letters of any script: it gave out such names once. */
export const isUsername = (username: string): boolean => /^[\p{L}\p{M}\p{N}_.]{1,64}$/u.test(username);

/** Anything but what looks like nothing. People call themselves by such letters, too: the fillers of Korean. */
const visible = /[^\s\p{Cc}\p{Cf}\p{DI}\u2800\ufffc]/u;

/** Whether there is anything to read in it. */
export const isVisible = (text: string): boolean => visible.test(text);

/** The first of the names that can be seen: some viewers are called by blanks alone. */
export const visibleName = (...names: string[]): string =>
  cutText(tidyText(names.find(isVisible) ?? '').trim(), longestName);

/** Several times what TikTok allows. Donors and other programs may send anything. */
const longestName = 100;

/** The names of a text that lists them: as a setting holds them, or as somebody typed or pasted them. */
export const parseUserList = (text: string): string[] =>
  splitWordList(text)
    .flatMap(part => part.split(/\s+/))
    .map(normalizeUsername)
    .filter(Boolean);
