/*
 * Runs whole test hosts and switches their language over the API, checking what pages, setup,
 * backups and games then say. The program's own words have to follow each switch, while words that
 * the streamer wrote stay as they are. The tests save or play in one language and read in another,
 * since that is where the two kinds of words could be mixed up. Expected texts often come from
 * translate, which answers in the language spoken at that moment, so the place of such a line
 * after a switch matters.
 */
import { expect, test } from 'vitest';
import { z } from 'zod';
import { type AppData, configSections } from '@/core/model/data/appData';
import type { GameEngine } from '@/core/model/games/gameEngine';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { newWidget } from '@/core/model/widgets/newWidget';
import data from '../data/domain';
import games from '../games/domain';
import { playGames } from '../games/playGames';
import { startTestHost } from '../testing/testHost';
import language from './domain';

test('overlays hear of another language, but not of the same one again nor of one that does not exist', async () => {
  const host = await startTestHost({ language });
  const page = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  // Collects the codes of all language messages so far, in order, so a message too many would show
  // as well as a missing one.
  const told = () => page.messages.flatMap(message => (message.t === 'language' ? message.code : []));

  // Hebrew is already chosen, so this must send nothing. The one 'he' expected in told() reached
  // the page without it.
  await host.ask('PUT', '/api/language', { code: 'he' });
  expect(await host.ask('PUT', '/api/language', { code: 'xx' })).toMatchObject({ ok: false });
  expect(await host.ask('PUT', '/api/language', { code: 'ar' })).toEqual({ ok: true });
  expect(await host.ask('GET', '/api/language')).toEqual({ code: 'ar' });
  expect((await page.next('language', 11)).code).toBe('ar');
  expect(told()).toEqual(['he', 'ar']);
  // The host runs in the process of the test, so translate here uses the very dictionary that the
  // host has put in.
  expect(currentLanguage().code).toBe('ar');
  await host.stop();
});

test('the setup that the program began with follows the language, and what the streamer wrote stays', async () => {
  const host = await startTestHost({ language, data });
  const speak = (code: string) => host.ask('PUT', '/api/language', { code });
  const setup = () => host.ask<AppData>('GET', '/api/data');
  const first = await setup();
  // The streamer's own segment goes first, so the program's segments all move by one place and
  // cannot be recognised by their index.
  const wheel = { ...first.wheel, segments: ['שיר של נועה', ...first.wheel.segments] };
  await host.ask('PUT', '/api/config/wheel', wheel);

  await speak('en');
  const english = await setup();
  // The name is translated here, after the switch, and so is expected in English. The id must not
  // change with it.
  expect(english.profiles[0]).toMatchObject({ id: first.profiles[0]!.id, name: translate('שידור ראשי') });
  expect(english.wheel.segments.slice(0, 2)).toEqual(['שיר של נועה', translate('שיר לבחירה')]);
  // Takes out what may stay Hebrew in an English setup: the streamer's segment, commands such as
  // "!" with letters, and placeholders in braces. Any Hebrew letter left after that is a text that
  // was not translated.
  const own = /שיר של נועה|!\p{L}+|\{\p{L}+\}/gu;
  expect(JSON.stringify(english).replace(own, '')).not.toMatch(/[א-ת]/);

  await speak('he');
  // Going to English and back must lose nothing: the setup equals the first one but for the added
  // segment.
  expect(await setup()).toEqual({ ...first, wheel });
  await host.stop();
});

