/*
 * Checks which pack files can be imported and that a setup needs nothing but a pack.
 */
import { expect, test } from 'vitest';
import { quizPackImportSchema } from './packSchema';
import { quizDefaults } from './rules';
import { quizSetupSchema } from './setupSchema';

const question = { q: ' What? ', answers: ['a', ' b ', 'c'], correct: 2 };

test('a file holds questions, with or without a name', () => {
  const tidy = { q: 'What?', answers: ['a', 'b', 'c'], correct: 2 };
  expect(quizPackImportSchema.parse([question])).toEqual([tidy]);
  expect(quizPackImportSchema.parse({ name: 'Mine', questions: [question] })).toEqual({
    name: 'Mine',
    questions: [tidy],
  });
  // In turn: an object without a name, no questions, a right place behind the last answer, a
  // single answer, and an answer that is blank once trimmed.
  const wrong = [
    { questions: [question] },
    [],
    [{ ...question, correct: 3 }],
    [{ ...question, answers: ['a'], correct: 0 }],
    [{ ...question, answers: ['a', ' '], correct: 0 }],
  ];
  for (const file of wrong) expect(quizPackImportSchema.safeParse(file).success).toBe(false);
});

test('a quiz needs a pack', () => {
  // Also holds the schema's defaults and quizDefaults together, including those that come from the
  // shared fields.
  expect(quizSetupSchema.parse({ packId: quizDefaults.packId })).toEqual(quizDefaults);
  expect(quizSetupSchema.safeParse({}).success).toBe(false);
});
