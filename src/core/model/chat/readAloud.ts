import type { TtsSettings } from '../data/appData';
import { fillTemplate } from '../events/eventText';
import { splitWordList } from '../text/splitWordList';
import { cutText, isolateText } from '../text/textDirection';
import { translate } from '../text/translate';
import { normalizeUsername } from '../viewers/username';
import { maskWords, matchCommand } from './chatRules';
import { plainSigns } from './typedText';

/** The author of a chat message, as far as it matters for reading aloud. */
export interface ReadAloudUser {
  id: string;
  name: string;
  avatar?: string;
  follower?: boolean;
  subscriber?: boolean;
  moderator?: boolean;
  teamLevel?: number;
}

export interface ReadAloudContext {
  /** Ids of those who gave the most in this stream, the first first. */
  topGifters?: readonly string[];
  /** Knows chosen viewers also by their older names; without it the names alone count. */
  isListed?: (users: string) => boolean;
}

export type ReadAloudVerdict =
  | { read: false; reason: string }
  | {
      read: true;
      /** Just what the voice says. */
      text: string;
      /** The message was too long. */
      clipped: boolean;
    };

const emojis = /\p{Extended_Pictographic}|[\u{1F3FB}-\u{1F3FF}]|\u{FE0F}|\u{200D}/gu;

export function readAloudRolesMatch(
  settings: TtsSettings,
  user: ReadAloudUser,
  { topGifters = [], isListed }: ReadAloudContext = {},
): boolean {
  const { roles, teamMin, teamMax, topCount, users } = settings;
  const level = user.teamLevel ?? 0;
  const matches = (role: string): boolean => {
    switch (role) {
      case 'followers':
        return user.follower === true;
      case 'subscribers':
        return user.subscriber === true;
      case 'moderators':
        return user.moderator === true;
      case 'team':
        return level > 0 && level >= teamMin && level <= teamMax;
      case 'top':
        return user.id !== '' && topGifters.slice(0, topCount).includes(user.id);
      case 'users':
        return (
          user.id !== '' && (isListed?.(users) ?? users.split(',').map(normalizeUsername).includes(user.id))
        );
      default:
        return true;
    }
  };
  return roles.length === 0 || roles.some(matches);
}

const partsOf = (speech: string, parts: readonly string[]): string[] =>
  parts.filter(part => part && speech.includes(part));

function blockedWord({ blocked }: TtsSettings, heard: readonly string[]): string | undefined {
  const text = heard.join('\n');
  if (!text) return undefined;
  const words = splitWordList(blocked);
  // Hardly any message holds one, and only then does it matter which.
  return maskWords(text, words) === null ? undefined : words.find(word => maskWords(text, [word]) !== null);
}

const reasonOf = (blocked: string): string =>
  translate('ההודעה מכילה מילה חסומה: "{0}"', isolateText(blocked));

/**
 * Why a text of the streamer's isn't spoken into which viewers have put what they have written; null when it is. She may
 * say any word herself.
 */
export function whyUnspoken(
  settings: TtsSettings,
  speech: string,
  written: readonly string[],
): string | null {
  const blocked = blockedWord(settings, partsOf(speech, written));
  return blocked === undefined ? null : reasonOf(blocked);
}

type Names = Pick<ReadAloudUser, 'name' | 'id'>;

/**
 * What the voice calls a viewer: nobody by a blocked word, but by the user name, or else a viewer. Many an innocent name
 * holds one.
 */
function spokenNames(settings: TtsSettings, { name, id }: Names): Names {
  const clean = (called: string, instead: string) => (blockedWord(settings, [called]) ? instead : called);
  const spokenId = clean(id, translate('צופה'));
  return { name: clean(name, spokenId), id: spokenId };
}

/** A text of the streamer's in which no name holds a blocked word: whoever has sent a gift is to be thanked. */
export function withoutBlockedNames(settings: TtsSettings, speech: string, { name, id }: Names): string {
  if (!blockedWord(settings, partsOf(speech, [name, id]))) return speech;
  const spoken = spokenNames(settings, { name, id });
  return speech.replaceAll(name, () => spoken.name).replaceAll(id, () => spoken.id);
}

/** Whether a chat message is read aloud, and what the voice says. The host and the page that tries it out ask here. */
export function decideReadAloud(
  settings: TtsSettings,
  user: ReadAloudUser,
  message: string,
  context?: ReadAloudContext,
): ReadAloudVerdict {
  const silent = (reason: string): ReadAloudVerdict => ({ read: false, reason });
  const { mode, command, maxLength } = settings;
  let text = message.trim();
  if (!readAloudRolesMatch(settings, user, context))
    return silent(translate('הצופה לא באחד התפקידים שמוקראים'));
  if (!settings.allowMentions && plainSigns(text.charAt(0)) === '@')
    return silent(translate('ההודעה מתחילה ב-@ ותגובות כאלה לא מוקראות'));

  if (mode === 'dot' || mode === 'slash') {
    const sign = mode === 'dot' ? '.' : '/';
    if (plainSigns(text.charAt(0)) !== sign)
      return silent(translate('רק הודעות שמתחילות ב-"{0}" מוקראות', sign));
    text = text.slice(1).trim();
  } else if (mode === 'command') {
    const wanted = command.trim();
    if (!wanted) return silent(translate('לא הוגדרה פקודה'));
    const match = matchCommand(text, wanted);
    if (!match) return silent(translate('ההודעה לא מתחילה בפקודה {0}', wanted));
    if (!match.params) return silent(translate('אין טקסט אחרי הפקודה'));
    text = match.params;
  } else if (settings.skipCommands && /^[!/]/.test(plainSigns(text.charAt(0)))) {
    return silent(translate('ההודעה מתחילה ב-! או / ולכן נחשבת לפקודה'));
  }

  if (!settings.readEmojis) text = text.replace(emojis, '').trim();
  if (!settings.readNumbers)
    text = text
      .replace(/\p{Nd}+/gu, '')
      .replace(/\s{2,}/g, ' ')
      .trim();
  if (!text) return silent(translate('ההודעה ריקה'));

  const blocked = blockedWord(settings, [text]);
  if (blocked) return silent(reasonOf(blocked));

  const clipped = text.length > maxLength;
  const said = clipped ? `${cutText(text, maxLength)}…` : text;
  const called = { ...user, ...spokenNames(settings, user) };
  return {
    read: true,
    clipped,
    text: fillTemplate(settings.template, { type: 'chat', user: called, text: said }),
  };
}
