/*
 * Prepares what is typed in the pack editor. withAnswer keeps the form's four slots, empty ones
 * included, and completeQuestions packs them for storing.
 */
import type { QuizPack, QuizQuestion } from '../rules';

const answerSlots = [0, 1, 2, 3] as const;

export const mostQuestions = 300;

export const blankQuizQuestion: QuizQuestion = { q: '', answers: ['', '', '', ''], correct: 0 };

export const withAnswer = (question: QuizQuestion, slot: number, text: string): QuizQuestion => ({
  ...question,
  answers: answerSlots.map(each => (each === slot ? text : (question.answers[each] ?? ''))),
});

/** What of the typed questions can be asked: with a text, two answers, and the right one among them. */
export function completeQuestions({ questions }: QuizPack): QuizQuestion[] {
  return questions
    .map(({ q, answers, correct }) => {
      const filled = answers
        .map((answer, slot) => ({ answer: answer.trim(), slot }))
        .filter(({ answer }) => answer);
      // The slot noted above finds the right answer again: of 'a', '', 'c' with slot 2 right, it
      // becomes index 1. If that slot was empty it is -1, and the filter drops the question.
      return {
        q: q.trim(),
        answers: filled.map(({ answer }) => answer),
        correct: filled.findIndex(({ slot }) => slot === correct),
      };
    })
    .filter(({ q, answers, correct }) => q && answers.length >= 2 && correct >= 0);
}
