/*
 * Checks the palette's commands without a screen: what a search finds in the list built from
 * default data plus one rule, and which toast follows an answer of the host. The fetch is a mock
 * that answers once per run, and the clock is faked, so each answer is played through before the
 * latest toast is read.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import type { AutomationRule } from '@/core/model/automations/automations';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { buildNavModel } from '../navigation/navModel';
import { buildCommands, matchingCommands } from './commands';

const host = vi.fn<typeof fetch>();
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('location', { protocol: 'http:', host: 'localhost' });
  vi.stubGlobal('fetch', host);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The empty name makes the rule take the fallback label that is checked below.
 */
const rule = { id: 'r1', name: '', group: '' } as AutomationRule;
const data = { ...defaultAppData(), automations: [rule] };
const commands = () => buildCommands(buildNavModel(null), data);
const found = (typed: string) => matchingCommands(commands(), typed).map(({ id }) => id);

test('finds by label, hint and heading, the first fourteen', () => {
  expect(found('')).toHaveLength(14);
  // The spaces around the word do not count.
  expect(found(' גלגל ')).toEqual(['spin']);
  // The order is that of the built list, screens before actions. The four actions have this word
  // as their hint, not in their label.
  expect(found('משחקים')).toEqual([
    ...['goals', 'top', 'challenges', 'giftchallenges', 'games', 'battles', 'giveaways', 'points'].map(
      route => `go-${route}`,
    ),
    ...['spin', 'timer-start', 'timer-pause', 'auction'],
  ]);
  // Only the hint, which is the overlay's address, can hold this word, and the case of the letters
  // makes no difference.
  expect(found('LANDSCAPE')).toEqual(['copy-l']);
  // A keyboard has no other stroke to type.
  expect(found("צ'אט")).toEqual(['go-botchat']);
  // The examples that the search field gives.
  expect(['סטודיו', 'עצור', 'גלגל'].map(example => found(example)[0])).toEqual(['go-studio', 'stop', 'spin']);
  expect(commands().at(-1)?.label).toBe('הפעל: \u2068אקשן ללא שם\u2069');
});

test('says that something happened only when the host did it', async () => {
  const run = async (id: string, answer: unknown) => {
    host.mockResolvedValueOnce(new Response(JSON.stringify(answer)));
    commands()
      .find(command => command.id === id)!
      .run();
    // A command's run gives back nothing to wait for. Advancing by zero lets the pending promises
    // settle, so the toast is there when it is read.
    await vi.advanceTimersByTimeAsync(0);
    return toasts.get().at(-1);
  };
  expect(await run('auto-r1', { ok: false, message: 'האקשן כבוי' })).toMatchObject({
    kind: 'err',
    text: 'האקשן כבוי',
  });
  expect(await run('auto-r1', { ok: true })).toMatchObject({ kind: 'ok', text: 'האקשן הופעל' });
  expect(await run('spin', { ok: false })).toMatchObject({ kind: 'err' });
  // The host's own message is shown as info and not as a plain success.
  expect(await run('spin', { ok: true, message: 'not seen' })).toMatchObject({
    kind: 'info',
    text: 'not seen',
  });
});
