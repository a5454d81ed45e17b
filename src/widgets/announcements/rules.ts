import { type AppData, activeProfile } from '@/core/model/data/appData';
import { seededRandom, shuffled } from '@/core/model/games/chance';
import { stringOr } from '@/core/model/text/format';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { linkWidget, linkWidgetId } from '@/core/model/widgets/widgetLinks';

// ---- The messages -------------------------------------------------------------------------------------------

export const announceSlotCount = 10;

/** What each message has: its text, command, icon, QR target, and whether it is off. */
export const announceSlotFields = ['', 'cmd', 'icon', 'qr', 'off'] as const;
export type AnnounceSlotField = (typeof announceSlotFields)[number];

export const slotKey = (slot: number, field: AnnounceSlotField = ''): string => `m${slot}${field}`;

export interface AnnounceSlot {
  /** 1 to 10; 0 for the sample of an editor. */
  slot: number;
  text: string;
  /** The chat command that calls it, or empty. */
  command: string;
  icon: string;
  /** The address in its QR code, or empty. */
  qr: string;
}

/** The messages that are written and switched on. */
export function announceSlots(settings: WidgetSettings): AnnounceSlot[] {
  const read = (slot: number, field?: AnnounceSlotField) =>
    stringOr(settings[slotKey(slot, field)], '').trim();
  return Array.from({ length: announceSlotCount }, (_, index) => index + 1)
    .filter(slot => read(slot) && settings[slotKey(slot, 'off')] !== true)
    .map(slot => ({
      slot,
      text: read(slot),
      command: read(slot, 'cmd'),
      icon: read(slot, 'icon'),
      qr: qrTarget(read(slot, 'qr')),
    }));
}

const longestTarget = 200;

/** The address that a QR code leads to: of a link, a bare domain or a TikTok handle; empty for anything else. */
export function qrTarget(typed: string): string {
  const target = typed.trim().slice(0, longestTarget);
  if (/^https?:\/\/\S+$/i.test(target)) return target;
  if (/^[a-z0-9.-]+\.[a-z]{2,}(\/\S*)?$/i.test(target)) return `https://${target}`;
  return /^@[\p{L}\p{N}_.]{2,30}$/u.test(target) ? `https://www.tiktok.com/${target}` : '';
}

/** The message as it is stored, for those who show it from the dashboard; null where there is none to show. */
export function storedSlot(
  data: Pick<AppData, 'profiles' | 'activeProfileId' | 'links'>,
  widgetId: string,
  slot: number,
): AnnounceSlot | null {
  const placed = [activeProfile(data), ...data.profiles].flatMap(profile => profile?.widgets ?? []);
  const prefix = linkWidgetId('');
  const widget = widgetId.startsWith(prefix)
    ? linkWidget(data, widgetId.slice(prefix.length))
    : placed.find(({ id }) => id === widgetId);
  if (widget?.kind !== 'announcements') return null;
  return announceSlots(widget.settings).find(message => message.slot === slot) ?? null;
}

/** A message that a viewer or the streamer has called onto the screen. */
export interface AnnounceCall {
  slot: number;
  at: number;
}

declare module '@/core/model/live/live' {
  interface Feeds {
    /** The latest call of each widget, by its id. */
    announcements?: { calls: Readonly<Record<string, AnnounceCall>> };
  }
}

// ---- Their order --------------------------------------------------------------------------------------------

/** The same on every overlay, since all of them draw it from the same seed. */
export const shuffledOrder = (count: number, cycle: number): number[] =>
  shuffled([...Array(count).keys()], { random: seededRandom(cycle * 2_654_435_761 + 7) });

/** No message shows twice in a row where one cycle follows another. */
export function cycleOrder(count: number, cycle: number): number[] {
  const order = shuffledOrder(count, cycle);
  const [first, second, ...rest] = order;
  const repeats = count > 2 && first === shuffledOrder(count, cycle - 1).at(-1);
  return repeats ? [second!, first!, ...rest] : order;
}

/** Which message has the `turn`th turn since 1970. */
export function slotForIndex(turn: number, count: number, shuffle: boolean): number {
  if (!shuffle || count < 3) return ((turn % count) + count) % count;
  const cycle = Math.floor(turn / count);
  return cycleOrder(count, cycle)[turn - cycle * count]!;
}

// ---- Their times --------------------------------------------------------------------------------------------

export interface AnnounceTiming {
  /** One message every few minutes, and a clean screen between them. */
  sparse: boolean;
  holdMs: number;
  gapMs: number;
  everyMs: number;
  shuffle: boolean;
}

/** An exit is always over before the next entrance begins. */
const afterExitMs = 60;

export const timeSettings = {
  mode: choice('always', 'every'),
  /** Each message on screen, and the pause after it; in seconds. */
  seconds: number(8, 2, 120),
  gap: number(1, 0, 30),
  /** In minutes. */
  every: number(10, 1, 120),
  shuffle: flag(false),
  /** Of the ticker, in frame units a second. */
  speed: number(40, 10, 160),
};

