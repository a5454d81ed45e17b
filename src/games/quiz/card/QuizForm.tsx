/*
 * The form for the next quiz: its pack, length, timing and rules. useRoundForm holds the values,
 * ruleFields draws the numbers and toggles over that same form with the setup schema, and
 * StartRound asks `send` for what goes to the host. The chosen pack is looked up anew on each draw
 * and feeds the list, the hint, the request and the pack editor, which lies over the form while
 * `isEditing` is set.
 */
import { useState } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { InputField } from '@/core/forms/InputField';
import { DurationChips } from '@/core/games/DurationChips';
import { MoreOptions } from '@/core/games/MoreOptions';
import { PointsOffNotice } from '@/core/games/PointsOffNotice';
import { ruleFields } from '@/core/games/ruleFields';
import { StartRound } from '@/core/games/StartRound';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { toast } from '@/core/kit/windows/toast';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { type QuizState, quizDefaults } from '../rules';
import { quizSetupSchema } from '../setupSchema';
import { QuizPackEditor } from './QuizPackEditor';
import { forgetUnsavedPack, readUnsavedPack } from './usePackScreen';
import './card.css';

interface QuizFormProps {
  /**
   * When it is missing, the form uses the defaults, has no packs and cannot start.
   */
  quiz: QuizState | null | undefined;
  /** Viewers have points. */
  hasPoints: boolean;
  /**
   * Used for starting the round; the pack editor makes a runner of its own.
   */
  game: GameOpRunner;
}

/**
 * In seconds, the same unit as the setup's `seconds`.
 */
const questionSeconds = [10, 15, 20, 30, 45, 60];

/** What the next quiz asks, and how it is played. */
export function QuizForm({ quiz, hasPoints, game }: QuizFormProps) {
  const form = useRoundForm('quiz', quiz?.setup ?? quizDefaults);
  // `edit` takes just the fields that change, such as { seconds: 30 }.
  const { value, edit } = form;
  const { whole, toggle } = ruleFields(form, quizSetupSchema);
  // A pack left unsaved earlier opens the editor straight away. The function form makes React
  // check for it on the first draw only.
  const [isEditing, setEditing] = useState(() => readUnsavedPack() !== null);
  const packs = quiz?.packs ?? [];
  // The saved id may belong to a pack that is no longer in the list; the first pack then takes its
  // place. Undefined means that there are no packs at all, which disables the start button.
  const pack = packs.find(({ id }) => id === value.packId) ?? packs[0];

  // Any phase between idle and final counts, a locked or revealed question included, because a new
  // start would wipe that quiz and its scores. Only then does StartRound get the text of a
  // warning.
  const isRunning = Boolean(quiz && quiz.phase !== 'idle' && quiz.phase !== 'final');
  // Null means there is nothing to send, and the toast has already said why.
  const send = () => {
    if (!pack) {
      toast.error(translate('אין חבילת שאלות. צור חבילה בעורך.'));
      return null;
    }
    // The id comes from the pack found above, which may differ from the one in the form. The count
    // is capped by the pack's size: 20 asked of a pack of 12 sends 12. The form itself keeps 20,
    // so a larger pack chosen later gets the full number.
    return { setup: { ...value, packId: pack.id, count: Math.min(value.count, pack.count) } };
  };

  return (
    <>
      <InputField label={translate('חבילת שאלות')}>
        {id => (
          <div className="quiz-pack">
            <select
              id={id}
              className="input"
              value={pack?.id ?? ''}
              onChange={event => edit({ packId: event.target.value })}
            >
              {packs.map(each => (
                <option key={each.id} value={each.id}>
                  {translate('{0} ({1} שאלות)', isolateText(each.name), formatHe(each.count))}
                </option>
              ))}
            </select>
            <Button icon="edit" onClick={() => setEditing(true)}>
              {translate('עריכה')}
            </Button>
          </div>
        )}
      </InputField>
      {whole('count', translate('כמה שאלות'), {
        hint: pack && translate('בחבילה יש {0}', formatHe(pack.count)),
      })}
      <Field label={translate('זמן לכל שאלה')}>
        <DurationChips
          value={value.seconds}
          options={questionSeconds}
          onChange={seconds => edit({ seconds })}
        />
      </Field>
      <ChoiceField
        label={translate('סוג המשחק')}
        hint={
          value.mode === 'score'
            ? translate('כל צופה צובר נקודות על תשובות נכונות. בסוף יש טבלת מובילים.')
            : translate('התשובה שרוב הצ׳אט בחר היא התשובה של כולם. טעות אחת והמשחק נגמר, כמו במיליונר.')
        }
        options={[
          ['score', translate('כל אחד לעצמו')],
          ['ladder', translate('הצ׳אט נגד החידון')],
        ]}
        value={value.mode}
        onChange={mode => edit({ mode })}
      />
      {toggle('speedBonus', translate('בונוס מהירות'), translate('עד 50 נקודות נוספות למי שעונה מהר'))}
      {toggle('autoReveal', translate('לחשוף את התשובה כשהזמן נגמר'), translate('כבוי: אתה לוחץ "חשוף"'))}
      <div className="fields">
        {whole('autoNext', translate('מעבר אוטומטי לשאלה הבאה'), {
          hint: translate('0 = אתה לוחץ "הבאה"'),
          name: translate('מעבר אוטומטי'),
          unit: translate('שנ׳'),
        })}
        {whole('reward', translate('נקודות TAVRO לכל תשובה נכונה'), {
          hint: translate('0 = רק ניקוד במשחק. אחרת הנקודות נכנסות לחשבון של הצופה.'),
          name: translate('נקודות לתשובה'),
        })}
        {whole('lateSec', translate('השהיית השידור'), {
          hint: translate('תשובות שמגיעות כמה שניות אחרי שהזמן נגמר עדיין נספרות, כי הצופים רואים באיחור.'),
          unit: translate('שנ׳'),
        })}
      </div>
      <MoreOptions title={translate('אפשרויות נוספות')}>
        <ChoiceField
          label={translate('סדר השאלות')}
          options={[
            ['random', translate('מעורבב')],
            ['pack', translate('לפי החבילה')],
          ]}
          value={value.order}
          onChange={order => edit({ order })}
        />
        <ChoiceField
          label={translate('צופה שענה פעמיים')}
          options={[
            ['first', translate('התשובה הראשונה נספרת')],
            ['last', translate('האחרונה נספרת')],
          ]}
          value={value.votes}
          onChange={votes => edit({ votes })}
        />
      </MoreOptions>
      {!hasPoints && value.reward > 0 && <PointsOffNotice />}
      <StartRound
        game={game}
        form={form}
        send={send}
        ends={
          isRunning && {
            title: translate('להתחיל חידון חדש?'),
            body: translate('החידון שרץ עכשיו והניקוד שלו יימחקו.'),
            danger: true,
          }
        }
        done={translate('החידון התחיל')}
        disabled={!pack}
      >
        {translate('התחל חידון')}
      </StartRound>
      {isEditing && (
        <QuizPackEditor
          packs={packs}
          editing={quiz?.editing ?? null}
          first={pack?.id ?? ''}
          onClose={() => {
            // Comes with closing, because a remembered pack would open the editor again the next
            // time this form is mounted.
            forgetUnsavedPack();
            // Takes the editor off the page, and its cleanup then tells the host that the pack is
            // closed.
            setEditing(false);
          }}
        />
      )}
    </>
  );
}
