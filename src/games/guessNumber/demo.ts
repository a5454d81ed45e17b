/*
 * Builds a sample round for any moment from the elapsed milliseconds alone, so the same input
 * gives the same picture. A fixed script supplies the guesses, and the range, heat and winner are
 * worked out from those that are already due.
 */
import { demoViewer, demoViewers } from '@/overlay/party/demoViewers';
import { type GuessEntry, type GuessState, guessDefaults } from './rules';

const secret = 35;
const stepMs = 1700;
/**
 * The hints are written by hand and must agree with the secret if either is changed.
 */
const script: readonly (readonly [value: number, hint: GuessEntry['hint']])[] = [
  [50, 'lower'],
  [25, 'higher'],
  [37, 'lower'],
  [31, 'higher'],
  [34, 'higher'],
  [secret, 'hit'],
];

/** Guess after guess comes closer, and the last one hits the number. */
export function guessDemo(elapsed: number, start: number, mode: GuessState['mode'] = 'chat'): GuessState {
  const { min, max } = guessDefaults;
  // The first guess is there at once. At 3400 ms there are three: 50, 25 and 37. After the sixth,
  // at 8500 ms, slice has no more to add.
  const guesses = script.slice(0, 1 + Math.floor(elapsed / stepMs)).map(
    ([value, hint], turn): GuessEntry => ({
      user: demoViewer(turn + 1),
      value,
      hint,
      at: start + stepMs * turn,
    }),
  );
  const last = guesses.at(-1) ?? null;
  const hit = last?.hint === 'hit' ? last : null;
  // 'higher' after 25 means that 26 is the lowest number left, and 'lower' after 37 leaves 36 as
  // the highest.
  const tooLow = guesses.filter(({ hint }) => hint === 'higher').map(({ value }) => value + 1);
  const tooHigh = guesses.filter(({ hint }) => hint === 'lower').map(({ value }) => value - 1);
  // One gift every 900 ms, up to 10. The three places trail by 3 each, ending at 10, 7 and 4.
  const gifts = Math.min(10, Math.floor(elapsed / 900));
  return {
    id: 1,
    status: hit ? 'won' : 'running',
    mode,
    min,
    max,
    digits: 2,
    low: hit ? secret : Math.max(min, ...tooLow),
    high: hit ? secret : Math.min(max, ...tooHigh),
    guesses: 7 * guesses.length,
    last,
    recent: [...guesses].reverse(),
    heat: last ? 1 - Math.sqrt(Math.abs(last.value - secret) / (max - min)) : 0,
    hints: true,
    winner: hit && { user: hit.user, value: secret },
    target: hit ? secret : 0,
    startedAt: start,
    endsAt: 0,
    gift: 'Rose',
    giftImage: '',
    giftTarget: 10,
    win: 'exact',
    leaders: demoViewers
      .slice(0, 3)
      .map((user, place) => ({ user, count: Math.max(0, gifts - 3 * place), bust: false })),
    setup: guessDefaults,
  };
}
