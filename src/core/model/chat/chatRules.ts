/** How chat messages are read: commands and guesses in them, which an overlay shows, and how it marks their authors. */
import type { LiveUser } from '../events/events';
import type { ChatLine } from '../live/stats';
import { foldCase } from '../text/foldCase';
import { splitWordList } from '../text/splitWordList';
import { withoutDirectionMarks } from '../text/textDirection';
import { normalizeUsername } from '../viewers/username';
import { kept, normalForm, plainSigns, withoutPoints } from './typedText';

export type ChatBadgeRecord =
  { kind: 'mod' } | { kind: 'top'; rank: number } | { kind: 'sub' } | { kind: 'fan'; level: number };

export type ChatTier = ChatBadgeRecord['kind'] | 'follower' | 'viewer';

export interface ChatRules {
  /** Accounts that are never shown, in lower case. */
  hidden: readonly string[];
  /** Leaves out what is meant for a game or a bot. */
  hideCommands: boolean;
  /** Only `false` hides a tier. */
  show: Partial<Record<ChatTier, boolean>>;
  words: readonly string[];
  /** `hide` drops a line with a blocked word; anything else masks the word. */
  wordMode: string;
}

export interface ShownChatLine<Line = ChatLine> {
  line: Line;
  text: string;
  badges: ChatBadgeRecord[];
  tier: ChatTier;
}

/** `place` is the viewer's place among the top gifters, 0 for none. */
export function chatBadges(user: LiveUser, place: number): ChatBadgeRecord[] {
  const badges: ChatBadgeRecord[] = [];
  if (user.moderator) badges.push({ kind: 'mod' });
  if (place === 1 || place === 2 || place === 3) badges.push({ kind: 'top', rank: place });
  if (user.subscriber) badges.push({ kind: 'sub' });
  if (user.teamLevel && user.teamLevel > 0) badges.push({ kind: 'fan', level: user.teamLevel });
  return badges;
}

const tierOf = (user: LiveUser, badges: readonly ChatBadgeRecord[]): ChatTier =>
  badges[0]?.kind ?? (user.follower ? 'follower' : 'viewer');

export const chatTier = (user: LiveUser, place: number): ChatTier => tierOf(user, chatBadges(user, place));

/** User names or words as a streamer lists them: with or without "@", by commas or one a line. */
export function parseNameList(text: unknown, max = 60): string[] {
  if (typeof text !== 'string') return [];
  return splitWordList(text).map(normalizeUsername).filter(Boolean).slice(0, max);
}

/** Signs that nobody sees would hide a word from the rules alone. */
const unseen = /([\p{L}\p{M}\p{N}])[\p{Cf}\p{DI}]+(?=[\p{L}\p{N}])/gu;
const withoutUnseen = (text: string): string => text.replace(unseen, '$1');

const foldWords = (words: readonly string[]): string[] =>
  words.map(word => foldCase(withoutUnseen(withoutPoints(word)))).filter(Boolean);

function maskFolded(text: string, words: readonly string[]): string | null {
  if (words.length === 0) return null;
  const plain = withoutPoints(text);
  const seen = withoutUnseen(plain);
  const masked = maskIn(seen, words);
  if (masked === null || seen === plain) return masked;
  // Some of them shape the letters of Hindi, Bengali and Persian, so they stay where they hide no word.
  const shaped = maskIn(plain, words);
  return shaped !== null && withoutUnseen(shaped) === masked ? shaped : masked;
}

function maskIn(text: string, words: readonly string[]): string | null {
  const searched = foldCase(text);
  let shown = text;
  let found = false;
  for (const word of words) {
    for (let at = searched.indexOf(word); at >= 0; at = searched.indexOf(word, at + word.length)) {
      shown = shown.slice(0, at) + '*'.repeat(word.length) + shown.slice(at + word.length);
      found = true;
    }
  }
  return found ? shown : null;
}

/** The text with every blocked word under asterisks, also inside longer words, or null when it holds none. */
export const maskWords = (text: string, words: readonly string[]): string | null =>
  maskFolded(text, foldWords(words));

export function filterChat<Line extends Pick<ChatLine, 'user' | 'text'>>(
  lines: readonly Line[],
  rules: ChatRules,
  placeOf: (user: Line['user']) => number,
): ShownChatLine<Line>[] {
  const blocked = foldWords(rules.words);
  return lines.flatMap(line => {
    const text = line.text.trim();
    if (!text || (rules.hideCommands && /^[!/.]/.test(plainSigns(text.charAt(0))))) return [];
    if (rules.hidden.includes(line.user.id.toLowerCase())) return [];
    const badges = chatBadges(line.user, placeOf(line.user));
    const tier = tierOf(line.user, badges);
    if (rules.show[tier] === false) return [];
    const masked = maskFolded(text, blocked);
    if (masked !== null && rules.wordMode === 'hide') return [];
    return [{ line, text: masked ?? text, badges, tier }];
  });
}

const nameColors = [
  '#ff6b8b',
  '#4fd8e0',
  '#7aa8ff',
  '#9be27a',
  '#ffd166',
  '#e29bff',
  '#6ef2c4',
  '#ffa36b',
  '#b8a6ff',
  '#5fd0ff',
  '#ff8fd0',
  '#c7f45e',
] as const;

