/*
 * Draws the name and the questions of a pack, with a button to add another. It keeps no copy of
 * the pack: changes go up through the callbacks and return as a new `pack`.
 */
import type { ReactNode } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
import { translate } from '@/core/model/text/translate';
import type { QuizPack, QuizQuestion } from '../rules';
import { mostQuestions } from './packForm';
import { QuestionFields } from './QuestionFields';

interface PackFieldsProps {
  pack: QuizPack;
  /**
   * Gets the text as typed, spaces included; the editor trims it only when saving.
   */
  onRename: (name: string) => void;
  /** Null takes the question away. */
  onChange: (place: number, question: QuizQuestion | null) => void;
  /**
   * Out of reach once the pack holds `mostQuestions`, because the button is then not drawn.
   */
  onAdd: () => void;
  /** What can be done with the pack as a whole. */
  children: ReactNode;
}

export function PackFields({ pack, onRename, onChange, onAdd, children }: PackFieldsProps) {
  const { name, questions } = pack;
  // Limits how many questions are on the page. The slice starts at 0, so `place` is still the
  // index in the whole pack, which onChange depends on.
  const drawn = useDrawnCount(questions.length);
  return (
    <>
      <div className="row">
        <TextInput
          className="grow"
          label={translate('שם החבילה')}
          placeholder={translate('שם החבילה')}
          maxLength={60}
          value={name}
          onChange={onRename}
        />
        {children}
      </div>
      <ol className="quiz-questions">
        {questions.slice(0, drawn).map((question, place) => (
          <QuestionFields key={place} question={question} place={place} onChange={onChange} />
        ))}
      </ol>
      {questions.length < mostQuestions && (
        <div className="row">
          <Button icon="plus" onClick={onAdd}>
            {translate('הוסף שאלה')}
          </Button>
        </div>
      )}
    </>
  );
}
