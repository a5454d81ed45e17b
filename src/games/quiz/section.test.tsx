// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test } from 'vitest';
import { hostCard } from '@/core/games/testing/hostCard';
import { quizDemo } from './demo';
import type { QuizPack, QuizState } from './rules';
import QuizSection from './section';

const pack = (id: string, ...questions: string[]): QuizPack => ({
  id,
  name: id,
  questions: questions.map(q => ({ q, answers: ['yes', 'no'], correct: 0 })),
});
const packs = [
  { id: 'first', name: 'First', count: 12 },
  { id: 'second', name: 'Second', count: 3 },
];
/**
 * The change is spread last, so it wins over the idle phase and the packs set here.
 */
const quiz = (change: Partial<QuizState> = {}): QuizState => ({
  ...quizDemo(0, Date.now()),
  packs,
  phase: 'idle',
  ...change,
});

test('a quiz asks no more than its pack has, and a running one is only replaced when asked', async () => {
  const card = await hostCard(QuizSection, { quiz: quiz({ packs: [] }) });
  // Without a pack there is nothing to start.
  expect([card.pill(), card.button('התחל חידון')?.disabled]).toEqual(['לא פעיל', true]);
  await card.show({ quiz: quiz({ phase: 'question' }) });
  // More than the 12 questions of the first pack, so the request at the end has to carry 12.
  await card.write('כמה שאלות', '50');
  await card.press('התחל חידון');
  // The press has only raised the question; nothing goes to the host before the reply.
  expect([card.question(), card.asked]).toEqual(['להתחיל חידון חדש?', []]);
  await card.reply(true);
  expect(card.asked).toMatchObject([['quiz/start', { setup: { packId: 'first', count: 12 } }]]);
});

test('what can be done follows the question', async () => {
  const card = await hostCard(QuizSection, { quiz: quiz({ phase: 'question' }) });
  // Keeps the labels for which the card has a button, in the order of this list and not of the
  // page.
  const offered = () =>
    ['חשוף תשובה', 'השהה', 'המשך', 'השאלה הבאה', 'לטבלה הסופית', 'סיים', 'נקה מהמסך'].filter(card.button);
  expect([card.pill(), offered()]).toEqual(['שאלה 3 מתוך 10', ['חשוף תשובה', 'השהה', 'סיים']]);
  // With endsAt 0 the question is paused, so going on takes the place of pausing. Index 9 is the
  // last of 10, and a lost ladder has no next question either: both lead to the final board.
  for (const [state, buttons] of [
    [{ phase: 'question', endsAt: 0 }, ['חשוף תשובה', 'המשך', 'סיים']],
    [{ phase: 'locked' }, ['חשוף תשובה', 'סיים']],
    [{ phase: 'reveal', correct: 1 }, ['השאלה הבאה', 'סיים']],
    [{ phase: 'reveal', correct: 1, index: 9 }, ['לטבלה הסופית', 'סיים']],
    [{ phase: 'reveal', correct: 1, mode: 'ladder', outcome: 'lost' }, ['לטבלה הסופית', 'סיים']],
    [{ phase: 'final' }, ['נקה מהמסך']],
  ] as const) {
    await card.show({ quiz: quiz(state) });
    // The state is the message, so a failure tells which row it was.
    expect(offered(), JSON.stringify(state)).toEqual(buttons);
  }
});

test('the editor shows the pack that was asked for, and keeps what is typed', async () => {
  const first = pack('first', 'one');
  const card = await hostCard(QuizSection, { quiz: quiz() });
  const editor = () => document.querySelector('.quiz-editor')!;
  // Compares only the start of a button's text, so more text behind the label does no harm.
  const press = (text: string) =>
    act(async () =>
      Array.from(document.querySelectorAll<HTMLButtonElement>('.modal button'))
        .find(({ textContent }) => textContent?.startsWith(text))!
        .click(),
    );
  const write = (label: string, text: string) =>
    act(async () => {
      const input = editor().querySelector(`input[aria-label="${label}"]`)!;
      // React puts its own value setter on the input to notice changes. Setting the value through
      // the prototype passes it by, so the event below counts as typing.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, text);
      input.dispatchEvent(new Event('input', { bubbles: true }));
    });
  // Empty inputs are left out, which makes the result the name, the question and its filled
  // answers in a row.
  const screen = () =>
    Array.from(editor().querySelectorAll<HTMLInputElement>('.stack input.input'), ({ value }) => value)
      .filter(Boolean)
      .join(' ');

  await card.press('עריכה');
  expect(card.asked).toEqual([['quiz/open', { id: 'first' }]]);
  // The host sends a pack other than the one asked for, and the editor has to stay empty.
  await card.show({ quiz: quiz({ editing: pack('second', 'elsewhere') }) });
  expect(screen()).toBe('');
  await card.show({ quiz: quiz({ editing: first }) });
  expect(screen()).toBe('first one yes no');
  await write('שאלה 1', 'typed');
  // The same pack arrives with other questions, but the typed text must survive.
  await card.show({ quiz: quiz({ editing: pack('first', 'changed elsewhere') }) });
  expect(screen()).toBe('first typed yes no');

  // Another pack would take the typed question away.
  await press('Second');
  expect(card.question()).toBe('לצאת בלי לשמור?');
  await card.reply(true);
  // The second pack has been asked for by now, so the first one, arriving again, must not fill the
  // editor.
  await card.show({ quiz: quiz({ editing: first }) });
  expect(screen()).toBe('');

  // The host still shows the old pack when a new one is saved; the new one comes a moment later.
  await press('חבילה חדשה');
  await write('שם החבילה', ' Mine ');
  await write('שאלה 1', 'new');
  await write('A', 'a');
  await write('C', 'c');
  await press('שמור חבילה');
  // B was left empty between A and C, so the answers close up: two remain, and the right one is at
  // 0. The name has lost its spaces.
  const questions = [{ q: 'new', answers: ['a', 'c'], correct: 0 }];
  expect(card.asked.at(-1)).toEqual(['quiz/savePack', { pack: { id: '', name: 'Mine', questions } }]);
  // Saving must not clear the editor while the host hasn't answered.
  expect(screen()).toBe('Mine new a c');
  await card.show({ quiz: quiz({ editing: { id: 'pack-7', name: 'Mine', questions } }) });
  // Export is on offer once the saved pack has come back from the host.
  expect(editor().textContent).toContain('ייצוא לקובץ');
});
