/*
 * Sets the limits for what concerns single viewers: VIP greetings, reading chat aloud, song
 * requests, points and the ranking. Most fields stand alone, but a VIP is also checked as a whole,
 * because there one field decides whether another may be empty.
 */
import { z } from 'zod';
import { audiencesWithTeam, audiencesWithTop } from '../automations/automations';
import { normalizeUsername } from '../viewers/username';
import { distinct, flag, number, saying, text, volume, whole, written } from './fields';

/**
 * An empty `handle` passes if `uid` is "77", while " @" without a `uid` is refused, as no name is
 * left of it. A phrase is needed only for the trigger `command`, and a clip or a text must be
 * there to show.
 */
export const vips = z
  .array(
    z
      .looseObject({
        id: written(100),
        handle: text(100),
        name: text(100),
        trigger: z.enum(['command', 'first_activity', 'join', 'gift']),
        command: text(200),
        media: text(),
        message: text(500),
        frequency: z.enum(['stream', 'day', 'always']),
        enabled: flag,
        volume,
        screen: whole(0, 8),
        uid: text(100),
      })
      .refine(vip => normalizeUsername(vip.handle) || vip.uid, saying('כתוב את שם המשתמש של הצופה ב-TikTok'))
      .refine(vip => vip.trigger !== 'command' || vip.command.trim(), saying('כתוב את המשפט שהצופה כותב'))
      .refine(vip => vip.media || vip.message.trim(), saying('בחר קליפ או כתוב טקסט שיופיע על המסך')),
  )
  .refine(distinct('id'));

const users = text(50_000);

export const tts = z.looseObject({
  enabled: flag,
  mode: z.enum(['all', 'dot', 'slash', 'command']),
  roles: z.array(z.enum(audiencesWithTop)).min(1),
  teamMin: whole(0, 50),
  teamMax: whole(0, 50),
  topCount: whole(1, 10),
  users,
  allowMentions: flag,
  readEmojis: flag,
  readNumbers: flag,
  command: text(60),
  voice: text(300),
  rate: number(0.5, 2),
  pitch: number(0, 2),
  volume,
  template: text(500),
  maxLength: whole(10, 300),
  skipCommands: flag,
  blocked: text(50_000),
  userCooldown: number(0, 3600),
  maxQueue: whole(1, 50),
});

/**
 * `volume` among the commands is a switch, not the loudness that other schemas mean by it.
 * `spotifyClientId` is either empty or exactly 32 hexadecimal digits.
 */
export const music = z.looseObject({
  enabled: flag,
  roles: z.array(z.enum(audiencesWithTeam)).min(1),
  teamMin: whole(1, 50),
  users,
  commands: z.looseObject({
    play: flag,
    skip: flag,
    pause: flag,
    resume: flag,
    stop: flag,
    volume: flag,
    remove: flag,
  }),
  skipRequesterOnly: flag,
  maxQueue: whole(1, 100),
  maxMinutes: whole(0, 120),
  source: z.enum(['youtube', 'spotify']),
  spotifyClientId: z.string().regex(/^([0-9a-f]{32})?$/i),
  allowExplicit: flag,
});

/**
 * Fractions pass, so one like may be worth 0.1 points.
 */
const rate = number(0, 1000);

export const points = z.looseObject({
  enabled: flag,
  name: written(60),
  perCoin: rate,
  perLike: rate,
  perShare: rate,
  perFollow: rate,
  perMessage: rate,
});

export const ranking = z.looseObject({ likesDecay: number(0, 100) });
