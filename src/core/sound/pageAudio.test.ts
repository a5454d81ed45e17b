/*
 * Drives pageAudio with fake players and a fake speech synthesis that record what they are given
 * and end nothing by themselves. A test dispatches the events a browser would send, or moves fake
 * timers on, and then looks at `Player.made` and `speech.queue`. Messages from the host go in
 * through the listener that attachPageAudio registers. The module keeps its sounds and texts
 * between tests, so they are stopped after each one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AppData } from '../model/data/appData';
import type { HostMessage } from '../model/live/live';
import { setDictionary } from '../model/text/translate';
import { attachPageAudio, pageAudio } from './pageAudio';

/**
 * `made` keeps released players too, in the order they were created. A player counts as heard
 * while its src isn't empty.
 */
class Player extends EventTarget {
  static made: Player[] = [];
  volume = 1;
  currentTime = 0;
  duration = Number.NaN;
  constructor(public src: string) {
    super();
    Player.made.push(this);
  }
  play = () => (this.src.includes('missing') ? Promise.reject(new Error('404')) : Promise.resolve());
  pause = vi.fn();
  load = vi.fn();
  /**
   * Releasing a player removes its src attribute, so an empty src is how the tests recognise a
   * released one.
   */
  removeAttribute = () => {
    this.src = '';
  };
}

class Utterance extends EventTarget {
  voice: object | null = null;
  lang = '';
  constructor(public text: string) {
    super();
  }
}

const hebrewVoice = { name: 'Carmit', lang: 'he-IL' };
/**
 * An utterance that ends stays in `queue`; only cancel empties it, and without telling the
 * utterances. Voices that a test puts here stay for the tests after it.
 */
const speech = Object.assign(new EventTarget(), {
  voices: [{ name: 'Samantha', lang: 'en-US' }, hebrewVoice],
  queue: [] as Utterance[],
  getVoices: () => speech.voices,
  speak: (utterance: Utterance) => speech.queue.push(utterance),
  cancel: vi.fn(() => speech.queue.splice(0)),
});

beforeEach(() => {
  Player.made = [];
  vi.stubGlobal('Audio', Player);
  vi.stubGlobal('speechSynthesis', speech);
  vi.stubGlobal('SpeechSynthesisUtterance', Utterance);
});
afterEach(() => {
  // This comes before the globals are restored, so that cancel still reaches the fake speech and
  // empties its queue.
  pageAudio.stopAll();
  vi.unstubAllGlobals();
});

const says = (text: string, more = {}) =>
  pageAudio.speak({ text, voice: '', rate: 1, pitch: 1, volume: 1, ...more });

it('plays eight sounds at once and gives the place of an ended or broken one to the next', async () => {
  pageAudio.playSound({ url: 'missing.mp3', volume: 1 });
  // The rejection of play is handled a little later, so the release has to be waited for.
  await vi.waitFor(() => expect(Player.made[0]!.src).toBe(''));
  for (let i = 0; i < 9; i++) pageAudio.playSound({ url: `${i}.mp3`, volume: 7 });
  // The broken one and eight more: the ninth of the loop found all eight places taken and made no
  // player.
  expect(Player.made).toHaveLength(9);

  Player.made[1]!.dispatchEvent(new Event('ended'));
  pageAudio.playSound({ url: 'next.mp3', volume: 1 });
  expect(Player.made.at(-1)!.src).toBe('next.mp3');
  pageAudio.stopAll();
  expect(Player.made.every(({ src }) => src === '')).toBe(true);
});

