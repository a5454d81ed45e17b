import { useState } from 'react';
import { InputField } from '@/core/forms/InputField';
import { DurationChips } from '@/core/games/DurationChips';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { MoreOptions } from '@/core/games/MoreOptions';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { WholeNumberField } from '@/core/games/WholeNumberField';
import { Button } from '@/core/kit/Button';
import { confirm } from '@/core/kit/confirm';
import { Field } from '@/core/kit/Field';
import { formatHe } from '@/core/kit/formatHe';
import { Segmented } from '@/core/kit/Segmented';
import { SwitchRow } from '@/core/kit/SwitchRow';
import { toast } from '@/core/kit/toast';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { type QuizState, quizDefaults } from '../rules';
import { QuizPackEditor } from './QuizPackEditor';
import { forgetUnsavedPack, readUnsavedPack } from './usePackScreen';
import './card.css';

interface QuizFormProps {
  quiz: QuizState | null | undefined;
  game: GameOpRunner;
}

const questionSeconds = [10, 15, 20, 30, 45, 60];

/** What the next quiz asks, and how it is played. */
export function QuizForm({ quiz, game }: QuizFormProps) {
  const form = useRoundForm('quiz', quiz?.setup ?? quizDefaults);
  const { value, edit } = form;
  const [isEditing, setEditing] = useState(() => readUnsavedPack() !== null);
  const packs = quiz?.packs ?? [];
  const pack = packs.find(({ id }) => id === value.packId) ?? packs[0];

  const start = async () => {
    if (!pack) {
      toast.error(translate('אין חבילת שאלות. צור חבילה בעורך.'));
      return;
    }
    const isRunning = quiz && quiz.phase !== 'idle' && quiz.phase !== 'final';
    const sure =
      !isRunning ||
      (await confirm({
        title: translate('להתחיל חידון חדש?'),
        body: translate('החידון שרץ עכשיו והניקוד שלו יימחקו.'),
        confirmLabel: translate('התחל חדש'),
        danger: true,
      }));
    if (!sure) return;
    const setup = { ...value, packId: pack.id, count: Math.min(value.count, pack.count) };
    if (await game.run('start', { setup }, translate('החידון התחיל'))) form.taken();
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
      <WholeNumberField
        label={translate('כמה שאלות')}
        hint={pack && translate('בחבילה יש {0}', formatHe(pack.count))}
        value={value.count}
        min={1}
        max={300}
        onChange={count => edit({ count })}
      />
      <Field label={translate('זמן לכל שאלה')}>
        <DurationChips
          value={value.seconds}
          options={questionSeconds}
          onChange={seconds => edit({ seconds })}
        />
      </Field>
      <Field
        label={translate('סוג המשחק')}
        hint={
          value.mode === 'score'
            ? translate('כל צופה צובר נקודות על תשובות נכונות. בסוף יש טבלת מובילים.')
            : translate('התשובה שרוב הצ׳אט בחר היא התשובה של כולם. טעות אחת והמשחק נגמר, כמו במיליונר.')
        }
      >
        <Segmented
          options={[
            ['score', translate('כל אחד לעצמו')],
            ['ladder', translate('הצ׳אט נגד החידון')],
          ]}
          value={value.mode}
          onChange={mode => edit({ mode })}
        />
      </Field>
      <SwitchRow
        title={translate('בונוס מהירות')}
        description={translate('עד 50 נקודות נוספות למי שעונה מהר')}
        checked={value.speedBonus}
        onChange={speedBonus => edit({ speedBonus })}
      />
      <SwitchRow
        title={translate('לחשוף את התשובה כשהזמן נגמר')}
        description={translate('כבוי: אתה לוחץ "חשוף"')}
        checked={value.autoReveal}
        onChange={autoReveal => edit({ autoReveal })}
      />
      <div className="fields">
        <WholeNumberField
          label={translate('מעבר אוטומטי לשאלה הבאה')}
          name={translate('מעבר אוטומטי')}
          hint={translate('0 = אתה לוחץ "הבאה"')}
          unit={translate('שנ׳')}
          value={value.autoNext}
          min={0}
          max={60}
          onChange={autoNext => edit({ autoNext })}
        />
        <WholeNumberField
          label={translate('נקודות TAVRO לכל תשובה נכונה')}
          name={translate('נקודות לתשובה')}
          hint={translate('0 = רק ניקוד במשחק. אחרת הנקודות נכנסות לחשבון של הצופה.')}
          value={value.reward}
          min={0}
          max={100_000}
          onChange={reward => edit({ reward })}
        />
        <WholeNumberField
          label={translate('השהיית השידור')}
          hint={translate('תשובות שמגיעות כמה שניות אחרי שהזמן נגמר עדיין נספרות, כי הצופים רואים באיחור.')}
          unit={translate('שנ׳')}
          value={value.lateSec}
          min={0}
          max={15}
          onChange={lateSec => edit({ lateSec })}
        />
      </div>
      <MoreOptions title={translate('אפשרויות נוספות')}>
        <Field label={translate('סדר השאלות')}>
          <Segmented
            options={[
              ['random', translate('מעורבב')],
              ['pack', translate('לפי החבילה')],
            ]}
            value={value.order}
            onChange={order => edit({ order })}
          />
        </Field>
        <Field label={translate('צופה שענה פעמיים')}>
          <Segmented
            options={[
              ['first', translate('התשובה הראשונה נספרת')],
              ['last', translate('האחרונה נספרת')],
            ]}
            value={value.votes}
            onChange={votes => edit({ votes })}
          />
        </Field>
      </MoreOptions>
      <GameCardFoot>
        <Button
          variant="primary"
          icon="play"
          disabled={!pack}
          busy={game.running === 'start'}
          onClick={() => void start()}
        >
          {translate('התחל חידון')}
        </Button>
      </GameCardFoot>
      {isEditing && (
        <QuizPackEditor
          packs={packs}
          editing={quiz?.editing ?? null}
          first={pack?.id ?? ''}
          onClose={() => {
            forgetUnsavedPack();
            setEditing(false);
          }}
        />
      )}
    </>
  );
}
