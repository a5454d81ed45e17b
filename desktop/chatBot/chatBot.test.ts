/*
 * Runs the real bot on a clock moved by hand, with a write function that only notes each try and
 * returns whatever answer the test has set. Spacing, pauses and expiry can thus be checked to the
 * second, without a page or a network. Most tests call say, let time pass, and compare the noted
 * tries and the status. The last one goes through the host's services instead, to see which
 * refusal a caller gets.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { ConnState } from '@/core/model/live/live';
import unavailable from '@/host/chatBot/domain';
import type { HostContext } from '@/host/contract';
import { gatherServices } from '@/host/server/services';
import { type HandClock, handClock } from '@/host/testing/handClock';
import { type BotStatus, type ChatBot, runChatBot, type WriteAnswer } from './chatBot';
import { hostService } from './hostService';
import { chatLine } from './queue';

let clock: HandClock;
let bot: ChatBot;
let answer: WriteAnswer;
let reports: BotStatus[];
/** When each message was tried, in seconds from the start. */
let tries: [number, string][];

beforeEach(() => {
  clock = handClock(0);
  answer = 'written';
  reports = [];
  tries = [];
  bot = runChatBot({
    clock,
    // The answer is read at the moment of the try, so a test can change it between two tries.
    async write({ text }) {
      tries.push([clock.now() / 1000, text]);
      return answer;
    },
    onStatus: status => reports.push(status),
  });
  // Signed out, the bot refuses every message.
  bot.signedIn();
});
afterEach(() => clock.stop());

/** Lets time pass in steps, so that what is answered in between is heard. */
async function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) {
    // A try ends in promise callbacks, and only then is the next timer set. Moving the clock
    // before they have run would make that timer start late.
    await new Promise(setImmediate);
    clock.pass(1000);
  }
  await new Promise(setImmediate);
}

test('a message is one line that TikTok takes whole', () => {
  expect(chatLine('  תודה\r\nרבה \t דנה ')).toBe('תודה רבה דנה');
  const family = '👨‍👩‍👧‍👦';
  // The family is one visible sign of 11 UTF-16 units: 145 + 11 goes over 150, so it is dropped
  // whole, while 139 + 11 just fits and only the exclamation mark goes.
  expect(chatLine(`${'א'.repeat(145)}${family}`)).toBe('א'.repeat(145));
  expect(chatLine(`${'א'.repeat(139)}${family}!`)).toBe(`${'א'.repeat(139)}${family}`);
});

test('a burst is written spaced out, and what would come too late is left out', async () => {
  // The first message is being written at once; of the rest only the newest 12 stay, 29 to 40.
  // That makes 13 tries, the last at second 60, well within the 90 seconds a message lasts.
  for (let at = 1; at <= 40; at++) bot.say(`${at}`, 'dana');
  expect(reports.at(-1)).toMatchObject({ sending: true, queued: 12 });
  await pass(300);
  const times = tries.map(([second]) => second);
  // The slice shifts the index by one, so each time is compared with the one before it.
  expect(times.slice(1).every((second, at) => second - times[at]! >= 5)).toBe(true);
  expect([tries.length, tries.at(-1)?.[1]]).toEqual([13, '40']);
  expect(bot.status).toEqual({ loggedIn: true, sending: false, queued: 0, message: '' });
});

test('a failure is told, pauses the bot longer each time, and ends without a flood', async () => {
  answer = 'noField';
  for (let second = 0; second < 600; second += 10) {
    bot.say(`${second}`, 'dana');
    await pass(10);
  }
  // The pauses are 30, 60, 120 and 240 seconds, then 300 as the longest. The next turn comes at
  // 750, when even the message from 590 is too old, so nothing is written.
  expect(tries.map(([second]) => second)).toEqual([0, 30, 90, 210, 450]);
  expect(bot.status).toMatchObject({ sending: false, message: expect.stringContaining('לא מצא איפה לכתוב') });
  answer = 'written';
  tries = [];
  await pass(400);
  expect(tries).toEqual([]);
  bot.say('חזרנו', 'dana');
  await pass(1);
  expect([tries.length, bot.status.message]).toEqual([1, '']);
});

test('a test by hand and a solved puzzle end the pause at once', async () => {
  answer = 'asked';
  bot.say('1', 'dana');
  await pass(2);
  answer = 'refused';
  // A message by hand lifts the pause but doesn't jump the queue, so 1 is tried again first. That
  // second failure would pause the bot for 60 seconds, had the puzzle not been solved.
  bot.say('2', 'dana', true);
  await pass(2);
  answer = 'written';
  bot.solved();
  await pass(6);
  expect(tries).toEqual([
    [0, '1'],
    [2, '1'],
    [4, '1'],
    [9, '2'],
  ]);
});

test('who signs out takes along what was still waiting', async () => {
  // This one is already with the writer when the account leaves, so it still counts as a try; the
  // second waits and is dropped.
  bot.say('1', 'dana');
  bot.say('2', 'dana');
  bot.signedOut('tiktok');
  expect(bot.status).toMatchObject({ loggedIn: false, queued: 0, message: expect.stringContaining('ניתק') });
  expect(bot.say('3', 'dana')).toBe(false);
  bot.signedIn();
  await pass(60);
  expect(tries).toEqual([[0, '1']]);
  expect(bot.status.message).toBe('');
});

test('the other domains write to the stream that is on air, or hear why they can not', () => {
  // The context below reads this variable anew on each call, so changing it later puts the stream
  // on air.
  let conn: ConnState = { status: 'waiting', username: 'dana', message: '' };
  const services = gatherServices({ info() {}, warn() {}, error() {} });
  const context = {
    services,
    live: { read: () => conn },
    refuse: (message: string) => ({ ok: false, message }),
  } as unknown as HostContext;
  // The service is looked up for each message, so the bot offered later takes over from the
  // refusing one.
  const send = (text: string) => services.find('chatBot')?.send(text);
  unavailable(context);
  expect(send('שלום')).toMatchObject({ ok: false, message: expect.stringContaining('רק באפליקציה') });
  services.offer('chatBot', hostService(context, bot));
  expect(send('שלום')).toMatchObject({ ok: false, message: expect.stringContaining('מחובר לשידור') });
  conn = { ...conn, status: 'connected' };
  // Blank text shrinks to nothing and is refused even while all is connected.
  expect([send('שלום'), send(' \n')]).toMatchObject([{ ok: true }, { ok: false }]);
  bot.signedOut('streamer');
  expect(send('שלום')).toMatchObject({ ok: false, message: expect.stringContaining('TikTok') });
});