it('hears a batch of the same sound as one, and keeps different ones from adding up to a crackle', () => {
  const play = (url: string, volume: number) => pageAudio.playSound({ url, volume });
  const heard = () => Player.made.map(({ src, volume }) => [src, Number(volume.toFixed(2))]);
  for (const volume of [0.5, 0.8, 0.3]) play('gift.mp3', volume);
  expect(heard()).toEqual([['gift.mp3', 0.8]]);
  // Past the 0.12 seconds in which the same sound counts as one, so the next gift.mp3 gets its own
  // player.
  Player.made[0]!.currentTime = 0.2;
  play('gift.mp3', 7);
  play('follow.mp3', 0.6);
  // The volume of 7 is cut to 1. The power is the root of 0.64 + 1 + 0.36, about 1.41, and each
  // volume is divided by it: 0.8 becomes 0.57.
  expect(heard()).toEqual([
    ['gift.mp3', 0.57],
    ['gift.mp3', 0.71],
    ['follow.mp3', 0.42],
  ]);
  for (const ended of [0, 2]) Player.made[ended]!.dispatchEvent(new Event('ended'));
  expect(Player.made[1]!.volume).toBe(1);
});

it('gives up sounds that never begin and those that never end, and plays a long song whole', () => {
  vi.useFakeTimers();
  for (let i = 0; i < 8; i++) pageAudio.playSound({ url: `${i}.mp3`, volume: 1 });
  const [radio, song] = Player.made;
  Object.assign(radio!, { currentTime: 19, duration: Number.POSITIVE_INFINITY });
  Object.assign(song!, { currentTime: 19, duration: 600 });
  const heard = () => Player.made.filter(({ src }) => src).length;
  vi.advanceTimersByTime(20_000);
  // After 20 seconds the six players still at position 0 are given up. The two that have begun get
  // a second timer.
  expect([heard(), radio!.src]).toEqual([2, '0.mp3']);
  vi.advanceTimersByTime(300_000);
  // The radio has no finite length and gets five minutes. The song gets its own ten minutes on top
  // of those, so it still plays.
  expect([heard(), song!.src]).toEqual([1, '1.mp3']);
  song!.dispatchEvent(new Event('ended'));
  expect([heard(), vi.getTimerCount()]).toEqual([0, 0]);
  vi.useRealTimers();
});

it('holds the queue of texts to its limit, also when cancelled ones end late', () => {
  // A limit of 0 drops a text even when nothing is being spoken.
  says('dropped', { maxQueue: 0 });
  says('one', { maxQueue: 1 });
  says('two', { maxQueue: 1 });
  expect(speech.queue.map(({ text }) => text)).toEqual(['one']);
  says('silent', { volume: 0 });
  expect(speech.queue).toHaveLength(1);

  const [cancelled] = speech.queue;
  pageAudio.stopAll();
  says('three', { maxQueue: 1 });
  // The late end belongs to a text no longer held, so it frees no place. If it did, 'four' would
  // get in beside 'three'.
  cancelled!.dispatchEvent(new Event('error'));
  says('four', { maxQueue: 1 });
  expect(speech.queue.map(({ text }) => text)).toEqual(['three']);
});

it('goes on with the next text when a voice never ends one', () => {
  vi.useFakeTimers();
  says('hangs');
  says('next');
  // 'hangs' is given 20,000 + 5 × 250 = 21,250 ms. Then all is cancelled and 'next' is spoken
  // anew, with 21,000 ms of its own.
  vi.advanceTimersByTime(30_000);
  expect(speech.queue.map(({ text }) => text)).toEqual(['next']);
  speech.cancel.mockClear();
  speech.queue[0]!.dispatchEvent(new Event('end'));
  // The end of the last text must also clear its timer, or cancel would be called in this time.
  vi.advanceTimersByTime(600_000);
  expect(speech.cancel).not.toHaveBeenCalled();
  vi.useRealTimers();
});

it('leaves out what is no longer to be said, without a break in what is being spoken', () => {
  const queue = () => speech.queue.map(({ text }) => text);
  let tell = (_: HostMessage) => {};
  const detach = attachPageAudio({
    greetAgain: () => {},
    onMessage: listener => {
      tell = listener;
      return () => {};
    },
  });
  for (const text of ['one', 'rude', 'two', 'three']) says(text);
  speech.cancel.mockClear();
  tell({ t: 'unsaid', texts: ['rude', 'never said'] });
  // 'rude' is still waiting, so it is only marked, and 'one' is spoken to its end.
  expect(speech.cancel).not.toHaveBeenCalled();
  const [one, rude] = speech.queue;
  one!.dispatchEvent(new Event('end'));
  // When its turn comes, the marked text cancels everything, and those after it are queued again.
  rude!.dispatchEvent(new Event('start'));
  expect(queue()).toEqual(['two', 'three']);
  // 'two' is now the text being spoken, so this cuts it off at once.
  tell({ t: 'unsaid', texts: ['two'] });
  expect(queue()).toEqual(['three']);
  detach();
});

