/*
 * Runs a real test host with the data domain and asks it over HTTP, so that routes, checks, store
 * and pages are tried together. Before each test a host is started on a new temporary folder.
 * Tests that want to see what was stored stop it, start another on the same folder and put that
 * one in `host`, which the helpers and the clean-up then use. Requests through `host.ask` count as
 * the dashboard's, and those through `outside` don't, which decides whether secrets are shown and
 * what a blank one means.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { giftChallengeDefaults } from '@/core/model/challenges/giftChallenges';
import type { AppData } from '@/core/model/data/appData';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import { basedOnHeader, versionMark } from '@/core/model/data/versionMark';
import type { HostContext } from '../contract';
import { startTestHost, type TestHost } from '../testing/testHost';
import data from './domain';

let folder: string;
/**
 * Reassigned by every test that restarts, so that `afterEach` stops the host that is running and
 * not one that has already ended.
 */
let host: TestHost;
/**
 * Lies outside the hosts: neither a restart nor the next test sets it back, only a restored backup
 * or an assignment.
 */
let bossRules = { hp: 100 };

/** Stands for a game that keeps its own rules. */
const boss = ({ backup }: HostContext) =>
  backup.add('boss', {
    // A function and not the value, because `restore` and the tests put another object into
    // `bossRules`, and a backup has to hold the one of that moment.
    read: () => bossRules,
    // One part that says no refuses the whole file before anything is written. A part that is null
    // gives undefined here and is refused too, instead of throwing.
    check: value => typeof (value as { hp?: unknown } | null)?.hp === 'number',
    restore: value => {
      bossRules = value as typeof bossRules;
    },
  });

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-data-'));
  host = await startTestHost({ data, boss }, { folder });
});
// The host goes first, so that nothing is still writing to the folder when it is removed.
afterEach(async () => {
  await host.stop();
  rmSync(folder, { recursive: true, force: true });
});

const current = () => host.ask<AppData>('GET', '/api/data');
/**
 * Compared with `toEqual`, so an answer that also carries `newest` or `later` doesn't pass as a
 * plain refusal. The pattern wants at least one Hebrew letter in the reason.
 */
const failed = { ok: false, message: expect.stringMatching(/[א-ת]/) };

/** As an overlay or a program outside the dashboard asks. */
async function outside<T>(path: string, body?: unknown): Promise<T> {
  // Sends no referer, unlike the `save` helper further down, which has to pass for the dashboard.
  const options = body === undefined ? {} : { method: 'PUT', body: JSON.stringify(body) };
  return (await fetch(`http://localhost:${host.port}${path}`, options)).json() as T;
}

test('a saved section comes back letter by letter, to the pages and after a restart', async () => {
  const page = await host.page();
  // Another order than that of the defaults, a field of a later version, spaces at the end.
  const wheel = { minCoins: 0, later: { b: 1, a: [2.5] }, command: '!spin  ', segments: ['ב', 'א'] };
  expect(await host.ask('PUT', '/api/config/wheel', wheel)).toEqual({ ok: true });
  expect(await host.ask('PUT', '/api/config/soundsEnabled', false)).toEqual({ ok: true });
  // Compared as text, because `toEqual` would overlook a changed order of the fields.
  expect(JSON.stringify((await page.next('data')).data.wheel)).toBe(JSON.stringify(wheel));

  const before = JSON.stringify(await current());
  expect(before).toContain(JSON.stringify(wheel));
  await host.stop();
  // The same folder, so that the second host reads what the first one has stored.
  host = await startTestHost({ data, boss }, { folder });
  expect(JSON.stringify(await current())).toBe(before);
});

