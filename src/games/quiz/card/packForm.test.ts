/*
 * Tests how typed questions are cleaned for storing and how a pack file is read, by calling the
 * functions directly with plain objects and in-memory files.
 */
import { expect, test } from 'vitest';
import { blankQuizQuestion, completeQuestions, withAnswer } from './packForm';
import { readPackFile } from './readPackFile';

test('of the typed questions only those are stored that can be asked', () => {
  const typed = (answers: string[], correct: number, q = ' What? ') => ({ q, answers, correct });
  const questions = [
    typed([' a ', '', 'c', ''], 2),
    typed(['a', 'b', ' ', ''], 2),
    typed(['a', '', '', ''], 0),
    typed(['a', 'b', '', ''], 0, ' '),
  ];
  // Only the first question stays: its right answer moves from slot 2 to index 1 once the empty
  // slot goes. The others lack their right answer, a second answer or a text.
  expect(completeQuestions({ id: '', name: '', questions })).toEqual([
    { q: 'What?', answers: ['a', 'c'], correct: 1 },
  ]);
  expect(withAnswer({ ...blankQuizQuestion, answers: ['a', 'b'] }, 2, 'c').answers).toEqual([
    ...['a', 'b', 'c', ''],
  ]);
});

test.each([
  ['not json', 'x.json', { ok: false, message: 'הקובץ אינו JSON תקין.' }],
  ['[{"q":"a","answers":["b","c"],"correct":2}]', 'x.json', { ok: false }],
  [
    '[{"q":" a ","answers":["b","c"],"correct":1}]',
    `${'x'.repeat(70)}.JSON`,
    { ok: true, name: 'x'.repeat(60), data: [{ q: 'a', answers: ['b', 'c'], correct: 1 }] },
  ],
])('a file with questions is read: %#', async (text, name, result) => {
  expect(await readPackFile(new File([text], name))).toMatchObject(result);
});