test('what the streamer writes stays also where the program has the same words in another language', async () => {
  const host = await startTestHost({ language, data });
  // Renames teams by index and keeps the name of those without an entry. With an empty list it
  // writes back exactly what the host gave out, as a save of some other field would.
  const save = async (teamNames: readonly string[]) => {
    const { teams } = await host.ask<AppData>('GET', '/api/data');
    const named = teams.teams.map((team, index) => ({ ...team, name: teamNames[index] ?? team.name }));
    await host.ask('PUT', '/api/config/teams', { ...teams, teams: named });
  };
  const names = async () => (await host.ask<AppData>('GET', '/api/data')).teams.teams.map(({ name }) => name);

  await save(['Reds']);
  await host.ask('PUT', '/api/language', { code: 'en' });
  // Only the second name was still the program's, so it alone is translated. 'Reds' was written by
  // hand while Hebrew was spoken.
  expect(await names()).toEqual(['Reds', 'Blues']);
  // Now a Hebrew name is written by hand while English is spoken. It must not be taken for the
  // program's own and become 'Blues' again.
  await save(['Reds', 'כחולים']);
  for (const code of ['fr', 'he', 'en']) {
    await host.ask('PUT', '/api/language', { code });
    // Saving unchanged names after each switch must not turn the streamer's words into the
    // program's.
    await save([]);
    expect(await names()).toEqual(['Reds', 'כחולים']);
  }
  await host.stop();
});

test('what is saved on an evening in another language comes back in Hebrew, but for what the streamer wrote', async () => {
  const host = await startTestHost({ language, data });
  const speak = (code: string) => host.ask('PUT', '/api/language', { code });
  const setup = () => host.ask<AppData>('GET', '/api/data');
  const hebrew = await setup();
  // Made before the switch, because a new widget takes its texts from the language spoken when it
  // is made.
  const hebrewChat = newWidget('chat');
  await speak('en');
  const { profiles, wheel, teams, ...english } = await setup();

  const [profile, chat] = [profiles[0]!, newWidget('chat')];
  // Reversed and with one widget more, so that texts can only find their way back to Hebrew if
  // they are not matched by position.
  const widgets = [...profile.widgets.toReversed(), chat];
  await host.ask('PUT', `/api/profiles/${profile.id}`, { ...profile, widgets });
  await host.ask('POST', `/api/profiles/${profile.id}/duplicate`, { name: 'Mine' });
  const [song, pushUps, dance] = wheel.segments;
  const [reds, blues] = teams.teams;
  // Every config section is saved, most of them as they were read. In the wheel and the teams,
  // order, a colour and a name change, so the program's words stand beside the streamer's in new
  // places.
  const changes = {
    ...Object.fromEntries(configSections.map(section => [section, { ...english, wheel, teams }[section]])),
    wheel: { ...wheel, segments: [dance, 'A song of mine', song, pushUps] },
    teams: {
      ...teams,
      teams: [
        { ...blues, color: '#ffffff' },
        { ...reds, name: 'Foxes' },
      ],
    },
  };
  // The second round saves the same values again, which must neither be refused nor alter what was
  // kept.
  for (const _ of ['once', 'again'])
    for (const [section, value] of Object.entries(changes))
      expect(await host.ask('PUT', `/api/config/${section}`, value)).toEqual({ ok: true });
  expect(await setup()).toMatchObject(changes);
  // Taken while English is spoken. Further down it has to bring a Hebrew setup to another host.
  const backup = await host.ask('GET', '/api/backup');

  const [hebrewProfile, hebrewSegments] = [hebrew.profiles[0]!, hebrew.wheel.segments];
  // The two chat widgets were made apart, so the Hebrew one gets the id of the one that was saved.
  const hebrewWidgets = [...hebrewProfile.widgets.toReversed(), { ...hebrewChat, id: chat.id }];
  const { profiles: _, activeProfileId: __, ...others } = hebrew;
  // The Hebrew texts in the order of the English save: segments third, own, first, second, and the
  // teams swapped. The copied profile is compared without widget ids.
  const expected = {
    ...others,
    profiles: [
      { ...hebrewProfile, widgets: hebrewWidgets },
      { name: 'Mine', widgets: hebrewWidgets.map(({ id: _, ...widget }) => widget) },
    ],
    wheel: { segments: [hebrewSegments[2], 'A song of mine', hebrewSegments[0], hebrewSegments[1]] },
    teams: {
      teams: [
        { ...hebrew.teams.teams[1], color: '#ffffff' },
        { ...hebrew.teams.teams[0], name: 'Foxes' },
      ],
    },
  };
  await speak('he');
  expect(await setup()).toMatchObject(expected);

  // A second host, which never saw the English save, must get the same setup from the backup
  // alone.
  const other = await startTestHost({ language, data });
  expect(await other.ask('POST', '/api/backup/restore', backup)).toEqual({ ok: true });
  expect(await other.ask('GET', '/api/data')).toMatchObject(expected);
  await Promise.all([host.stop(), other.stop()]);
});

