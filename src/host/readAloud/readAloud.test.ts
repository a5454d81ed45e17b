/*
 * Tests which chat messages are read aloud, from an event set on the road to the `tts` messages
 * that reach a dashboard. Whether one is read depends on the settings, on the time the earlier
 * ones probably take, and on each viewer's cooldown. Where the template holds just the name, what
 * was spoken shows directly whose turn it was.
 */
import { expect, onTestFinished, test } from 'vitest';
import play from '../play/domain';
import { handClock } from '../testing/handClock';
import { startTestHost } from '../testing/testHost';
import readAloud from './domain';

test('a streamer whose voice nobody can hear is told why, once for the whole chat', async () => {
  const host = await startTestHost({ readAloud, play });
  onTestFinished(() => host.stop());
  const { data, road } = host.context;
  const page = await host.page({ t: 'hello', role: 'dashboard', audio: true, mute: true });
  data.update('tts', { ...data.current.tts, enabled: true });
  // Two viewers, as the cooldown would stop a second message from the same one before it could
  // fail.
  for (const id of ['noa', 'dana'])
    road.handle({ type: 'chat', user: { id, name: id }, text: 'hi' }, { source: 'live' });
  expect((await page.next('notice')).text).toContain('אין דף שיכול להקריא');
  await page.caughtUp();
  expect(page.messages.filter(({ t }) => t === 'notice')).toHaveLength(1);
});

test('the voice goes on when the clock of the computer is set back', async () => {
  const clock = handClock();
  let back = 0;
  // Only `now` is set back; `steady` comes from the hand clock and runs on.
  const wrong = { ...clock, now: () => clock.now() - back };
  const host = await startTestHost({ readAloud, play }, { clock: wrong });
  onTestFinished(() => host.stop());
  const { data, road } = host.context;
  const page = await host.page({ t: 'hello', role: 'dashboard', audio: true });
  data.update('tts', { ...data.current.tts, enabled: true, template: '{שם}', maxQueue: 1, userCooldown: 5 });
  // Ten seconds between messages outlast both the speech and the cooldown of 5, so the second a is
  // read too. Measured with `now`, a and b would still seem unspoken after the jump, and a queue
  // of 1 would leave no place for c.
  for (const name of ['a', 'b', 'c', 'a']) {
    road.handle({ type: 'chat', user: { id: name, name }, text: 'hi' }, { source: 'live' });
    clock.pass(10_000);
    back = 3_600_000;
  }
  await page.caughtUp();
  const spoken = page.messages.flatMap(message => (message.t === 'tts' ? [message.tts.text] : []));
  expect(spoken).toEqual(['a', 'b', 'c', 'a']);
});

test('a busy chat is read with a queue that stays short, and everybody gets a turn', async () => {
  const host = await startTestHost({ readAloud, play });
  onTestFinished(() => host.stop());
  const { data, road, stopping } = host.context;
  const page = await host.page({ t: 'hello', role: 'dashboard', audio: true });
  const spoken = async () => {
    await page.caughtUp();
    return page.messages.flatMap(message => (message.t === 'tts' ? [message.tts.text] : []));
  };
  const say = (id: string, text = 'hi') =>
    road.handle({ type: 'chat', user: { id, name: id }, text }, { source: 'live' });
  // Reading aloud hasn't been switched on yet.
  say('noa');
  expect(await spoken()).toEqual([]);

  const settings = { ...data.current.tts, enabled: true, template: '{שם}', maxQueue: 2, userCooldown: 60 };
  data.update('tts', settings);
  for (let viewer = 0; viewer < 200; viewer++) say(`viewer${viewer}`);
  // One is spoken, two wait.
  expect(await spoken()).toEqual(['viewer0', 'viewer1', 'viewer2']);
  host.clock.pass(10_000);
  // The first three have been spoken by now. viewer1 is still within the 60 seconds, but the other
  // two were turned away by the full queue before their cooldown was asked for, so theirs hasn't
  // begun.
  for (const viewer of ['viewer1', 'viewer3', 'viewer199']) say(viewer);
  expect((await spoken()).slice(3)).toEqual(['viewer3', 'viewer199']);

  // Stopping forgets what was sent. Otherwise viewer3 and viewer199 would still fill two places,
  // and only a would be read.
  stopping.stop();
  for (const viewer of ['a', 'b', 'c', 'd']) say(viewer);
  expect((await spoken()).slice(5)).toEqual(['a', 'b', 'c']);
  host.clock.pass(60_000);
  // 70 seconds after its first message, the cooldown of viewer1 is over.
  say('viewer1');
  expect((await spoken()).at(-1)).toBe('viewer1');
});

test('a test has its own turn: the viewer in whose name it speaks keeps theirs', async () => {
  const host = await startTestHost({ readAloud, play });
  onTestFinished(() => host.stop());
  const { data, road } = host.context;
  const page = await host.page({ t: 'hello', role: 'dashboard', audio: true });
  data.update('tts', { ...data.current.tts, enabled: true, template: '{הודעה}', userCooldown: 60 });
  // The cooldown is counted apart for simulated and live events: each kind has its first message
  // read and its second held back.
  for (const [text, source] of [
    ['test 1', 'simulated'],
    ['test 2', 'simulated'],
    ['hello', 'live'],
    ['again', 'live'],
  ] as const)
    road.handle({ type: 'chat', user: { id: 'noa', name: 'noa' }, text }, { source });
  await page.caughtUp();
  const spoken = page.messages.flatMap(message => (message.t === 'tts' ? [message.tts.text] : []));
  expect(spoken).toEqual(['test 1', 'hello']);
});
