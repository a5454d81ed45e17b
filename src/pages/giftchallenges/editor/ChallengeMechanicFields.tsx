/*
 * Renders the part of the challenge form that decides how a challenge is played. The radio buttons
 * set the mechanic, and the fields below follow it: a time for a race, a rival gift for a tug,
 * prizes for a ladder. The mystery switch is there for each mechanic. Nothing is held here: values
 * come from the draft and each change goes back as a partial edit, so fields of a mechanic that is
 * left keep their values in the draft.
 */
import { type ReactNode, useId } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { SliderField } from '@/core/forms/SliderField';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import {
  challengeMechanics,
  type GiftChallengeConfig,
  maxChallengeSeconds,
} from '@/core/model/challenges/giftChallenges';
import { translate } from '@/core/model/text/translate';
import { mechanicLabels } from '../rules';

interface ChallengeMechanicFieldsProps {
  /**
   * The whole draft and not only the mechanic's fields, because the ladder also needs the target
   * to limit its stages.
   */
  value: GiftChallengeConfig;
  /**
   * Takes just the fields that change; the others in the draft are left alone.
   */
  edit: (fields: Partial<GiftChallengeConfig>) => void;
  /**
   * Built by the parent, which has the catalogue of gifts, and placed here only in a tug.
   */
  rivalChooser: ReactNode;
}

/**
 * Shared as the starting rows of a ladder, so it must not be mutated; the edits below copy it
 * through with, spread and slice.
 */
const threePrizes = ['', '', ''];

/** How a challenge is played, with what that way needs to know. */
export function ChallengeMechanicFields({ value, edit, rivalChooser }: ChallengeMechanicFieldsProps) {
  // Radio buttons with the same name exclude each other across the document, so each mounted form
  // needs a name of its own.
  const group = useId();
  const { mechanic, timeLimit, rival, stages, mystery, revealAt } = value;
  const labels = mechanicLabels();
  return (
    <>
      <Field label={translate('איך האתגר משחק')} hint={labels[mechanic].description}>
        <div className="gce-mechanics">
          {challengeMechanics.map(each => (
            <label key={each} className="gce-mechanic" data-chosen={each === mechanic || undefined}>
              <input
                type="radio"
                name={group}
                checked={each === mechanic}
                onChange={() =>
                  edit({
                    mechanic: each,
                    ...(each === 'ladder' && stages.length === 0 && { stages: threePrizes }),
                  })
                }
              />
              {labels[each].name}
            </label>
          ))}
        </div>
      </Field>
      {mechanic === 'race' && (
        <AmountField
          label={translate('זמן למרוץ')}
          hint={translate('{0} דקות', Math.round(timeLimit / 6) / 10)}
          min={10}
          max={maxChallengeSeconds}
          step={10}
          unit={translate('שניות')}
          value={timeLimit}
          onChange={seconds => edit({ timeLimit: Math.round(seconds) })}
        />
      )}
      {mechanic === 'tug' && (
        <>
          <p className="small muted">
            {translate('היעד הוא ההפרש שצריך כדי לנצח. אחרי ניצחון החבל חוזר לאמצע לסיבוב הבא.')}
          </p>
          <Field
            label={translate('המתנה היריבה')}
            hint={rival ? undefined : translate('בחר מתנה לצד השני של החבל')}
          >
            {rivalChooser}
          </Field>
        </>
      )}
      {mechanic === 'ladder' && <LadderFields value={value} edit={edit} />}
      <SwitchRow
        title={translate('מתנה מסתורית')}
        description={translate('בשידור רואים סימן שאלה עד שהאתגר מגיע לנקודת החשיפה')}
        checked={mystery}
        onChange={on => edit({ mystery: on })}
      />
      {mystery && (
        <SliderField
          label={translate('נחשפת ב-')}
          min={10}
          max={100}
          step={5}
          value={revealAt}
          show={`${revealAt}%`}
          onChange={percent => edit({ revealAt: percent })}
        />
      )}
    </>
  );
}

/**
 * Counted in characters and enforced by the input while typing.
 */
const longestPrize = 40;
const mostStages = 8;
/**
 * The lower bound wins over the target: even a target of 1 keeps two stages.
 */
const fewestStages = 2;

function LadderFields({
  value: { stages, target },
  edit,
}: Omit<ChallengeMechanicFieldsProps, 'rivalChooser'>) {
  // A ladder without stored stages shows three empty rows. They enter the draft with the first
  // edit, which writes the whole array and not just the changed row.
  const rows = stages.length > 0 ? stages : threePrizes;
  // No more stages than the target has steps, within the bounds above: a target of 5 allows 5, 100
  // allows 8, and 1 still allows 2. Lowering the target doesn't drop rows here; it only disables
  // the button that adds more.
  const most = Math.max(fewestStages, Math.min(mostStages, target));
  return (
    <Field label={translate('השלבים והפרסים')} hint={translate('ריק: בלי פרס, רק השלב')}>
      <ol className="gce-stages">
        {rows.map((prize, stage) => (
          <li key={stage}>
            <span className="gce-stage tabular">{stage + 1}</span>
            <TextInput
              value={prize}
              maxLength={longestPrize}
              placeholder={translate('פרס לשלב {0}', stage + 1)}
              label={translate('פרס לשלב {0}', stage + 1)}
              onChange={text => edit({ stages: rows.with(stage, text) })}
            />
          </li>
        ))}
      </ol>
      <div className="row">
        <Button
          size="sm"
          icon="plus"
          disabled={rows.length >= most}
          onClick={() => edit({ stages: [...rows, ''] })}
        >
          {translate('שלב נוסף')}
        </Button>
        <Button
          size="sm"
          variant="ghost"
          icon="minus"
          disabled={rows.length <= fewestStages}
          onClick={() => edit({ stages: rows.slice(0, -1) })}
        >
          {translate('פחות שלב')}
        </Button>
      </div>
    </Field>
  );
}