export function announceTiming(settings: WidgetSettings, exitMs: number): AnnounceTiming {
  const { mode, seconds, gap, every, shuffle } = readSettings(timeSettings, settings);
  return {
    sparse: mode === 'every',
    holdMs: 1000 * seconds,
    gapMs: Math.max(1000 * gap, exitMs + afterExitMs),
    everyMs: 60_000 * every,
    shuffle,
  };
}

export interface AnnounceTurn {
  /** Place of the message in the list. */
  index: number;
  /** On screen, and not in the pause after it. */
  showing: boolean;
  since: number;
  /** When something changes next. */
  until: number;
  /** Called onto the screen. */
  triggered: boolean;
}

export const never = Number.MAX_SAFE_INTEGER;

/**
 * Whose turn it is. Everything hangs on the time of day alone, so that all overlays and previews show the same message
 * at the same moment.
 */
export function announceSchedule(
  now: number,
  count: number,
  timing: AnnounceTiming,
  call: { index: number; at: number } | null,
): AnnounceTurn | null {
  if (count === 0) return null;
  const { sparse, gapMs, everyMs, shuffle } = timing;
  const holdMs = Math.max(1000, timing.holdMs);
  if (call && call.index < count && now >= call.at && now - call.at < holdMs + gapMs) {
    const { index, at } = call;
    const showing = now - at < holdMs;
    return { index, showing, since: at, until: at + holdMs + (showing ? 0 : gapMs), triggered: true };
  }
  if (!sparse && count === 1) return { index: 0, showing: true, since: 0, until: never, triggered: false };
  const period = sparse ? Math.max(holdMs + 1000, everyMs) : holdMs + gapMs;
  const turn = Math.floor(now / period);
  const since = turn * period;
  const showing = now - since < holdMs;
  return {
    index: slotForIndex(turn, count, shuffle),
    showing,
    since,
    until: since + (showing ? holdMs : period),
    triggered: false,
  };
}

// ---- Their letters ------------------------------------------------------------------------------------------

export const lookTable = {
  layout: choice('banner', 'lowerThird', 'toast', 'ticker'),
  /** Of the letters, in percent. */
  size: number(100, 50, 180),
};

export type AnnounceLayout = (typeof lookTable)['layout']['usual'];

export const announceLayout = (settings: WidgetSettings): AnnounceLayout =>
  readSettings(lookTable, settings).layout;

/** In frame units. */
const layoutTextSize: Record<AnnounceLayout, number> = { banner: 19, lowerThird: 17, toast: 14, ticker: 14 };

export function baseFontSize(settings: WidgetSettings): number {
  const { layout, size } = readSettings(lookTable, settings);
  return (layoutTextSize[layout] * size) / 100;
}

const shortMessage: Partial<Record<AnnounceLayout, number>> = { toast: 26, lowerThird: 40 };

/** The longer a message, the smaller its letters, in frame units. */
export function messageFontSize(length: number, layout: AnnounceLayout, base: number): number {
  const short = shortMessage[layout] ?? 34;
  const share = length <= short ? 1 : Math.max(0.48, Math.sqrt(short / length));
  return Math.round(10 * base * share) / 10;
}

/** How long the ticker takes for all messages once, in seconds. */
export function tickerSeconds(lengths: readonly number[], settings: WidgetSettings): number {
  const letters = lengths.reduce((sum, length) => sum + length + 4, 0);
  const { speed } = readSettings(timeSettings, settings);
  return Math.round(10 * Math.max(6, (letters * baseFontSize(settings) * 0.55) / speed)) / 10;
}

// ---- Their places -------------------------------------------------------------------------------------------

/** As the editor lists them: up to the last one that has something in it. */
export function listedSlots(settings: WidgetSettings): number {
  const isWritten = (slot: number) =>
    (['', 'cmd', 'qr'] as const).some(field => stringOr(settings[slotKey(slot, field)], '').trim() !== '');
  for (let slot = announceSlotCount; slot > 0; slot--) if (isWritten(slot)) return slot;
  return 0;
}

/** What a place takes over from another one; from none it becomes empty. */
function takeOver(settings: WidgetSettings, slot: number, from: number | null): WidgetSettings {
  const read = (field: AnnounceSlotField) => (from === null ? undefined : settings[slotKey(from, field)]);
  return Object.fromEntries(
    announceSlotFields.map(field => [slotKey(slot, field), read(field) ?? (field === 'off' ? false : '')]),
  );
}

export const swapSlots = (settings: WidgetSettings, one: number, other: number): WidgetSettings => ({
  ...takeOver(settings, one, other),
  ...takeOver(settings, other, one),
});

/** The later ones move up. */
export const removeSlot = (settings: WidgetSettings, removed: number): WidgetSettings =>
  Object.assign(
    {},
    ...Array.from({ length: announceSlotCount - removed + 1 }, (_, i) => {
      const slot = removed + i;
      return takeOver(settings, slot, slot < announceSlotCount ? slot + 1 : null);
    }),
  );