// Each row is stopped at another point: a section that the config route doesn't take, a value that
// fails its check, an id that no profile has, a name of 61 characters where 60 are allowed, a file
// without the backup mark. In the last row `audioOutput` is fine and `profiles` is not, which
// shows that a file is never taken in part.
test.each<[string, string, unknown]>([
  ['PUT', '/api/config/version', 5],
  ['PUT', '/api/config/profiles', []],
  ['PUT', '/api/config/__proto__', {}],
  ['PUT', '/api/config/audioOutput', 'radio'],
  ['PUT', '/api/settings', null],
  ['PUT', '/api/settings', undefined],
  ['PUT', '/api/profiles/p_unknown', { id: 'p_unknown', name: 'x', widgets: [], theme: {} }],
  ['PUT', '/api/active-profile', { id: 'p_unknown' }],
  ['POST', '/api/profiles', { name: 'x'.repeat(61) }],
  ['POST', '/api/backup/restore', { profiles: [] }],
  ['POST', '/api/backup/restore', { tavroBackup: 1, data: { audioOutput: 'overlay', profiles: 'none' } }],
])('%s %s with %j is refused with a reason and changes nothing', async (method, path, body) => {
  const before = await current();
  expect(await host.ask(method, path, body)).toEqual(failed);
  expect(await current()).toEqual(before);
});

test('a picture that no overlay would load is left out, and the rest of its list is saved', async () => {
  const pictures = ['http://x.example/a.png', 'https://x.example/a.png', '/media/a.png'];
  const items = pictures.map((image, index) => ({ ...giftChallengeDefaults, id: `c${index}`, image }));
  const sent = { resetOnNewStream: true, items };
  expect(await host.ask('PUT', '/api/config/giftChallenges', sent)).toEqual({ ok: true });
  // Three go in and three come out: the challenge with the refused address stays, with an empty
  // picture.
  expect((await current()).giftChallenges.items.map(({ image }) => image)).toEqual([
    '',
    ...pictures.slice(1),
  ]);
});

test('what is nested without end is refused, and alone left out at the start where it is stored', async () => {
  const wheel = {
    ...(await current()).wheel,
    minCoins: 7,
    later: JSON.parse('['.repeat(4000) + ']'.repeat(4000)),
  };
  // The same value is tried by both ways in, as a save and inside a backup, since each has its own
  // steps before the common check.
  expect(await host.ask('PUT', '/api/config/wheel', wheel)).toEqual(failed);
  const file = await host.ask<{ data: object }>('GET', '/api/backup');
  const strange = { ...file, data: { ...file.data, wheel } };
  expect(await host.ask('POST', '/api/backup/restore', strange)).toEqual(failed);

  // Written straight into the store, past the check that has just refused it. Key and format
  // number have to be those that the keeper uses, or the next start wouldn't read this value.
  host.context.store.section('data.wheel', { version: 1, initial: () => ({}) }).set(wheel);
  await host.stop();
  host = await startTestHost({ data, boss }, { folder });
  // The 7 shows that the section was mended and not replaced by its defaults: just the endless
  // field is gone. The restore after it shows that the mended setup passes the check again.
  expect((await current()).wheel.minCoins).toBe(7);
  expect(await host.ask('POST', '/api/backup/restore', await host.ask('GET', '/api/backup'))).toEqual({
    ok: true,
  });
});

test('a prototype can’t be brought in, however its name is written', async () => {
  for (const name of ['__proto__', '\\u005f_proto__', '__pr\\u006Fto__']) {
    // Put together by hand, because `JSON.stringify` would double the backslash. This way the
    // parser on the host receives an escape that it reads as a letter or an underscore of the
    // name.
    const body = `{"a":{"${name}":{"b":"#fff"}}}`;
    const url = `http://localhost:${host.port}/api/config/groupColors`;
    expect((await fetch(url, { method: 'PUT', body })).status).toBe(400);
  }
});

