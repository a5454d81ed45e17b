import { plainSigns } from '@/core/model/chat/typedText';
import type { TimerRule, TimerTrigger } from '@/core/model/data/appData';
import { timerRule } from '@/core/model/data/defaultAppData';
import { twoDigits } from '@/core/model/text/format';
import { readNumber } from '@/core/model/text/readNumber';

/** A change of the time that viewers see on the clock. */
export interface TimerDelta {
  /** Rises with every change. */
  id: number;
  /** Negative when time was taken. */
  seconds: number;
  at: number;
  /** Absent when the streamer has changed it. */
  user?: { name: string; avatar: string };
  /** What moved the clock; empty for the streamer's own hand. */
  trigger: TimerTrigger | '';
  gift?: string;
  image?: string;
}

declare module '@/core/model/live/live' {
  interface TimerState {
    /** Since the last reset. */
    started?: boolean;
    /** The newest changes, the oldest first. */
    deltas?: readonly TimerDelta[];
    /** The most time that was left at any moment. */
    peakMs?: number;
    /** By how much added time is multiplied now. */
    boost?: number;
    /** When the happy hour ends; 0 without one. */
    boostUntil?: number;
  }
}

/** Triggers that are counted by an amount: so many seconds for every 100 likes. */
export const isTimerValueTrigger = (trigger: TimerTrigger): boolean =>
  trigger === 'coins' || trigger === 'likes' || trigger === 'donation';

const usualSeconds: Partial<Record<TimerTrigger, number>> = { subscribe: 120, gift: 60 };
let made = 0;

export const newTimerRule = (trigger: TimerTrigger, fields: Partial<TimerRule> = {}): TimerRule => ({
  ...timerRule(
    `r${Date.now().toString(36)}${++made}`,
    trigger,
    usualSeconds[trigger] ?? 10,
    trigger === 'likes' ? 100 : 1,
  ),
  ...(trigger === 'chat' && { text: '!time', cooldown: 60 }),
  ...fields,
});

/** The seconds that a typed time means: minutes, or a time with colons. Null when it is none. */
export function parseTimerInput(text: string): number | null {
  const minutes = readNumber(text);
  if (minutes !== null) return minutes < 0 ? null : Math.round(minutes * 60);
  const parts = /^(\d+):(?:([0-5]?\d):)?([0-5]?\d)$/.exec(plainSigns(text).trim());
  if (!parts) return null;
  const [, first, middle, last] = parts;
  return middle === undefined
    ? Number(first) * 60 + Number(last)
    : Number(first) * 3600 + Number(middle) * 60 + Number(last);
}

/** A change of the time with its sign: +1:30, -0:30, +1:00:00. */
export function formatTimeDelta(seconds: number): string {
  const total = Math.round(Math.abs(seconds));
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor((total % 3600) / 60);
  const clock = `${hours > 0 ? `${hours}:${twoDigits(minutes)}` : minutes}:${twoDigits(total % 60)}`;
  return `${seconds < 0 ? '-' : '+'}${clock}`;
}