/** A viewer's colour, the same on every overlay and every day: an FNV-1a hash of the key picks it. */
export function nameColor(key: string): string {
  let hash = 0x811c9dc5;
  for (let i = 0; i < key.length; i++) hash = Math.imul(hash ^ key.charCodeAt(i), 0x01000193);
  return nameColors[(hash >>> 0) % nameColors.length]!;
}

/** What people put before and after a command without meaning anything by it; \u05f4 and \u05f3 are Hebrew quotes. */
const edges = /^[\s!¡?¿.,…:;'"\u05f4\u05f3/\\-]+|[\s!¡?¿.,…:;'"\u05f4\u05f3/\\-]+$/g;
const coreOf = (text: string): string => text.replace(edges, '');
const exclaimsOutside = (text: string, core: string): boolean => /[!¡]/.test(text.replace(core, () => ''));

const coreOfCommand = kept(coreOf);

/**
 * As in "!join🔥", which on a phone is written without a blank; also what makes "3️⃣" of a 3. Emojis alone stay as they are.
 */
const emojisBehind =
  /(?<=[^\s\p{ExtPict}\p{RI}\p{EMod}\p{VS}\p{Me}\p{Join_C}])[\s\p{ExtPict}\p{RI}\p{EMod}\p{VS}\p{Me}\p{Join_C}]+$/u;
export const withoutEmojisBehind = (text: string): string => text.replace(emojisBehind, '');

/** What the first words of a message may be: a command can have emojis of its own, or some put behind it. */
function openings(words: readonly string[], wordCount: number): string[] {
  const core = coreOf(words.slice(0, wordCount).join(' '));
  const bare = coreOf(withoutEmojisBehind(core));
  return bare === core ? [core] : [core, bare];
}

/** The words of a message as commands are compared with them. Some leave a blank behind the sign: "! join". */
const commandWords = kept(message => normalForm(message).replace(/^([!¡]+) /, '$1'));

/**
 * Whether a chat message is this command, and the words that follow it. "!join", "join!" and "Join" all say "join";
 * a command that is written with an exclamation mark wants one.
 */
export function matchCommand(message: string, command: string): { params: string } | null {
  const wanted = normalForm(command);
  const said = commandWords(message);
  if (!wanted) return null;
  const core = coreOfCommand(wanted);
  if (!core) return said === wanted ? { params: '' } : null;
  // Most messages end here, before they are taken apart.
  if (!said.includes(core)) return null;

  const wordCount = core.split(' ').length;
  const words = said.split(' ');
  if (!openings(words, wordCount).includes(core)) return null;
  if (exclaimsOutside(wanted, core) && !exclaimsOutside(words.slice(0, wordCount).join(' '), core))
    return null;
  const written = withoutDirectionMarks(message).trim().split(/\s+/);
  return { params: written.slice(written.length - words.length + wordCount).join(' ') };
}

/**
 * Finds out of hundreds of commands those that a message is, in their order: as `matchCommand` does, but without trying
 * each one.
 */
export function commandFinder<Item>(
  items: readonly Item[],
  commandOf: (item: Item) => string,
): (message: string) => { item: Item; params: string }[] {
  interface Place {
    item: Item;
    place: number;
  }
  // By the number of their words, then by the words. Marks alone are no word.
  const byLength = new Map<number, Map<string, Place[]>>();
  for (const [place, item] of items.entries()) {
    const wanted = normalForm(commandOf(item));
    const core = coreOf(wanted);
    const length = core ? core.split(' ').length : 0;
    const byWords = byLength.get(length) ?? new Map<string, Place[]>();
    byLength.set(length, byWords);
    byWords.set(core || wanted, [...(byWords.get(core || wanted) ?? []), { item, place }]);
  }
  return message => {
    const said = commandWords(message);
    const words = said.split(' ');
    const found = Array.from(byLength).flatMap(([length, byWords]) =>
      (length ? openings(words, length) : [said]).flatMap(opening => byWords.get(opening) ?? []),
    );
    return found
      .sort((one, other) => one.place - other.place)
      .flatMap(({ item }) => {
        const match = matchCommand(message, commandOf(item));
        return match ? [{ item, params: match.params }] : [];
      });
  };
}

/**
 * The strict way, for commands that end or take away something: the message begins just as the command is written. "Stop!
 * You are killing me" is no "!stop".
 */
export const matchExactCommand = (message: string, command: string): { params: string } | null =>
  normalForm(message).startsWith(normalForm(command)) ? matchCommand(message, command) : null;

/** What a viewer guesses, in lower case. In a chat full of commands many write "!42" and "!apple". */
export const guessOf = (message: string): string =>
  normalForm(message)
    .replace(/^[\s!¡"'\u05f4]+/, '')
    .replace(edges, (mark, at: number) => (at === 0 ? mark : ''));

/** The same without the emojis behind it, where no answer has any: "42 🔥" means 42. */
export const plainGuessOf = (message: string): string => guessOf(withoutEmojisBehind(message));
