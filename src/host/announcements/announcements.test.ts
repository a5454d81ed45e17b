/*
 * Runs the announcements domain on a test host and follows which message is called on which
 * widget. Calls come from chat commands or from the streamer's request, and are kept per widget
 * with the slot and the time. The clock is moved by hand, so the 20 seconds between calls and the
 * expiry can be checked exactly.
 */
import { expect, test } from 'vitest';
import type { LiveEvent } from '@/core/model/events/events';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { startTestHost } from '../testing/testHost';
import announcements from './domain';

test('a viewer calls a message by its command, every 20 seconds at most, wherever it can be seen', async () => {
  const host = await startTestHost({ announcements });
  const { road, data, live, chatCommands } = host.context;
  const [profile] = data.current.profiles;
  const widget = (id: string, settings: WidgetSettings, visible = true) => ({
    ...newWidget('announcements'),
    id,
    visible,
    settings,
  });
  // Slot 1 has no command, slot 2 answers to `!discord`, and slot 3 is switched off although it
  // has one.
  const messages = {
    m1: 'Hello',
    m2: 'Our server',
    m2cmd: '!discord',
    m3: 'Off',
    m3cmd: '!off',
    m3off: true,
  };
  data.update('profiles', [
    { ...profile!, widgets: [widget('main', messages), widget('hidden', messages, false)] },
  ]);
  data.update('links', [widget('link-announcements', { m1: 'On its own page', m1cmd: '!discord' })]);

  const calls = () => live.read('games').feeds!.announcements!.calls;
  // True when the line set off something in a game or feed.
  const say = (text: string) =>
    road.handle({ type: 'chat', user: { id: 'noa', name: 'Noa' }, text } satisfies LiveEvent, {
      source: 'live',
    }).games.length > 0;
  expect(chatCommands.read()).toContain('!discord');
  expect([say('Hello'), say('!off'), say('discord')]).toEqual([false, false, false]);
  // Case and the words after the command don't matter.
  expect(say('!Discord please')).toBe(true);
  // The hidden widget has the same command but isn't called, nor is the one on its own page, which
  // nobody has open yet.
  const first = { main: { slot: 2, at: host.clock.now() } };
  expect(calls()).toEqual(first);
  host.clock.pass(19_000);
  expect([say('!discord'), calls()]).toEqual([false, first]);

  await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'announcements' });
  // This makes 20 seconds since the first call, so the command works again, now for the opened
  // page too.
  host.clock.pass(1000);
  say('!discord');
  const at = host.clock.now();
  expect(calls()).toEqual({ main: { slot: 2, at }, 'link-announcements': { slot: 1, at } });

  const show = (widgetId: string, slot: number) =>
    host.ask('POST', '/api/games/feeds/show', { widgetId, slot });
  // A slot switched off, a slot without a message and an unknown widget are all refused.
  for (const [id, slot] of [
    ['main', 3],
    ['main', 4],
    ['gone', 1],
  ] as const)
    expect(await show(id, slot)).toMatchObject({ ok: false, message: expect.stringContaining('נשמרה') });
  // By now both calls have run out and are gone from the state.
  host.clock.pass(5 * 60_000);
  expect(calls()).toEqual({});
  // The streamer, unlike the chat, may call a message on a hidden widget; the answer says that it
  // isn't seen.
  expect(await show('hidden', 1)).toEqual({ ok: true, message: expect.stringContaining('לא נראה') });
  expect(calls()).toEqual({ hidden: { slot: 1, at: host.clock.now() } });
  await host.stop();
});
