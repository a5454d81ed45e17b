/*
 * Draws the form for the next poll or prediction and hands the result over to be started. The
 * draft lives in the round form hook: controls report partial changes through edit, and the same
 * value decides which parts are drawn. The gift catalogue serves both the option rows and the
 * tidying before sending. On sending, the draft is trimmed, checked for empty texts and wrapped as
 * { setup }, the shape that the engine's start operation reads.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { TextField } from '@/core/forms/TextField';
import { DurationChips } from '@/core/games/DurationChips';
import { ruleFields } from '@/core/games/ruleFields';
import { StartRound } from '@/core/games/StartRound';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { Notice } from '@/core/kit/Notice';
import { confirm } from '@/core/kit/windows/confirm';
import { translate } from '@/core/model/text/translate';
import { useGifts } from '@/overlay/gifts';
import { nobodyCanBet, type PollSetup, pollDefaults } from '../rules';
import { pollSetupSchema } from '../setupSchema';
import { MorePollOptions } from './MorePollOptions';
import { PollOptionRows } from './PollOptionRows';
import { isFilledIn, tidySetup } from './tidySetup';

interface PollFormProps {
  /**
   * With undefined the form begins from the defaults.
   */
  stored: PollSetup | undefined;
  /**
   * Makes the start button come with a question first, because a new round takes the running one
   * off the screen.
   */
  isRunning: boolean;
  /** Viewers have points that they can bet. */
  hasPoints: boolean;
  game: GameOpRunner;
}

/**
 * In seconds, from half a minute to ten minutes. The 0 goes with the label for a round that stays
 * open until the streamer closes it.
 */
const lengths = [0, 30, 60, 120, 180, 300, 600];

/** The next round, from its question to its bets. */
export function PollForm({ stored = pollDefaults(), isRunning, hasPoints, game }: PollFormProps) {
  const form = useRoundForm('poll', stored);
  const { value, edit } = form;
  const { whole } = ruleFields(form, pollSetupSchema);
  const { gifts } = useGifts();
  const isPrediction = value.mode === 'predict';
  // A plain vote can start without points, a prediction cannot. This shows the warning and also
  // disables the start button, in line with the engine, which answers such a start with
  // 'points-off'.
  const lacksPoints = isPrediction && !hasPoints;

  const send = () => {
    // Tidying has to come before the check: a question of blanks only is trimmed to '' and is then
    // caught as missing.
    const setup = tidySetup(value, gifts);
    if (!isFilledIn(setup)) {
      // Not awaited, so null is returned at once, while the window is still open. The draft stays
      // as it was typed, since the trimmed copy is not written back to the form.
      void confirm({
        title: translate('חסר משהו בטופס'),
        body: translate('כתוב שאלה ושם לכל אפשרות.'),
        confirmLabel: translate('הבנתי'),
        notice: true,
      });
      return null;
    }
    return { setup };
  };

  return (
    <>
      <ChoiceField
        label={translate('סוג')}
        options={[
          ['vote', translate('סקר')],
          ['predict', translate('תחזית בנקודות')],
        ]}
        value={value.mode}
        onChange={mode => edit({ mode })}
      />
      {lacksPoints && (
        <Notice kind="warn">
          {translate('מערכת הנקודות כבויה. הפעל אותה במסך הנקודות כדי להריץ תחזית.')}
        </Notice>
      )}
      <TextField
        label={translate('השאלה')}
        placeholder={translate('למשל: מה נשחק עכשיו?')}
        maxLength={200}
        value={value.question}
        onChange={question => edit({ question })}
      />
      <PollOptionRows setup={value} gifts={gifts} onChange={options => edit({ options })} />
      <Field label={translate('כמה זמן')}>
        <DurationChips
          value={value.seconds}
          options={lengths}
          none={translate('עד שאסגור')}
          onChange={seconds => edit({ seconds })}
        />
      </Field>
      {isPrediction && (
        <div className="fields">
          {whole('minBet', translate('הימור מינימלי'))}
          {whole('maxBet', translate('הימור מקסימלי'), {
            hint: translate('0 = בלי הגבלה'),
          })}
        </div>
      )}
      <MorePollOptions form={form} />
      {nobodyCanBet(value) && (
        <Notice kind="err">{translate('המקסימום צריך להיות גדול מהמינימום, או 0.')}</Notice>
      )}
      <StartRound
        game={game}
        form={form}
        send={send}
        ends={
          isRunning && {
            title: translate('להחליף את הסיבוב שרץ?'),
            body: translate('ההצבעה הנוכחית תיעלם מהמסך.'),
          }
        }
        done={isPrediction ? translate('התחזית נפתחה') : translate('הסקר התחיל')}
        disabled={lacksPoints || nobodyCanBet(value)}
        more={
          form.dirty && (
            <Button variant="ghost" onClick={form.discard}>
              {translate('בטל שינויים')}
            </Button>
          )
        }
      >
        {isPrediction ? translate('פתח תחזית') : translate('התחל סקר')}
      </StartRound>
    </>
  );
}
