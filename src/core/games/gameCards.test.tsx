// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ConfirmHost } from '../kit/windows/ConfirmHost';
import { toasts } from '../kit/windows/toast';
import { initialLiveState } from '../live/liveState';
import { type ChallengeState, emptyTeamChallenge } from '../model/challenges/teamChallenge';
import { defaultAppData } from '../model/data/defaultAppData';
import { ChallengeControls } from './ChallengeControls';
import { GiftChooser } from './GiftChooser';
import { gameSection } from './gameSection';
import { type GameOpRunner, useGameOp } from './useGameOp';

/**
 * Made anew before each test, so no card carries state over from the one before.
 */
let root: Root;
/** What the host answers, and what it was asked. */
let answer: () => Promise<Response>;
/**
 * One entry for each request, its path and then its body. It is emptied in place before every
 * test, so counts start from 0.
 */
const asked: string[] = [];

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  asked.length = 0;
  answer = async () => Response.json({ ok: true });
  // `answer` is looked up when the request comes in, so a test can change what the host says
  // between two presses. The trim drops the blank that a request without a body would leave at the
  // end.
  vi.stubGlobal('fetch', (path: string, options: RequestInit) => {
    asked.push(`${path} ${options.body ?? ''}`.trim());
    return answer();
  });
  // The toasts live in a store outside React, which unmounting a card doesn't empty.
  toasts.set([]);
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
// Unmounting comes first, while the stubs still stand, so that effects are cleaned up in an act
// environment.
afterEach(() => {
  act(() => root.unmount());
  vi.unstubAllGlobals();
});

const show = (content: ReactNode) => act(() => root.render(content));
const lastToast = () => toasts.get().at(-1)?.text;
/**
 * Looks through the whole document rather than the root's element, so a dialog's buttons are found
 * wherever they are drawn.
 */
const buttons = () => [...document.querySelectorAll('button')];
const nameOf = (button: Element) => button.getAttribute('aria-label') ?? button.textContent;
/**
 * Takes the last button of that name: a dialog's confirming button can be called the same as the
 * one that opened it. The async `act` lets promises started by the click settle before the test
 * goes on.
 */
const press = (name: string) =>
  act(async () =>
    buttons()
      .findLast(each => nameOf(each) === name)!
      .click(),
  );

/**
 * Filled when `GuessCard` renders, which lets a test call the runner directly, without a button.
 */
let op: GameOpRunner;
function GuessCard() {
  op = useGameOp('guess');
  return null;
}

test('a game is asked one thing at a time, and every refusal has its words', async () => {
  show(<GuessCard />);
  // Both calls start before the first is answered. The second gives false at once, with neither a
  // request nor a toast of its own.
  const twice = await act(() => Promise.all([op.run('start', { setup: 1 }, 'התחיל'), op.run('start')]));
  expect(twice).toEqual([true, false]);
  expect(asked).toEqual(['/api/games/guess/start {"setup":1}']);
  expect(toasts.get().map(({ text }) => text)).toEqual(['התחיל']);

  // Known codes are translated, texts fit to show pass as they are, and the rest gets the general
  // sentence. `constructor` is a name that plain objects inherit, so a bare lookup in a table of
  // texts would find something for it.
  for (const [message, text] of [
    ['not-open', 'אין עכשיו סיבוב פעיל.'],
    ['התור מלא', 'התור מלא'],
    // As the host says it to a streamer who reads English.
    ['The queue is full', 'The queue is full'],
    ['no such thing', 'הפעולה לא הצליחה.'],
    ['constructor', 'הפעולה לא הצליחה.'],
    [undefined, 'הפעולה לא הצליחה.'],
  ]) {
    answer = async () => Response.json({ ok: false, message }, { status: 500 });
    expect(await act(() => op.run('stop'))).toBe(false);
    expect(lastToast()).toBe(text);
  }
  expect(asked.at(-1)).toBe('/api/games/guess/stop {}');
  // A reply that isn't JSON counts as unreachable just as a failed request does, even though its
  // status is 200.
  for (const unreachable of [async () => new Response('<html>'), () => Promise.reject(new Error())]) {
    answer = unreachable;
    await act(() => op.run('stop'));
    expect(lastToast()).toBe('האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.');
  }
});

