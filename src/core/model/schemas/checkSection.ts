/**
 * What the host holds every saved section against before it stores it. The schemas only ever say yes or no: the
 * value is stored as it was sent, to the order of its keys, because forms tell by its text whether they are saved.
 * So no defaults, no trimming and no dropping of unknown keys here.
 */
import { z } from 'zod';
import type { AppData } from '../data/appData';
import { translate } from '../text/translate';
import { automations, groupColors, lookStyles } from './automations';
import { donations, eventApi, obs, settings } from './connections';
import { deck } from './deck';
import { flag, whole, written } from './fields';
import { auction, coinChallenge, giftBattle, giftChallenges, giveaway, teams, timer, wheel } from './games';
import { music, points, ranking, tts, vips } from './viewers';
import { links, profiles } from './widgets';

export const schemas: { [Section in keyof AppData]: z.ZodType<AppData[Section]> } = {
  version: whole(1, 1000),
  activeProfileId: written(100),
  profiles,
  vips,
  settings,
  automationsEnabled: flag,
  soundsEnabled: flag,
  lookStyles,
  automations,
  tts,
  wheel,
  timer,
  obs,
  eventApi,
  audioOutput: z.enum(['app', 'overlay']),
  points,
  teams,
  auction,
  giveaway,
  giftBattle,
  coinChallenge,
  music,
  links,
  ranking,
  groupColors,
  donations,
  giftChallenges,
  deck,
};

/**
 * Why a value may not be stored, in words for the streamer; null when it may. What an older version has stored wrong in
 * one entry doesn't keep all others from being saved: a fault in `stored` may stay as it is.
 */
export function checkSection(section: keyof AppData, value: unknown, stored?: unknown): string | null {
  const found = faultsOf(section, value);
  if (found.length === 0) return null;
  const known = new Set(stored === undefined ? [] : faultsOf(section, stored).map(({ key }) => key));
  const issue = found.find(({ key }) => !known.has(key))?.issue;
  if (!issue) return null;
  return issue.message
    ? translate(issue.message, ...(issue.code === 'custom' ? (issue.params?.values ?? []) : []))
    : translate('לא נשמר: הערך של {0} לא תקין', [section, ...issue.path].join('.'));
}

/** With a key for each that is the same wherever its entry stands in a list. */
function faultsOf(section: keyof AppData, value: unknown) {
  // Only faults that a schema words itself keep a message; the library's own are English.
  const issues = schemas[section].safeParse(value, { error: () => '' }).error?.issues ?? [];
  return issues.map(issue => {
    const place = issue.path.map(step => (typeof step === 'number' ? '' : step));
    return { issue, key: JSON.stringify([issue.code, issue.message, place, valueAt(value, issue.path)]) };
  });
}

export const valueAt = (value: unknown, path: readonly PropertyKey[]): unknown =>
  path.reduce<unknown>((part, step) => (part as Record<PropertyKey, unknown> | null)?.[step], value);