test('profiles are made, copied, changed and deleted, and one is always on air', async () => {
  const first = (await current()).profiles[0]!;
  await host.ask('POST', '/api/profiles', { name: 'ערב' });
  const evening = (await current()).profiles[1]!;
  // A new profile goes on air at once, so the order of those shown is now first, evening.
  expect(await current()).toMatchObject({ activeProfileId: evening.id, profiles: [first, { name: 'ערב' }] });

  await host.ask('PUT', `/api/profiles/${evening.id}`, { ...evening, name: 'לילה', grid: 8 });
  await host.ask('POST', `/api/profiles/${evening.id}/duplicate`, {});
  const { profiles, activeProfileId } = await current();
  const copy = profiles[2]!;
  expect(copy).toMatchObject({ id: activeProfileId, name: 'לילה (עותק)', grid: 8 });
  const ids = profiles.flatMap(profile => profile.widgets.map(widget => widget.id));
  // Counts the different widget ids of all three profiles. A copy that kept the ids of its source
  // would bring the number below 18.
  expect(new Set(ids).size).toBe(18);
  expect(copy.widgets.map(widget => widget.settings)).toEqual(evening.widgets.map(widget => widget.settings));

  await host.ask('DELETE', `/api/profiles/${copy.id}`);
  expect((await current()).activeProfileId).toBe(evening.id);
  // Not the neighbour of the copy, but what was on air before it.
  await host.ask('PUT', '/api/active-profile', { id: first.id });
  await host.ask('POST', `/api/profiles/${first.id}/duplicate`, {});
  // The profiles are now first, evening, copy, and evening was made active before first was. Going
  // by position would choose evening, the last that remains; going by what was on air gives first.
  await host.ask('DELETE', `/api/profiles/${(await current()).activeProfileId}`);
  expect((await current()).activeProfileId).toBe(first.id);
  await host.ask('DELETE', `/api/profiles/${first.id}`);
  expect((await current()).activeProfileId).toBe(evening.id);
  // The last profile can't be deleted, or the active id would have nothing to point to.
  expect(await host.ask('DELETE', `/api/profiles/${evening.id}`)).toEqual(failed);
  expect((await current()).profiles).toHaveLength(1);
});

test('of two windows that save in the same moment, the later one gets the newest to save over', async () => {
  const { giveaway, profiles } = await current();
  const first = profiles[0]!;
  const save = async (path: string, value: object, base: object) => {
    // The referer makes this a dashboard request, and the header names what the save builds on.
    // Without either of them the host doesn't compare and simply saves.
    const response = await fetch(`http://localhost:${host.port}${path}`, {
      method: 'PUT',
      headers: { referer: `http://localhost:${host.port}/`, [basedOnHeader]: versionMark(base) },
      body: JSON.stringify(value),
    });
    return response.json();
  };
  for (const [path, base, one, other] of [
    ['/api/config/giveaway', giveaway, { ...giveaway, winners: 3 }, { ...giveaway, keyword: 'win' }],
    [`/api/profiles/${first.id}`, first, { ...first, name: 'ערב' }, { ...first, grid: 8 }],
  ] as const) {
    expect(await save(path, one, base)).toEqual({ ok: true });
    // Still built on `base`, while `one` is stored by now. The answer hands over the newest value
    // and nothing is written.
    expect(await save(path, other, base)).toEqual({ ok: false, newest: one });
    // Accepted because it names `one` as its base, which is exactly what is stored.
    expect(await save(path, { ...other, ...one }, one)).toEqual({ ok: true });
  }
});

test('only the dashboard sees a secret or empties one', async () => {
  const obs = { enabled: true, url: 'ws://127.0.0.1:4455', password: 'sesame' };
  await outside('/api/config/obs', obs);
  expect((await current()).obs).toEqual(obs);
  // The address of a webhook may hold a key, so it counts as a secret just as the password does.
  const webhook = { ...defaultActionOf('webhook'), url: 'https://x.example/?key=sesame' };
  await host.ask('PUT', '/api/config/automations', [{ ...newAutomation(), actions: [webhook] }]);
  const seen = await outside<AppData>('/api/data');
  expect(seen.obs).toEqual({ ...obs, password: '' });
  expect(JSON.stringify(seen)).not.toContain('sesame');

  // Whoever was shown a blank password sends a blank one back. From outside this keeps the stored
  // one, while the same blank from the dashboard, two lines on, empties it.
  await outside('/api/config/obs', { ...obs, enabled: false, password: '' });
  expect((await current()).obs).toEqual({ ...obs, enabled: false });
  await host.ask('PUT', '/api/config/obs', { ...obs, password: '' });
  expect((await current()).obs.password).toBe('');
});

