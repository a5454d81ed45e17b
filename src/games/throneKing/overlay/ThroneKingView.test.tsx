// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostView } from '@/overlay/testing/hostView';
import type { ThroneState } from '../rules';
import ThroneKingView from './ThroneKingView';

/**
 * Dan is 120 coins behind, and since a tie leaves the king in place he needs 121. The challenger
 * line below expects that number.
 */
const noa = { id: 'noa', name: 'Noa', avatar: '', coins: 500 };
const dan = { id: 'dan', name: 'Dan', avatar: '', coins: 380 };
/**
 * Builds the live state from a reigning noa with the given change on top. Null gives an arena
 * without a throne. The reign began 135.3 seconds ago, which reads 02:15 and leaves 0.7 seconds
 * for the test to run before it would turn to 02:16.
 */
const live = (change: Partial<ThroneState> | null) => {
  const throneKing: ThroneState = {
    mode: 'endless',
    phase: 'running',
    king: noa,
    winner: null,
    court: [noa, dan],
    since: Date.now() - 135_300,
    endsAt: 0,
    longest: null,
    dethroned: null,
    handover: 7,
    minGift: 1,
    ...change,
  };
  return { games: { ...initialLiveState.games, arena: change ? { throneKing } : {} } };
};
const view = (first: Partial<ThroneState> | null, settings = {}) => {
  const { page, show } = hostView(ThroneKingView, 'throneKing', { ...live(first), settings });
  return {
    page,
    // Starts from the same base each time, so a change made by an earlier call is lost unless it
    // is repeated.
    become: (change: Partial<ThroneState>) => show(live(change)),
    texts: (selector: string) => Array.from(page.querySelectorAll(selector), part => part.textContent),
  };
};

test('the crown passes when the throne changes hands, not when an overlay opens', () => {
  const throne = view({});
  expect(throne.texts('.th-banner')).toEqual([]);
  // The handover goes from 7 to 8, and that step is what brings the banner.
  throne.become({ handover: 8, king: dan, dethroned: noa });
  expect(throne.texts('.th-banner, .th-dethroned')).toEqual(['N', 'מלך חדש!Dan עקף את Noa']);
  // The same handover without a king takes the banner and the leaving face away at once.
  throne.become({ handover: 8, king: null, dethroned: noa });
  expect(throne.texts('.th-banner, .th-dethroned')).toEqual([]);

  // Here the overlay opened before there was a throne, so the first king to appear is announced,
  // with nobody overtaken.
  const early = view(null);
  expect(early.page.textContent).toBe('');
  early.become({});
  expect(early.texts('.th-banner, .th-dethroned')).toEqual(['הכס נתפס!Noa']);
});

// Each row gives a state, the settings and the exact lines in order, so a line too many fails as
// well as one missing.
test.each<[string, Partial<ThroneState>, object, string[]]>([
  ['a king', {}, {}, ['שולט כבר 02:15', 'Dan צריך עוד 121 כדי לעקוף', 'מי ששולח הכי הרבה יושב על הכס']],
  [
    'larger gifts alone',
    { minGift: 50 },
    { showReign: false, showChallenger: false },
    ['שלחו מתנה של 50 מטבעות ומעלה כדי לתפוס את הכס'],
  ],
  ['no round yet', { mode: 'round', phase: 'idle', king: null, court: [] }, {}, []],
  ['a winner', { mode: 'round', phase: 'ended', winner: dan }, {}, ['המלך שניצח בסיבוב']],
  ['a round without a king', { mode: 'round', phase: 'ended', king: null }, {}, ['הסיבוב נגמר בלי מלך']],
])('with %s it says what counts', (_, state, settings, lines) => {
  expect(view(state, settings).texts('.th-line-text')).toEqual(lines);
});

test('the clock is there in rounds alone, and what is stored wrongly gives the usual look', () => {
  const endsAt = Date.now() + 60_000;
  // An end time alone does not bring up the clock, because the mode is still endless.
  expect(view({ endsAt }).texts('.th-clock')).toEqual([]);
  // Neither the theme nor the accent is one the view accepts, so both fall back to the defaults
  // checked below.
  const late = view({ mode: 'round', phase: 'snipe', endsAt }, { title: '', theme: 'x', accent: 'red' });
  expect(late.page.querySelector('.th-clock')?.hasAttribute('data-snipe')).toBe(true);
  expect(late.texts('.th-title')).toEqual([]);
  const root = late.page.querySelector<HTMLElement>('.th')!;
  expect([root.dataset.theme, root.style.getPropertyValue('--th-accent')]).toEqual(['galaxy', '#e879f9']);
});