test('a card is drawn again for its own records alone', () => {
  const drawn: string[] = [];
  const Section = gameSection(
    ({ giveaway }) => ({ keyword: giveaway.keyword }),
    ({ keyword }) => {
      drawn.push(keyword);
      return null;
    },
  );
  const data = defaultAppData();
  const { games } = initialLiveState;
  show(<Section data={data} games={games} />);
  // `games` is a new object here, but the picked keyword is equal and `data` is the same object,
  // so `memo` skips the card. Only the third render, with another keyword, draws it again.
  show(<Section data={data} games={{ ...games, timer: { ...games.timer, running: true } }} />);
  show(<Section data={data} games={{ ...games, giveaway: { ...games.giveaway, keyword: '!in' } }} />);
  expect(drawn).toEqual(['', '!in']);
});

/**
 * Draws the controls for a state and answers with the button names in document order, those that
 * are disabled ending in " -". `more` is spread last, so it overrides the two false defaults.
 */
const challenge = (change: Partial<ChallengeState>, more: { scored?: boolean; dirty?: boolean } = {}) => {
  const c = { ...emptyTeamChallenge, durationMs: 60_000, ...change };
  show(
    <>
      <ChallengeControls game="teams" c={c} scored={false} dirty={false} what="הקרב" {...more} />
      <ConfirmHost />
    </>,
  );
  return buttons().map(button => `${nameOf(button)}${button.disabled ? ' -' : ''}`);
};

test('a challenge offers what can be done with it now', () => {
  const [restart, reset] = ['התחל מחדש', 'אפס'];
  expect(challenge({ status: 'idle' })).toEqual(['התחל', restart, `${reset} -`]);
  expect(challenge({ status: 'running' })).toEqual(['השהה', 'סיים והכרז מנצח', restart, reset]);
  // With a duration of 0 there is no clock to hold, so the pause button is gone.
  expect(challenge({ status: 'running', durationMs: 0 })).toEqual(['סיים והכרז מנצח', restart, reset]);
  expect(challenge({ status: 'sudden' })).toEqual(['סיים והכרז מנצח', restart, reset]);
  expect(challenge({ status: 'paused' })).toEqual(['המשך', 'סיים והכרז מנצח', restart, reset]);
  // With `dirty` set, both ways to begin are disabled, while reset still works.
  expect(challenge({ status: 'ended' }, { dirty: true })).toEqual(['אתגר חדש -', `${restart} -`, reset]);
});

test('a challenge asks before it drops a score', async () => {
  challenge({ status: 'ended' });
  await press('אפס');
  expect(asked).toEqual(['/api/games/teams/reset {}']);

  challenge({ status: 'ended' }, { scored: true });
  await press('אפס');
  // Cancelling sends nothing: the one request counted next is still the reset from before.
  await press('ביטול');
  expect(asked).toHaveLength(1);
  answer = async () => Response.json({ ok: false });
  // The first press opens the question and the second confirms it, as the dialog's button has the
  // same name and comes last.
  await press('התחל מחדש');
  await press('התחל מחדש');
  expect(asked.at(-1)).toBe('/api/games/teams/restart {}');
  expect(lastToast()).toBe('הקרב לא הגיב. ודא שהאפליקציה פועלת ונסה שוב.');
});

test('a gift is chosen from the list; one that is not listed stays until then', async () => {
  const gifts = [
    { id: 1, name: 'Rose', coins: 1, image: '/rose.png' },
    { id: 2, name: 'Lion', coins: 29_999, image: '' },
  ];
  const onChange = vi.fn();
  const chooser = (value: string) =>
    show(<GiftChooser value={value} onChange={onChange} gifts={gifts} label="מתנה" />);
  // Blanks and letter case don't keep the typed name from finding Rose and its picture.
  chooser(' rose ');
  expect(document.querySelector('img')?.getAttribute('src')).toBe('/rose.png');
  chooser('Old gift');
  expect(document.querySelector('img')).toBeNull();
  await press('מתנה: Old gift. לחץ כדי להחליף');
  const input = document.querySelector('input')!;
  // The chooser doesn't prefill the unlisted name, and it can't be confirmed before something is
  // picked.
  expect([input.value, buttons().findLast(each => nameOf(each) === 'בחר')!.disabled]).toEqual(['', true]);
  await act(async () => document.querySelectorAll<HTMLElement>('[role="option"]')[1]!.click());
  await press('בחר');
  // Picking an option and confirming it make one call together, with the gift's name rather than
  // its id.
  expect(onChange.mock.calls).toEqual([['Lion']]);
});