test('a password goes to no other address than the one it was typed for', async () => {
  const obs = { enabled: true, url: 'ws://127.0.0.1:4455', password: 'sesame' };
  await host.ask('PUT', '/api/config/obs', obs);
  const file = await host.ask<{ data: AppData }>('GET', '/api/backup');
  const restore = (url: string) => {
    const data = { ...file.data, obs: { ...file.data.obs, url } };
    return host.ask('POST', '/api/backup/restore', { ...file, data });
  };
  // The file holds no password. With the address unchanged, the present one is put back in.
  await restore(obs.url);
  expect((await current()).obs.password).toBe('sesame');
  // The address differs from the stored one, so the password stays blank instead of going along to
  // it.
  await restore('ws://evil.example:4455');
  expect((await current()).obs).toEqual({ ...obs, url: 'ws://evil.example:4455', password: '' });
});

test('a user name that no room can have is refused, and the stored one stays', async () => {
  const { settings } = await current();
  const save = (tiktokUsername: string) => host.ask('PUT', '/api/settings', { ...settings, tiktokUsername });
  expect(await save('noa.live')).toEqual({ ok: true });
  expect(await save('noa live')).toEqual(failed);
  expect((await current()).settings.tiktokUsername).toBe('noa.live');
  // Empty is no valid name, but it is let through, so that the streamer can clear the field.
  expect(await save('')).toEqual({ ok: true });
});

test('a backup brings back the setup, but neither holds nor erases secrets', async () => {
  const { settings } = await current();
  await host.ask('PUT', '/api/settings', { ...settings, tiktokUsername: 'noa', signApiKey: 'sesame' });
  const file = await host.ask('GET', '/api/backup');
  // Checked on the text of the whole file, so that the key can't hide in some other section.
  expect(JSON.stringify(file)).not.toContain('sesame');

  bossRules = { hp: 5 };
  await host.ask('PUT', '/api/settings', { ...settings, tiktokUsername: 'dan', signApiKey: 'newer' });
  await host.ask('PUT', '/api/config/groupColors', { later: '#ff0000' });
  expect(await host.ask('POST', '/api/backup/restore', file)).toEqual({ ok: true });
  // The name comes from the file and the key from the present setup: 'newer' was never in the file
  // and isn't erased by it.
  expect((await current()).settings).toMatchObject({ tiktokUsername: 'noa', signApiKey: 'newer' });
  expect((await current()).groupColors).toEqual({});
  expect(bossRules).toEqual({ hp: 100 });

  // What it replaced lies beside the data, to go back to.
  const replaced = readdirSync(folder).filter(name => name.startsWith('before-restore-'));
  const text = readFileSync(join(folder, replaced[0]!), 'utf8');
  // The kept copy is written in the same way as a backup, so it is without secrets as well.
  expect(text).not.toContain('newer');
  const older = JSON.parse(text);
  // Written before the restore, so it shows the state that was replaced, with the part of the game
  // included.
  expect(older).toMatchObject({ data: { settings: { tiktokUsername: 'dan' } }, parts: { boss: { hp: 5 } } });
  // A field that came with a later version is not in the file.
  delete older.data.settings.autoConnect;
  expect(await host.ask('POST', '/api/backup/restore', older)).toEqual({ ok: true });
  expect((await current()).settings).toMatchObject({ tiktokUsername: 'dan', autoConnect: true });

  const spoilt = { ...file, parts: { boss: { hp: 'many' } } };
  // The setup in this file is fine. The part alone fails its check, and that refuses all of it.
  expect(await host.ask('POST', '/api/backup/restore', spoilt)).toEqual(failed);
});

