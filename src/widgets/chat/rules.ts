/** Which messages and gifts a chat shows. */
import { type ChatRules, nameColor, parseNameList, type ShownChatLine } from '@/core/model/chat/chatRules';
import type { LiveAlert } from '@/core/model/events/events';
import { type CountedGift, isCountedGift } from '@/core/model/gifts/giftMerge';
import { stringOr } from '@/core/model/text/format';
import { readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { type ChatTheme, chatTierKeys, defaultChatBots, filterSettings } from './settings';
import { chatRoleColors } from './themes';

export function chatFilterOptions(settings: WidgetSettings, streamerHandle = ''): ChatRules {
  const { hideBots, hideStreamer, hideCommands, wordMode } = readSettings(filterSettings, settings);
  const hidden = hideBots ? parseNameList(stringOr(settings.bots, defaultChatBots)) : [];
  if (hideStreamer && streamerHandle) hidden.push(streamerHandle.toLowerCase());
  return {
    hidden,
    hideCommands,
    show: Object.fromEntries(chatTierKeys.map(([tier, key]) => [tier, settings[key] !== false])),
    words: parseNameList(settings.words),
    wordMode,
  };
}

/** Of a name in the chat; `streamers` is the colour that the streamer gives to those without one. */
export function chatNameColor(
  { line: { user }, tier }: Pick<ShownChatLine, 'line' | 'tier'>,
  { rich, randomColors }: Pick<ChatTheme, 'rich' | 'randomColors'>,
  streamers: string,
): string {
  if (!rich) return streamers;
  if (tier !== 'viewer' && tier !== 'follower') return chatRoleColors[tier];
  return randomColors ? nameColor(user.id) : streamers;
}

const mostBigGifts = 3;

/**
 * The newest great gifts. The feed soon forgets them when many small ones come, but they stay in the chat until its own
 * lines push them out: so those that are `known` count as well.
 */
export function bigGiftsOf(
  feed: readonly LiveAlert[],
  known: readonly CountedGift[],
  leastCoins: number,
): CountedGift[] {
  const fresh = feed.filter(isCountedGift).filter(({ id }) => !known.some(gift => gift.id === id));
  return [...fresh, ...known]
    .filter(({ coins }) => coins >= leastCoins)
    .sort((one, other) => other.id - one.id)
    .slice(0, mostBigGifts);
}

export type ChatEntry =
  { key: string; id: number; said: ShownChatLine } | { key: string; id: number; gift: CountedGift };

/** What is seen, the newest first: the host numbers messages and alerts on one scale. */
export function chatEntries(
  said: readonly ShownChatLine[],
  gifts: readonly CountedGift[],
  most: number,
): ChatEntry[] {
  return [
    ...said.slice(-most).map(shown => ({ key: `${shown.line.id}`, id: shown.line.id, said: shown })),
    ...gifts.map(gift => ({ key: `g${gift.id}`, id: gift.id, gift })),
  ]
    .sort((one, other) => other.id - one.id)
    .slice(0, most);
}