test('a game that nobody has touched begins in the chosen language, and one that was set up stays', async () => {
  const board: GameEngine<{ title: string; rounds: number }> = {
    // Without a kept title the game starts with the one of the language spoken now; whatever was
    // kept goes over it.
    load: kept => ({ title: translate('בינגו של הלייב'), rounds: 0, ...kept }),
    keeps: { always: ['title', 'rounds'] },
    texts: () => ({ title: translate('בינגו של הלייב') }),
    backup: z.object({ title: z.string() }),
    state: game => ({ board: game }) as object,
    ops: {
      name: game => ({ ...game, title: 'הלוח של נועה' }),
      play: game => ({ ...game, rounds: game.rounds + 1 }),
    },
  };
  const host = await startTestHost({
    ...{ language, data },
    // Both games share one engine and differ in the name under which they show their state. Only
    // 'own' gets a title by hand.
    games: context =>
      playGames(
        context,
        new Map([
          ['board', board],
          ['own', { ...board, state: game => ({ own: game }) as object }],
        ]),
      ),
  });
  await host.ask('GET', '/api/state');
  await host.ask('POST', '/api/games/own/name');
  // Goes through Russian first, so the English title must also be found from a language other than
  // Hebrew.
  for (const code of ['ru', 'en']) await host.ask('PUT', '/api/language', { code });
  const games = async () => (await host.ask<{ games: unknown }>('GET', '/api/state')).games;
  const english = { board: { title: translate('בינגו של הלייב') }, own: { title: 'הלוח של נועה' } };
  expect(await games()).toMatchObject(english);
  // Makes sure that a translation really took place. If translate gave back the Hebrew, the
  // comparison above could pass with nothing translated.
  expect(english.board.title).toContain('ingo');

  // It was played on an evening in another language.
  await host.ask('POST', '/api/games/board/play');
  const backup = await host.ask('GET', '/api/backup');
  // The round played in English must survive the restore and the switch, while the title is Hebrew
  // in the backup already.
  const hebrew = { ...english, board: { title: 'בינגו של הלייב', rounds: 1 } };
  expect(backup).toMatchObject({ parts: { games: { board: { title: hebrew.board.title } } } });
  await host.ask('POST', '/api/backup/restore', backup);
  expect(await games()).toMatchObject(english);
  await host.ask('PUT', '/api/language', { code: 'he' });
  expect(await games()).toMatchObject(hebrew);
  await host.stop();
});

test('rounds that go on are told in the language of now, as is the setup that they began with', async () => {
  const host = await startTestHost({ language, data, games });
  for (const op of ['giftBattle/start', 'coinChallenge/start', 'teams/start', 'wheel/spin'])
    expect(await host.ask('POST', `/api/games/${op}`, {})).toMatchObject({ ok: true });
  for (const code of ['en', 'he']) {
    await host.ask('PUT', '/api/language', { code });
    const setup = await host.ask<AppData>('GET', '/api/data');
    // Keeps the names alone, as the state of a round need not match the setup in its other fields.
    const named = ({ teams }: { teams: { name: string }[] }) => ({
      teams: teams.map(({ name }) => ({ name })),
    });
    // The expected texts come from the setup just read, so a running round and its setup must
    // agree after each switch, and the round must still be running.
    expect(await host.ask('GET', '/api/state')).toMatchObject({
      games: {
        giftBattle: { status: 'running', ...named(setup.giftBattle) },
        coinChallenge: { status: 'running', title: setup.coinChallenge.title },
        teams: { status: 'running', ...named(setup.teams) },
        wheel: { segments: setup.wheel.segments },
      },
    });
  }
  await host.stop();
});
