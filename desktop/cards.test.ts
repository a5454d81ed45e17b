// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

beforeEach(() => {
  // The fake clock goes in before a card opens, so that the timers its script starts move only
  // when a test advances them.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * An opened card has only part of these: the install card start and tick, the others what their
 * script puts on window.
 */
interface Card {
  setProgress: (percent: number, label?: string, step?: number) => Promise<void>;
  setTexts: (texts: object) => void;
  start: (record: string) => void;
  tick: (seconds: number, folderSize: number, newVersionRuns: boolean) => boolean;
}

/** Puts the page as it is shipped into the document and runs its script. */
function open(name: string): Card {
  const page = readFileSync(join(import.meta.dirname, '../assets', `${name}.html`), 'utf8');
  // The s flag lets the dot cross line breaks. The script is cut out of the markup, since scripts
  // set through innerHTML don't run.
  const [, body = '', script = ''] = /<body>(.*)<script>(.*)<\/script>/s.exec(page) ?? [];
  // The tests share one document, and a card that has filled up leaves its class on the body.
  document.body.className = '';
  document.body.innerHTML = body;
  // The parameter hides the real window, so what a script assigns to it lands on the empty object
  // passed in below. Functions declared in the script stay local to this one, so the added return
  // has to hand out start and tick.
  const functions = new Function(
    'window',
    `${script}; return typeof tick === 'function' ? { start, tick } : window`,
  );
  return functions({});
}

const text = (selector: string) => document.querySelector(selector)?.textContent;
const shown = () => Number.parseInt(text('#percent') ?? '', 10);
const lit = () => document.querySelectorAll('.steps .on').length;

test('the loading card creeps without news, and never runs far ahead of the real steps', async () => {
  const { setProgress } = open('loading');
  vi.advanceTimersByTime(5000);
  expect(shown()).toBe(9);
  await setProgress(66, 'טוען');
  // The late 18 must not pull the bar back from 66, and a call without a label keeps the last one.
  await setProgress(18);
  vi.advanceTimersByTime(5000);
  expect([shown(), lit(), text('#status')]).toEqual([75, 2, 'טוען']);
  await setProgress(92);
  vi.advanceTimersByTime(5000);
  expect([shown(), lit()]).toEqual([97, 3]);
});

test('the loading card takes its time to fill, and answers when it fades', async () => {
  const { setProgress } = open('loading');
  const filled = vi.fn();
  for (const percent of [18, 66, 92]) setProgress(percent);
  // 250 counts as full and is never shown. Both calls get their answer only after the fade, about
  // 260 ms past the class change.
  setProgress(250).then(filled);
  setProgress(100).then(filled);
  await vi.advanceTimersByTimeAsync(1500);
  expect([shown() < 100, document.body.className]).toEqual([true, '']);
  await vi.advanceTimersByTimeAsync(400);
  expect([shown(), document.body.className]).toEqual([100, 'done']);
  expect(filled).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(260);
  expect(filled).toHaveBeenCalledTimes(2);
  expect(vi.getTimerCount()).toBe(0);
  // No timer is moved any more, so this ends only if a full card answers without waiting for one.
  await setProgress(100);
});

test('each step of an update fills the bar anew', () => {
  const { setTexts, setProgress } = open('update');
  setTexts({ dir: 'ltr', lang: 'en', title: 'Updating', steps: ['Download', 'Install'] });
  expect([document.documentElement.dir, text('h1'), text('#note'), text('.steps li:last-child')]).toEqual([
    'ltr',
    'Updating',
    '',
    '',
  ]);
  setProgress(100, 'Loading', 0);
  vi.advanceTimersByTime(2000);
  expect(shown()).toBe(100);
  // A new step may go down from 100: one frame later the bar is near its start, then it climbs to
  // 40.
  setProgress(40, undefined, 1);
  vi.advanceTimersByTime(16);
  expect(shown()).toBeLessThan(10);
  vi.advanceTimersByTime(2000);
  expect([shown(), text('#status')]).toEqual([40, 'Loading']);
  expect([...document.querySelectorAll('.steps li')].map(step => step.className)).toEqual([
    'done',
    'now',
    '',
  ]);
});

test('the install card follows the folder, and the clock where the folder says nothing', () => {
  const { start, tick } = open('install');
  // Were the title set as HTML, its text would read TAVRO without the tags.
  const record = { dir: 'rtl', title: '<b>TAVRO</b>', installing: 'מתקין', opening: 'פותח', expected: 1000 };
  start(JSON.stringify(record));
  expect([text('#title'), text('#status')]).toEqual(['<b>TAVRO</b>', 'מתקין']);
  const at = (seconds: number, size: number) => {
    expect(tick(seconds, size, false)).toBe(false);
    return shown();
  };
  // The old version lies there whole; then it goes, and the new one grows.
  expect(at(1, 1000)).toBe(6);
  expect(at(2, 349)).toBe(42);
  // An empty folder doesn't take the bar back from 42.
  expect(at(3, 0)).toBe(42);
  expect(at(4, 500)).toBe(55);
  // 1500 is more than the expected 1000, yet the bar stops at 95 until the new version runs.
  expect(at(5, 1500)).toBe(95);
  expect(tick(6, 1500, true)).toBe(false);
  expect([shown(), text('#status')]).toEqual([100, 'פותח']);
  // The card remembers the start seen at second 6: it stays open at 7.1 and may close at 7.3,
  // though both ticks say false.
  expect([tick(7.1, 1500, false), tick(7.3, 1500, false)]).toEqual([false, true]);
});

test('the install card closes after three minutes whatever happened', () => {
  const { start, tick } = open('install');
  // With no expected size, the clock alone moves the bar.
  start(JSON.stringify({ expected: 0 }));
  expect(tick(14, 0, false)).toBe(false);
  expect(shown()).toBe(60);
  expect([tick(180, 0, false), tick(180.1, 0, false)]).toEqual([false, true]);
  expect(shown()).toBe(94);
});
