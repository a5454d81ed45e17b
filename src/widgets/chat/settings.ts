/** What the streamer sets up for a chat: the keys, the defaults and how they are read. */
import type { ChatTier } from '@/core/model/chat/chatRules';
import { colorOr, stringOr } from '@/core/model/text/format';
import { choice, flag, nonZero, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { chatTheme, isRichChat } from './themes';

export const defaultChatBots = 'nightbot, streamlabs, streamelements, tikfinity, moobot';

export const lineSettings = {
  /** Entries at once. */
  lines: nonZero(number(5, 1, 12)),
  /** Of the letters, in frame units. */
  size: nonZero(number(11, 8, 24)),
  showAvatars: flag(),
  bigGifts: flag(),
  /** What a gift must be worth to stand between the messages. */
  bigCoins: number(500, 1, 1_000_000),
};

export const filterSettings = {
  hideCommands: flag(),
  hideBots: flag(),
  hideStreamer: flag(false),
  /** What becomes of a message with a blocked word. */
  wordMode: choice('mask', 'hide'),
};

/** Who may be left out, in the order of the settings panel. */
export const chatTierKeys: readonly (readonly [tier: ChatTier, key: string])[] = [
  ['viewer', 'showViewer'],
  ['follower', 'showFollower'],
  ['sub', 'showSub'],
  ['fan', 'showFan'],
  ['mod', 'showMod'],
  ['top', 'showTop'],
];

export interface ChatTheme {
  design: string;
  rich: boolean;
  lines: number;
  size: number;
  faces: boolean;
  badges: boolean;
  /** Every viewer has a colour of their own. */
  randomColors: boolean;
  /** Empty for that of the design. */
  nameColor: string;
  textColor: string;
  pinned: string;
  /** What a gift must be worth to stand between the messages; none does where this is infinite. */
  bigCoins: number;
}

export const usualBadges = (design: string): boolean => isRichChat(design);
export const usualRandomColors = (design: string): boolean => design === 'neon';

export function chatLook(settings: WidgetSettings): ChatTheme {
  const design = chatTheme(settings).id;
  const rich = isRichChat(design);
  const { lines, size, showAvatars, bigGifts, bigCoins } = readSettings(lineSettings, settings);
  const { badges, randomColors } = settings;
  return {
    design,
    rich,
    lines,
    size,
    faces: showAvatars,
    badges: badges === undefined ? usualBadges(design) : badges === true,
    randomColors: rich && (randomColors === undefined ? usualRandomColors(design) : randomColors === true),
    nameColor: colorOr(settings.nameColor, ''),
    textColor: colorOr(settings.textColor, ''),
    pinned: stringOr(settings.pinned, '').trim(),
    bigCoins: rich && bigGifts ? bigCoins : Number.POSITIVE_INFINITY,
  };
}
