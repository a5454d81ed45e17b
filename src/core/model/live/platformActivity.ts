import { z } from 'zod';
import { isTikTokImage } from '../media/tiktokImages';

export const eventKinds = [
  'gift',
  'follow',
  'share',
  'subscribe',
  'like',
  'chat',
  'join',
  'treasure',
  'donation',
  'goal',
  'interval',
] as const;
export type EventKind = (typeof eventKinds)[number];

const count = z.int().min(0);

const activityEvent = z.object({
  /** Rises with every event. */
  id: z.int(),
  /** What happened. */
  k: z.enum(eventKinds),
  /** The gift, its picture, its coins and how many. */
  g: z.string().max(60).optional(),
  i: z.string().max(500).refine(isTikTokImage).optional(),
  c: count.max(10_000_000).optional(),
  x: z.int().min(1).max(10_000).optional(),
  /** How many actions it set off. */
  a: count.max(50),
  /** The streamer's user name, for those who share it. */
  s: z
    .string()
    .regex(/^[a-z0-9._]{1,40}$/)
    .nullable(),
  /** The viewer's name. */
  v: z.string().max(40).nullable(),
  t: count,
  /** The hue of its row. */
  h: count.max(359),
});

const platformActivity = z.object({
  at: z.number(),
  /** Actions set off since `since`, on all streams together. */
  total: count,
  since: z.number(),
  lastHour: count,
  day: count,
  /** Streamers on air now. */
  live: count,
  /** Newest first. */
  recent: z.array(activityEvent).max(60),
  kinds: z.partialRecord(z.enum(eventKinds), count).optional(),
  hours: z.array(count).max(24).optional(),
});

export type ActivityEvent = z.infer<typeof activityEvent>;

/** What streamers everywhere set off at this moment, as the maker's web service tells it. */
export type PlatformActivity = z.infer<typeof platformActivity>;

/** The record when every field of it is sound: it comes from outside and names people and pictures. */
export const readPlatformActivity = (value: unknown): PlatformActivity | null =>
  platformActivity.safeParse(value).data ?? null;
