/*
 * Builds a sample quiz state from the elapsed time and the start alone, keeping nothing between
 * calls: a question first, then its reveal.
 */
import { translate } from '@/core/model/text/translate';
import { demoEase } from '@/overlay/party/demoScript';
import { demoViewers } from '@/overlay/party/demoViewers';
import { type QuizState, quizDefaults } from './rules';

const answeredAfterMs = 7000;

/** A question, and its answer after a while. */
export function quizDemo(elapsed: number, start: number): QuizState {
  const asking = elapsed < answeredAfterMs;
  const given = demoEase(elapsed, 400, answeredAfterMs);
  // One factor scales all four counts, and voters is the sum of the rounded ones, so both agree at
  // each moment.
  const votes = [12, 46, 9, 18].map(count => Math.round(count * given));
  // The right answer is -1 while asking, as in a real round. Scores fall by 95 a place, 640, 545,
  // 450, and right answers go 5, 5, 4, 4, 3.
  return {
    id: 1,
    phase: asking ? 'question' : 'reveal',
    mode: 'score',
    packName: translate('ידע כללי'),
    index: 2,
    count: 10,
    question: translate('מהו כוכב הלכת הגדול ביותר במערכת השמש?'),
    answers: [translate('שבתאי'), translate('צדק'), translate('נפטון'), translate('מאדים')],
    correct: asking ? -1 : 1,
    votes,
    voters: votes.reduce((sum, count) => sum + count, 0),
    startedAt: start,
    endsAt: start + (asking ? 20_000 : answeredAfterMs),
    lateMs: 0,
    seconds: 20,
    right: asking ? [] : demoViewers.slice(0, 6),
    board: demoViewers.slice(0, 5).map((user, place) => ({
      user,
      score: 640 - 95 * place,
      right: 5 - Math.floor(place / 2),
    })),
    outcome: 'none',
    endedAt: 0,
    packs: [],
    editing: null,
    setup: quizDefaults,
  };
}
