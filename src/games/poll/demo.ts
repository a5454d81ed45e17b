/*
 * Makes up the state of a sample poll for a given moment, from the elapsed time alone and without
 * the engine. Votes grow until the closing time, then the first option is shown as the winner.
 */
import { translate } from '@/core/model/text/translate';
import { demoEase } from '@/overlay/party/demoScript';
import { demoViewer } from '@/overlay/party/demoViewers';
import { type PollState, pollColors, pollDefaults } from './rules';

const closesAfterMs = 8000;

const options = () =>
  [
    { label: translate('עוד סיבוב'), base: 148 },
    { label: translate('משחק חדש'), base: 96 },
    { label: translate('שאלות ותשובות'), base: 61 },
    { label: translate('אתגר'), base: 40 },
    { label: translate('שיר'), base: 22 },
    { label: translate('הפסקה'), base: 15 },
  ] as const;

/** A vote that the first option wins. */
export function pollDemo(elapsed: number, start: number, optionCount: number): PollState {
  const open = elapsed < closesAfterMs;
  // Serves as endsAt and endedAt once the poll is over. Until then endsAt lies 26 seconds after
  // the start, so the countdown is still far from 0 when the result appears.
  const end = start + closesAfterMs;
  const cast = demoEase(elapsed, 300, closesAfterMs);
  const shown = options()
    .slice(0, optionCount)
    .map(({ label, base }, place) => {
      // Each place loses another 4%. With cast at 1 the first three get 148, 92 (96 × 0.96) and 56
      // (61 × 0.92).
      const votes = Math.round(base * cast * (1 - 0.04 * place));
      const color = pollColors[place] ?? pollColors[0];
      return { label, keyword: String(place + 1), color, gift: '', giftImage: '', votes, voters: votes };
    });
  const total = shown.reduce((sum, { votes }) => sum + votes, 0);
  // Moves on every 700 ms: at 2100 ms it is 3, so the latest vote shown goes to the option at
  // place 3 if there are four.
  const turn = Math.floor(elapsed / 700);
  return {
    id: 1,
    status: open ? 'open' : 'resolved',
    mode: 'vote',
    question: translate('מה עושים עכשיו?'),
    options: shown,
    total,
    voters: total,
    startedAt: start,
    endsAt: open ? start + 26_000 : end,
    lateMs: 0,
    endedAt: open ? 0 : end,
    winner: open ? -1 : 0,
    pot: 0,
    currency: translate('נקודות¦unit'),
    topWinners: [],
    recent: [{ user: demoViewer(turn), option: turn % optionCount, amount: 1, at: start + elapsed }],
    giftVotes: false,
    minBet: 10,
    maxBet: 0,
    setup: pollDefaults(),
  };
}
