import { expect, test } from 'vitest';
import type { AppData } from '@/core/model/data/appData';
import type { GameEngine } from '@/core/model/games/gameEngine';
import { currentLanguage, translate } from '@/core/model/text/translate';
import data from '../data/domain';
import { playGames } from '../games/playGames';
import { startTestHost } from '../testing/testHost';
import language from './domain';

test('overlays hear of another language, but not of the same one again nor of one that does not exist', async () => {
  const host = await startTestHost({ language });
  const page = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  const told = () => page.messages.flatMap(message => (message.t === 'language' ? message.code : []));

  await host.ask('PUT', '/api/language', { code: 'he' });
  expect(await host.ask('PUT', '/api/language', { code: 'xx' })).toMatchObject({ ok: false });
  expect(await host.ask('PUT', '/api/language', { code: 'ar' })).toEqual({ ok: true });
  expect(await host.ask('GET', '/api/language')).toEqual({ code: 'ar' });
  expect((await page.next('language', 11)).code).toBe('ar');
  expect(told()).toEqual(['he', 'ar']);
  expect(currentLanguage().code).toBe('ar');
  await host.stop();
});

test('the setup that the program began with follows the language, and what the streamer wrote stays', async () => {
  const host = await startTestHost({ language, data });
  const speak = (code: string) => host.ask('PUT', '/api/language', { code });
  const setup = () => host.ask<AppData>('GET', '/api/data');
  const first = await setup();
  const wheel = { ...first.wheel, segments: ['שיר של נועה', ...first.wheel.segments] };
  await host.ask('PUT', '/api/config/wheel', wheel);

  await speak('en');
  const english = await setup();
  expect(english.profiles[0]).toMatchObject({ id: first.profiles[0]!.id, name: translate('שידור ראשי') });
  expect(english.wheel.segments.slice(0, 2)).toEqual(['שיר של נועה', translate('שיר לבחירה')]);
  const own = /שיר של נועה|!\p{L}+|\{\p{L}+\}/gu;
  expect(JSON.stringify(english).replace(own, '')).not.toMatch(/[א-ת]/);

  await speak('he');
  expect(await setup()).toEqual({ ...first, wheel });
  await host.stop();
});

test('a game that nobody has touched begins in the chosen language, and one that was set up stays', async () => {
  const board: GameEngine<{ title: string }> = {
    load: kept => ({ title: translate('בינגו של הלייב'), ...kept }),
    keeps: { always: ['title'] },
    state: game => ({ board: game }) as object,
    ops: { name: () => ({ title: 'הלוח של נועה' }) },
  };
  const host = await startTestHost({
    ...{ language, data },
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
  for (const code of ['ru', 'en']) await host.ask('PUT', '/api/language', { code });
  const { games } = await host.ask<{ games: unknown }>('GET', '/api/state');
  expect(games).toMatchObject({
    board: { title: translate('בינגו של הלייב') },
    own: { title: 'הלוח של נועה' },
  });
  expect(JSON.stringify(games)).toContain('ingo');
  await host.stop();
});