test('rules and widgets from before a field existed load, at a start and from a backup, and can be saved', async () => {
  const { burst: _, ...olderRule } = {
    ...newAutomation(),
    actions: [{ type: 'sound', url: '/media/a.mp3' }],
  };
  const [profile] = (await current()).profiles;
  const { scale: __, ...olderWidget } = profile!.widgets[0]!;
  const older = { automations: [olderRule], profiles: [{ ...profile, widgets: [olderWidget] }] };
  // Run after both ways in. Loading isn't enough: what was filled in also has to pass the check
  // when a page sends it back unchanged.
  const canSave = async () => {
    const { automations, profiles } = await current();
    expect(automations[0]).toMatchObject({
      ...olderRule,
      burst: 0,
      actions: [{ url: '/media/a.mp3', volume: 0.8 }],
    });
    expect(await host.ask('PUT', '/api/config/automations', automations)).toEqual({ ok: true });
    expect(await host.ask('PUT', `/api/profiles/${profile!.id}`, profiles[0])).toEqual({ ok: true });
  };

  const backup = await host.ask<{ data: AppData }>('GET', '/api/backup');
  const file = { ...backup, data: { ...backup.data, ...older } };
  // No message in the answer means that no rule was switched off on its way in.
  expect(await host.ask('POST', '/api/backup/restore', file)).toEqual({ ok: true });
  await canSave();

  // Puts the older records into the store itself, so that the next start has to complete them,
  // without the restore route.
  for (const [name, value] of Object.entries(older)) {
    host.context.store.section<unknown>(`data.${name}`, { version: 1, initial: () => null }).set(value);
  }
  await host.stop();
  host = await startTestHost({ data, boss }, { folder });
  await canSave();
});

test('a listed viewer stays listed under a new name, without a save of the rules', async () => {
  const { context } = host;
  const list = ' @Noa,dan ';
  await host.ask('PUT', '/api/config/automations', [{ ...newAutomation(), users: list }]);
  const has = (id: string, uid?: string) => context.services.find('listedViewers')!.has(list, { id, uid });
  const before = context.data.current;
  // The order matters. Account 77 is unknown under the new name at first; the second call ties
  // 'noa' to 77, and from then on the third finds the account under any name. Without an account
  // id there is just the name to go by.
  expect([has('noa.new', '77'), has('noa', '77'), has('noa.new', '77'), has('gal', '5'), has('gal')]).toEqual(
    [false, true, true, false, false],
  );
  // Nor does somebody else get in under the name that is free now.
  expect([has('noa', '88'), has('noa')]).toEqual([false, true]);
  // The very same object, so finding out an account has neither saved the setup nor sent it to the
  // pages.
  expect(context.data.current).toBe(before);

  // Written down anew, the name may mean somebody else.
  await host.ask('PUT', '/api/config/automations', []);
  // Emptying the rules made the host forget that 'noa' was 77. The name is free again, the second
  // call ties it to 88, and so 88 is also found as 'other'.
  expect([has('noa.new', '77'), has('noa', '88'), has('other', '88')]).toEqual([false, true, true]);
});

test('the dashboard is told of a damaged file and where it is', async () => {
  await host.stop();
  // On Windows a process that has had the file open can't set it aside.
  const place = join(folder, 'untouched');
  mkdirSync(place);
  // Five thousand letters are no database, so the host has to set the file aside and begin anew.
  writeFileSync(join(place, 'tavro.db'), 'x'.repeat(5000));
  host = await startTestHost({ data }, { folder: place });
  expect((await (await host.page()).next('notice')).text).toContain(join(place, 'tavro.db.damaged-'));
  // The host runs on with the defaults, which hold one profile.
  expect((await current()).profiles).toHaveLength(1);
});
