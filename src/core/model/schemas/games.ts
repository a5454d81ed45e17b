/*
 * Sets the limits for the saved settings of the games: wheel, auction, giveaway, timer, team games
 * and coin and gift challenges. These are settings and not the state of a running game. Pieces
 * used by more than one game, such as the team name, the number of teams and the points, are
 * defined once between them, so a change there reaches each game that uses them.
 */
import { z } from 'zod';
import { maxChallengeSeconds, maxChallenges, maxChallengeTarget } from '../challenges/giftChallenges';
import { timerTriggers } from '../data/appData';
import { color, distinct, flag, number, resultSeconds, saying, text, whole, written } from './fields';

/**
 * Only the lower limit of `segments` has its own wording, which checkSection translates and shows.
 * Other faults are reported by the path of their field.
 */
export const wheel = z.looseObject({
  segments: z.array(written(100)).min(2, { error: 'בגלגל צריך לפחות 2 אפשרויות עם טקסט' }).max(16),
  command: text(60),
  minCoins: whole(0, 100_000),
});

export const auction = z.looseObject({ durationSec: whole(10, 3600) });

export const giveaway = z.looseObject({ keyword: written(60), winners: whole(1, 20) });

/**
 * `every` starts at 0.01, so it can't be zero or negative, while `cooldown`, `maxPerEvent` and
 * `capMinutes` may be 0.
 */
export const timer = z.looseObject({
  startMinutes: number(1, 1440),
  rules: z
    .array(
      z.looseObject({
        id: written(100),
        enabled: flag,
        trigger: z.enum(timerTriggers),
        action: z.enum(['add', 'remove']),
        seconds: number(0, 36_000),
        every: number(0.01, 1_000_000),
        gifts: z.array(text(100)).max(30),
        text: text(200),
        minCoins: whole(0, 1_000_000),
        cooldown: number(0, 86_400),
        maxPerEvent: number(0, 36_000),
      }),
    )
    .max(40),
  multiplier: number(0.1, 100),
  happyMultiplier: number(1, 100),
  capMinutes: number(0, 100_000),
  countWhilePaused: flag,
  onEndAutomation: text(100),
});

const teamName = written(60);
const teamCount = { least: 2, most: 4 };
const rate = number(0, 1_000_000);
/**
 * Points may be negative, so a gift or a hotkey can take some away from a team; a rate can't be.
 */
const points = number(-1_000_000, 1_000_000);
/** A team's place. One that no longer exists is harmless: it scores nothing. */
const teamIndex = whole(0, 100);

/**
 * Two hotkeys may not share a key, but several may have an empty one, since findRepeated doesn't
 * count those.
 */
export const teams = z.looseObject({
  teams: z
    .array(z.looseObject({ name: teamName, command: text(60), color }))
    .min(teamCount.least)
    .max(teamCount.most),
  scoreBy: z.enum(['coins', 'likes']),
  giftPoints: z.array(z.looseObject({ team: teamIndex, gift: text(100), points })).max(20),
  hotkeys: z
    .array(z.looseObject({ key: text(60), team: teamIndex, points }))
    .max(12)
    .refine(distinct('key')),
  rates: z.looseObject({ coins: rate, likes: rate, follows: rate, shares: rate }),
  target: whole(0, 1_000_000_000),
  durationSec: whole(0, 36_000),
  resultSec: resultSeconds,
});

/**
 * `overtimeSec` must be valid whatever `tieBreak` says, so a battle that ends in a draw still
 * needs at least 5 there.
 */
export const giftBattle = z.looseObject({
  teams: z
    .array(z.looseObject({ name: teamName, color, gifts: z.array(written(100)).min(1).max(5) }))
    .min(teamCount.least)
    .max(teamCount.most),
  durationSec: whole(5, 36_000),
  scoreBy: z.enum(['coins', 'count']),
  tieBreak: z.enum(['draw', 'overtime', 'sudden']),
  overtimeSec: whole(5, 600),
  resultSec: resultSeconds,
});

/**
 * `topCount` is one of four numbers, not a range: 5 passes and 4 doesn't.
 */
export const coinChallenge = z.looseObject({
  title: text(100),
  target: whole(0, 100_000_000),
  durationSec: whole(5, 36_000),
  topCount: z.literal([3, 5, 7, 10]),
  minCoins: whole(0, 1_000_000),
  resultSec: resultSeconds,
});

/**
 * The upper limit stays below the largest integer that a JavaScript number holds exactly, about 9
 * * 10 ** 15.
 */
const giftId = whole(0, 10 ** 15);
/** Overlays load these: from our own host or safely from outside. */
const giftImage = text(600).regex(/^(https:\/\/.*|\/[^/\\].*)?$/i);

/**
 * The pattern of `id` bars the two reserved words only as a whole: "bar" is refused, "bar1"
 * passes. The fields of the rival and the stages are required for each `mechanic`, though they may
 * be empty.
 */
export const giftChallenges = z.looseObject({
  resetOnNewStream: flag,
  items: z
    .array(
      z.looseObject({
        // The links of all challenges together have the keys `gc-bar` and `gc-rotator`.
        id: z.string().regex(/^(?!(bar|rotator)$)[a-z0-9]{1,24}$/),
        name: text(60),
        gift: text(60),
        giftId,
        image: giftImage,
        countBy: z.enum(['quantity', 'coins']),
        target: whole(1, maxChallengeTarget),
        onReached: z.enum(['keep', 'reset', 'raise', 'double', 'hide']),
        enabled: flag,
        inBar: flag,
        mechanic: z.enum(['count', 'race', 'tug', 'ladder']),
        mystery: flag,
        revealAt: whole(10, 100),
        timeLimit: whole(10, maxChallengeSeconds),
        rival: text(60),
        rivalGiftId: giftId,
        rivalImage: giftImage,
        stages: z.array(text(40)).max(8),
      }),
    )
    .max(maxChallenges)
    .refine(distinct('id'), saying('duplicate challenge id')),
});
