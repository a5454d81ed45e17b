/*
 * Runs a test host with the chat, pin and read-aloud domains against a room on this computer.
 * Comments and deletions go in through `room.send`; what the host still shows is read from its
 * live records, and what it takes back from the messages that the dashboard page gets. The steps
 * build on each other, as each deletion works on what the earlier ones left.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import '@/core/model/chat/chatPin';
import { feedLength } from '@/core/model/events/newestItems';
import { isolateText } from '@/core/model/text/textDirection';
import chatPin from '../chatPin/domain';
import type { HostContext } from '../contract';
import feed from '../feed/domain';
import play from '../play/domain';
import readAloud from '../readAloud/domain';
import stats from '../stats/domain';
import { filled, openTestRoom, viewerOf } from '../testing/room';
import { startTestHost } from '../testing/testHost';
import connection from './domain';

test('a comment that is removed goes from the chat, the pinned message and what waits to be read aloud', async () => {
  const room = await openTestRoom('noa');
  vi.stubEnv('TAVRO_ROOM', room.address);
  const host = await startTestHost({ chatPin, connection, feed, play, readAloud, show, stats });
  onTestFinished(async () => {
    await host.stop();
    await room.stop();
    vi.unstubAllEnvs();
  });
  const { data, live, road } = host.context;
  const page = await host.page({ t: 'hello', role: 'dashboard', audio: true });
  // `!pin rude` is to be spoken as well, and viewer 1 writes twice, so commands aren't skipped and
  // nobody has to wait. The template is the bare comment.
  data.update('tts', {
    ...data.current.tts,
    enabled: true,
    template: '{הודעה}',
    skipCommands: false,
    userCooldown: 0,
  });
  room.goLive();
  await host.ask('POST', '/api/connect', { username: 'noa' });
  await vi.waitFor(() => {
    host.clock.pass(1000);
    expect(live.read('conn').status).toBe('connected');
  });

  // The room numbers its messages, from 2 on.
  const say = (id: string, content: string) =>
    room.send('WebcastChatMessage', {
      content,
      user: viewerOf({ id, displayId: `viewer${id}` }),
      userIdentity: filled('UserIdentity', { isModeratorOfAnchor: true }),
    });
  const shown = () => [
    live.read('stats').chat.map(({ text }) => text),
    live.read('games').feeds?.chatPin?.pin?.text,
  ];
  const copied = 'so \u200frude';
  say('1', 'hello');
  say('2', '!pin rude');
  // Copied out of a Hebrew sentence, with a mark that nobody sees.
  say('1', copied);
  say('3', copied);
  await vi.waitFor(() => expect(shown()).toEqual([['hello', '!pin rude', copied, copied], 'rude']));

  // The four comments got the numbers 2 to 5, so 4 is the copied one of viewer 1. The same words
  // from viewer 3 stay, and 99 belongs to no comment.
  room.send('WebcastImDeleteMessage', { deleteMsgIds: ['4', '99'] });
  await vi.waitFor(() => expect(shown()).toEqual([['hello', '!pin rude', copied], 'rude']));
  // The pin goes with the command that set it, though its text `rude` isn't the comment's whole
  // `!pin rude`.
  room.send('WebcastImDeleteMessage', { deleteUserIds: ['2'] });
  await vi.waitFor(() => expect(shown()).toEqual([['hello', copied], undefined]));

  await page.caughtUp();
  expect(page.messages.flatMap(message => (message.t === 'removed' ? message.lines : []))).toHaveLength(2);
  const unsaid = () => page.messages.flatMap(message => (message.t === 'unsaid' ? message.texts : []));
  // Two texts for each removed comment: what `show` made of it, then the comment itself.
  // `Welcome!` quotes nobody and isn't among them.
  expect(unsaid()).toEqual([
    `Noa says: ${isolateText('so rude')}`,
    copied,
    `Noa says: ${isolateText('rude')}`,
    '!pin rude',
  ]);
  const { items } = await page.next('history');
  expect(items.map(({ again }) => again)).toEqual([true, undefined, undefined, true]);

  // In a busy room the feed has forgotten it by then.
  say('5', 'late');
  await vi.waitFor(() => expect(shown()[0]).toContain('late'));
  // `feedLength` newer comments push `late` out of the feed, so taking back its speech can't
  // depend on finding it there.
  for (let fan = 0; fan < feedLength; fan++)
    road.handle({ type: 'chat', user: { id: `fan${fan}`, name: 'Fan' }, text: 'hi' }, { source: 'live' });
  room.send('WebcastImDeleteMessage', { deleteUserIds: ['5'] });
  await vi.waitFor(() => expect(unsaid()).toContain(`Noa says: ${isolateText('late')}`));
});

/** As an automation does, which shows what is behind a command, and a greeting. */
function show({ road, services }: HostContext): void {
  road.join('automations', 'whole', ({ event, outcome }) => {
    if (event.type !== 'chat') return;
    const texts = [`Noa says: ${isolateText(event.text.replace('!pin ', ''))}`, 'Welcome!'];
    for (const text of texts) services.find('feed')!.keepPlay(outcome, text, { what: 'speech', text });
  });
}
