// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pendingConfirm } from '@/core/kit/windows/confirm';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { setDictionary } from '@/core/model/text/translate';
import { rocketDemo } from './demo';
import { type RocketSetup, type RocketState, rocketDefaults } from './rules';
import RocketSection from './section';

// The preview renders nothing, so the text that the tests read off the page comes from the card
// itself. Vitest hoists this call above the imports, which is why it works although the section is
// imported first.
vi.mock('@/overlay/party/PartyPreview', () => ({ PartyPreview: () => null }));

let root: Root;
/** What the host was asked. */
let asked: [op: string, setup: RocketSetup | undefined][];

/**
 * A complete state in which only the phase differs: the section then shows no round, while the
 * form still gets its setup.
 */
const idle = { ...rocketDemo(0, 0), phase: 'idle' } satisfies RocketState;
const data = defaultAppData();
/**
 * Renders into the same root each time, so a second call within a test updates the mounted card
 * and keeps what its form holds.
 */
const show = (rocketCrash: RocketState) =>
  act(async () =>
    root.render(<RocketSection data={data} games={{ ...initialLiveState.games, play: { rocketCrash } }} />),
  );
/**
 * Goes from the label's exact text to the input through `htmlFor`, so a label without a matching
 * id gives null and the test breaks at its next step.
 */
const field = (label: string) => {
  const { htmlFor } = [...document.querySelectorAll('label')].find(each => each.textContent === label)!;
  return document.getElementById(htmlFor) as HTMLInputElement;
};
const write = (label: string, text: string) =>
  act(async () => {
    // React keeps track of the value through a setter of its own on the element. Writing through
    // the prototype's setter goes around it, so that the `input` event counts as a change.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field(label), text);
    field(label).dispatchEvent(new Event('input', { bubbles: true }));
  });
const button = (text: string) =>
  [...document.querySelectorAll('button')].find(each => each.textContent === text)!;
const press = (text: string) => act(async () => button(text).click());
const answer = (yes: boolean) => act(async () => pendingConfirm.get()!.answer(yes));
/**
 * Drops the invisible marks that isolate text directions, which would otherwise split the expected
 * strings.
 */
const shown = () => document.body.textContent!.replace(/[\u2066-\u2069]/g, '');

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  // Answers every request with ok, but notes only the rocket's operations. Those must carry a JSON
  // body, since a missing one would not parse.
  vi.stubGlobal('fetch', async (path: string, { body }: RequestInit = {}) => {
    const [, op] = /^\/api\/games\/rocket\/(.+)/.exec(path) ?? [];
    if (op) asked.push([op, JSON.parse(String(body)).setup]);
    return Response.json({ ok: true });
  });
  asked = [];
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  act(() => root.unmount());
  document.body.replaceChildren();
  toasts.set([]);
  vi.unstubAllGlobals();
});

test('in another language the form names the command that viewers can type', async () => {
  setDictionary('en', {});
  await show({ ...idle, setup: rocketDefaults });
  expect(field('פקודת עלייה').value).toBe('!fly');
  expect(shown()).toContain('"!fly 100 2"');
  await press('התחל סיבובים');
  // The form shows "!fly" but sends the stored default, so the displayed command never replaces
  // the real one.
  expect(asked).toMatchObject([['start', { join: rocketDefaults.join }]]);
  setDictionary('he', {});
});

test('the form keeps what is typed until a round begins with it', async () => {
  const setup = { ...rocketDefaults, maxBet: 900, join: '!go', defaultBet: 40 };
  await show({ ...idle, setup });
  expect(field('הימור לכל נוסע').value).toBe('40');
  await write('הימור לכל נוסע', '60');
  await write('פקודת עלייה', ' ');
  // The host's default bet moves from 40 to 80 while 60 is typed; the typed value has to win.
  await show({ ...idle, setup: { ...setup, defaultBet: 80 } });
  expect(field('הימור לכל נוסע').value).toBe('60');
  await press('התחל סיבובים');
  // Without points at stake there is no limit, and an emptied command is the usual one.
  expect(asked).toEqual([['start', { ...setup, defaultBet: 60, maxBet: 0, join: rocketDefaults.join }]]);
  // Once the start is accepted the typed 60 is let go and the host's value shows again, still 80
  // because this host never took over the 60.
  expect(field('הימור לכל נוסע').value).toBe('80');
});

test.each([
  [{ defaultBet: 100, minBet: 10, maxBet: 5 }, 'המקסימום צריך להיות גדול מהמינימום, או 0.'],
  [{ defaultBet: 5, minBet: 10 }, 'ההימור הרגיל קטן מהמינימום'],
])('bets that nobody could make are refused: %j', async (bets, reason) => {
  await show({ ...idle, setup: { ...rocketDefaults, ...bets } });
  // While nothing is at stake the same amounts do no harm; the check begins with the switch to
  // points.
  expect(button('התחל סיבובים').disabled).toBe(false);
  await press('על נקודות');
  expect([button('התחל סיבובים').disabled, shown().includes(reason)]).toEqual([true, true]);
  // A form keeps what no round has begun with.
  await press('בשביל הכבוד');
});

test('a round is cancelled or replaced only when the streamer agrees', async () => {
  await show(rocketDemo(1000, 0));
  expect(shown()).toContain('סיבוב 3 · 10 נוסעים · קופה 850 נקודות משחק');
  // Both buttons ask first while a round is under way, and a refusal must send nothing.
  for (const text of ['בטל סיבוב', 'התחל סיבובים']) {
    await press(text);
    await answer(false);
  }
  expect(asked).toEqual([]);
  await press('בטל סיבוב');
  await answer(true);
  await show(rocketDemo(20_000, 0));
  expect(shown()).toContain('התפוצץ ב-3.36×');
  // 250 × 2.97 is 742.5, shown as 742 whole points. The pattern also fixes the order: who jumped,
  // who had a parachute, who crashed.
  expect(shown()).toMatch(/Noa250 · 2\.97× · \+742.*Dana500 · מצנח.*Lior120 · התפוצץ/);
  await press('עצור אחרי הסיבוב');
  // One stop comes from the confirmed cancelling, the other from stopping after the round, which
  // goes out without a question.
  expect(asked.map(([op]) => op)).toEqual(['stop', 'stop']);
});