it('speaks with the named voice, else a Hebrew one, else in Hebrew', () => {
  says('a', { voice: 'Samantha' });
  says('b', { voice: 'gone' });
  speech.voices = [];
  says('c', { voice: 'gone' });
  expect(speech.queue.map(({ voice, lang }) => [voice, lang])).toEqual([
    [{ name: 'Samantha', lang: 'en-US' }, 'en-US'],
    [hebrewVoice, 'he-IL'],
    [null, 'he-IL'],
  ]);
});

it('speaks the language of the program', () => {
  setDictionary('ru', {});
  // The Hebrew voice comes first, so a choice by order alone would be noticed.
  speech.voices = [hebrewVoice, { name: 'Milena', lang: 'ru-RU' }];
  says('a', { voice: 'gone' });
  // Set back before the check, so that a failure doesn't leave later tests in Russian. The
  // utterance got its language when it was made.
  setDictionary('he', {});
  expect(speech.queue.at(-1)!.lang).toBe('ru-RU');
});

it('falls silent when sounds or reading aloud are switched off, and lets others be tried out then', () => {
  let tell = (_: HostMessage) => {};
  attachPageAudio({
    greetAgain: () => {},
    onMessage: listener => {
      tell = listener;
      return () => {};
    },
  });
  const has = (soundsEnabled: boolean, enabled: boolean) =>
    tell({ t: 'data', data: { soundsEnabled, tts: { enabled } } as AppData });
  const heard = () => [Player.made.filter(({ src }) => src).length, speech.queue.length];
  has(true, true);
  pageAudio.playSound({ url: 'a.mp3', volume: 1 });
  says('one');
  says('two');
  has(false, true);
  expect(heard()).toEqual([0, 2]);
  has(false, false);
  expect(heard()).toEqual([0, 0]);
  pageAudio.playSound({ url: 'b.mp3', volume: 1 });
  says('three');
  // Both were off already. Only a change from on to off silences, so what is being tried out goes
  // on.
  has(false, false);
  expect(heard()).toEqual([1, 1]);
});

it('tells the host when voices have come, and once for all of them', () => {
  speech.voices = [];
  const client = { greetAgain: vi.fn(), onMessage: () => () => {} };
  const detach = attachPageAudio(client);
  speech.voices = [hebrewVoice];
  // The second event finds voices present as before, so the host isn't greeted again.
  for (let times = 0; times < 2; times++) speech.dispatchEvent(new Event('voiceschanged'));
  expect(client.greetAgain).toHaveBeenCalledOnce();
  detach();
});

it('plays what the host sends until it is detached, and stays quiet without speech', () => {
  let tell = (_: HostMessage) => {};
  const detached = vi.fn();
  vi.stubGlobal('speechSynthesis', undefined);
  const client = {
    greetAgain: () => {},
    onMessage: (listener: typeof tell) => {
      tell = listener;
      return detached;
    },
  };
  const detach = attachPageAudio(client);
  tell({ t: 'tts', tts: { id: 1, text: 'a', voice: '', rate: 1, pitch: 1, volume: 1 } });
  tell({ t: 'sound', sound: { id: 1, url: 'a.mp3', volume: 0.5 } });
  expect(Player.made).toMatchObject([{ src: 'a.mp3', volume: 0.5 }]);
  tell({ t: 'stop' });
  expect(Player.made[0]!.pause).toHaveBeenCalled();
  detach();
  expect(detached).toHaveBeenCalled();
});
