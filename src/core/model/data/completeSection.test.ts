/*
 * Takes a setup with sample records in its lists, deletes one field at a time, lets
 * `completeSection` fill the gap, and asks `checkSection` whether the result could be saved.
 * `placesIn` lists the paths to try and `without` makes the damaged copy, so the shared sample is
 * never changed. A second test pins down what must not be touched: unknown fields, values of the
 * wrong type, and null.
 */
import { expect, test } from 'vitest';
import { mediaFxDefaults, screenCardDefaults } from '../automations/screenLooks';
import { giftChallengeDefaults } from '../challenges/giftChallenges';
import { checkSection } from '../schemas/checkSection';
import { linkWidget } from '../widgets/widgetLinks';
import type { AppData } from './appData';
import { completeSection } from './completeSection';
import { defaultAppData } from './defaultAppData';
import { defaultActionOf, newAutomation, newDonationRule, newVip } from './newRecords';

const defaults = defaultAppData();
const button = { kind: 'stop', target: '', label: '', icon: '', color: '#e11d48', image: '' } as const;
/** The setup of somebody who has one of everything. */
const full: AppData = {
  ...defaults,
  vips: [{ ...newVip(), handle: 'noa' }],
  links: [linkWidget(null, 'likeFountain')!],
  lookStyles: [
    {
      id: 'ls-1',
      title: 'שלי',
      look: { ...screenCardDefaults },
      show: { avatar: true, name: true, gift: true, text: false },
    },
  ],
  automations: [
    {
      ...newAutomation(),
      overlay: { ...newAutomation().overlay, look: { ...screenCardDefaults } },
      actions: [{ ...defaultActionOf('tts'), fx: { ...mediaFxDefaults } }],
    },
  ],
  teams: {
    ...defaults.teams,
    giftPoints: [{ team: 1, gift: 'Rose', points: 5 }],
    hotkeys: [{ key: 'F5', team: 1, points: 5 }],
  },
  donations: { enabled: true, token: 't', rules: [newDonationRule()] },
  giftChallenges: { resetOnNewStream: true, items: [{ ...giftChallengeDefaults, id: 'c1', gift: 'Rose' }] },
  deck: {
    enabled: true,
    rows: 4,
    pages: [
      { id: 'a', name: '', buttons: [null, { ...button, id: 'b1', screen: 1, volume: 1, seconds: 0 }] },
    ],
  },
};

/** They say what a record is: there has never been one without. */
const always = /\.(id|kind|type|handle|key|title|segments|name|gifts|widgets|\d+)$/;

/** The places of all fields at every depth, such as `automations.0.actions.0.volume`. */
function placesIn(value: unknown, place: string): string[] {
  // `typeof null` is 'object', so without the second check the empty place among the deck's
  // buttons would make `Object.keys` throw.
  if (typeof value !== 'object' || value === null) return [];
  return Object.keys(value).flatMap(key => {
    const inner = `${place}.${key}`;
    // This looks at `place`, not `inner`: the `settings` field itself is still tried, but nothing
    // within it, since `completeSection` fills in no more than an empty object there.
    if (/\.settings$/.test(place)) return [];
    return [inner, ...placesIn((value as Record<string, unknown>)[key], inner)];
  });
}

/**
 * Copies only the objects along the path and shares the rest. For `rates`, `coins` it copies the
 * section and its `rates`, then deletes `coins` from the second copy. The path was split at dots,
 * so no field name may contain one.
 */
function without(whole: unknown, [key, ...rest]: string[]): unknown {
  const copy = (Array.isArray(whole) ? [...whole] : { ...(whole as object) }) as Record<string, unknown>;
  if (rest.length > 0) copy[key!] = without(copy[key!], rest);
  else delete copy[key!];
  return copy;
}

test('a record that was stored before any one of its fields existed can be saved again', () => {
  const failed: string[] = [];
  let tried = 0;
  for (const section of Object.keys(full) as (keyof AppData)[]) {
    // `toBe` asks for the very same object. It also guards the sample: if a record in `full`
    // lacked a field that has a default, a new object would come back and fail here.
    expect(completeSection(section, full[section], defaults[section])).toBe(full[section]);
    for (const place of placesIn(full[section], section)) {
      // `teams.hotkeys.0` and `teams.hotkeys.0.key` are skipped, while `teams.hotkeys.0.points` is
      // tried.
      if (always.test(place)) continue;
      tried++;
      const older = without(full[section], place.split('.').slice(1));
      const fault = checkSection(section, completeSection(section, older, defaults[section]));
      if (fault) failed.push(`${place}: ${fault}`);
    }
  }
  expect(failed).toEqual([]);
  // If `always` matched too much, nothing would be tried and the empty `failed` would pass
  // unnoticed.
  expect(tried).toBeGreaterThan(200);
});

test('only what is missing is filled in, and all else stays as it was, strange things too', () => {
  const { rates, ...teams } = full.teams;
  // Three oddities at once: a field without a default, `rates` with one of its fields alone, and a
  // string where a list belongs.
  const older = { later: 1, ...teams, rates: { coins: 7 }, giftPoints: 'none' };
  expect(completeSection('teams', older, defaults.teams)).toEqual({
    ...older,
    rates: { ...rates, coins: 7 },
  });
  // Only undefined counts as missing, so null is not replaced by the default.
  expect(completeSection('vips', null, [])).toBeNull();
  expect(completeSection('vips', [null, 5], [])).toEqual([null, 5]);
});
