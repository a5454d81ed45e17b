/*
 * Edits one question, its answers and the mark of the right one. Nothing is kept here: each change
 * builds a new question from the given one and sends it up with its place, and the trash button
 * sends null. Because of memo, a question is drawn again only when its own props change, so the
 * parent has to keep untouched question objects as they are.
 */
import { memo, useId } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { IconButton } from '@/core/kit/controls/IconButton';
import { translate } from '@/core/model/text/translate';
import { answerLetters, type QuizQuestion } from '../rules';
import { withAnswer } from './packForm';

interface QuestionFieldsProps {
  /**
   * Compared by reference, so a changed question must be a new object.
   */
  question: QuizQuestion;
  /** From 0. */
  place: number;
  /** The same function from drawing to drawing: a pack may have hundreds of questions. */
  onChange: (place: number, question: QuizQuestion | null) => void;
}

/** A question with its answers, and a mark at the right one. */
export const QuestionFields = memo(function QuestionFields({
  question,
  place,
  onChange,
}: QuestionFieldsProps) {
  // Radio buttons with the same name exclude each other across the page, so each question needs
  // its own name, or marking an answer here would clear the mark in another question.
  const group = useId();
  // Slots are drawn from the letters, not from `answers`: a question with two answers still shows
  // the remaining slots, as empty fields.
  const { q, answers, correct } = question;
  return (
    <li>
      <div className="quiz-question">
        <span className="muted tabular">{place + 1}</span>
        <TextInput
          className="grow"
          label={translate('שאלה {0}', place + 1)}
          placeholder={translate('השאלה')}
          maxLength={200}
          value={q}
          onChange={text => onChange(place, { ...question, q: text })}
        />
        <IconButton
          size="sm"
          icon="trash"
          label={translate('מחק שאלה')}
          onClick={() => onChange(place, null)}
        />
      </div>
      <div className="quiz-answers">
        {answerLetters.map((letter, slot) => (
          <div key={letter} className="quiz-answer" data-right={slot === correct ? '' : undefined}>
            <input
              type="radio"
              name={group}
              aria-label={translate('התשובה הנכונה')}
              checked={slot === correct}
              onChange={() => onChange(place, { ...question, correct: slot })}
            />
            <b>{letter}</b>
            <TextInput
              label={letter}
              placeholder={slot < 2 ? translate('תשובה') : translate('תשובה (לא חובה)')}
              maxLength={80}
              value={answers[slot] ?? ''}
              onChange={text => onChange(place, withAnswer(question, slot, text))}
            />
          </div>
        ))}
      </div>
    </li>
  );
});
