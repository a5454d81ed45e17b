/*
 * Shows the dialog in which a challenge is created or changed, working on a draft until it is
 * saved. Fields write partial edits into the draft, and both gift choosers, for the challenge's
 * own gift and for the rival, map a pick to a name, an id and a picture. Saving first checks the
 * gifts of a tug, then normalizes and stores the draft, and closes the dialog only if that worked.
 * Closing with unsaved changes asks first, except right after a successful save.
 */
import { useRef } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { SelectField } from '@/core/forms/SelectField';
import { TextField } from '@/core/forms/TextField';
import { type OpenEntry, useEntryDraft } from '@/core/forms/useEntryDraft';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import {
  type TugGiftError,
  tugEndMode,
  tugEndModes,
  tugGiftError,
} from '@/core/model/challenges/challengeRules';
import { type GiftChallengeConfig, maxChallengeTarget } from '@/core/model/challenges/giftChallenges';
import { safePicture } from '@/core/model/challenges/safePictures';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { challenges } from '../challenges';
import { challengeDisplayName, finishedChallenge, reachedModes } from '../rules';
import { ChallengeGiftChooser } from './ChallengeGiftChooser';
import { ChallengeMechanicFields } from './ChallengeMechanicFields';
import './editor.css';

/**
 * The input stops at this many characters.
 */
const longestName = 60;

/**
 * Record over TugGiftError makes the type checker demand a text for each possible error, so a new
 * error can't go without one.
 */
const tugErrorTexts = translatedOnce(
  (): Record<TugGiftError, string> => ({
    'no-gift': translate('במשיכת חבל בוחרים מתנה לכל צד. בחר את המתנה של האתגר.'),
    'no-rival': translate('במשיכת חבל בוחרים מתנה לכל צד. בחר את המתנה היריבה.'),
    'same-gift': translate('במשיכת חבל שתי המתנות צריכות להיות שונות.'),
  }),
);

interface GiftChallengeEditorProps {
  /**
   * The entry to edit, new or existing. Whether it is new is read from the draft and changes the
   * title, the button and the success text.
   */
  opened: OpenEntry<GiftChallengeConfig>;
  /**
   * The current challenges, which the draft is set up with along with the opened entry.
   */
  all: readonly GiftChallengeConfig[];
  gifts: readonly CatalogueGift[];
  onClose: () => void;
}

/** Makes a challenge or changes one; nothing is stored before it is saved. */
export function GiftChallengeEditor({ opened, all, gifts, onClose }: GiftChallengeEditorProps) {
  const draft = useEntryDraft(challenges, all, opened);
  const { value, edit, isNew, busy } = draft;
  const { mechanic, gift, countBy, enabled, inBar } = value;

  // A ref and not state, because close is called right after it is set: state would reach mayClose
  // only with the next render.
  const isLeaving = useRef(false);
  // The order matters: after a save the ref answers first, then an untouched draft closes freely,
  // and only a changed one leads to the question.
  const mayClose = () =>
    isLeaving.current || !draft.dirty || confirmLeaving(translate('השינויים באתגר הזה לא יישמרו.'));
  const save = async (close: () => void) => {
    // Checked on the draft before anything is stored, so a refused tug leaves the dialog open with
    // its input. Other mechanics pass: a race may have an empty gift, which counts every gift.
    const error = tugGiftError(value);
    if (error) return toast.error(tugErrorTexts()[error]);
    // finishedChallenge brings the draft into its bounds on the way to storage, so fields may hold
    // looser values while the user is typing: a target of 0 is stored as 1, and outer spaces
    // around a ladder's prizes are cut.
    const saved = await draft.save({
      normalize: finishedChallenge,
      success: isNew ? translate('האתגר נוצר. העתק את הלינק שלו לשידור.') : translate('האתגר נשמר'),
    });
    // A failed save keeps the dialog and the draft, so the user can try again.
    if (!saved) return;
    // Must come before close. The draft seen by this render may still count as changed, and the
    // user would be asked about losing what was just saved.
    isLeaving.current = true;
    close();
  };

  // Only what the select shows is adapted to a tug. The draft keeps its own onReached until the
  // user picks another, and finishedChallenge settles it on saving: "raise" in a tug is stored as
  // "reset".
  const mode = tugEndMode(mechanic, value.onReached);
  // A tug offers just the ends it can have. The list and the shown mode must agree, or the select
  // would hold a value without an option. The cast lets includes take a mode outside the narrower
  // tuple type.
  const modes = reachedModes().filter(
    ([each]) => mechanic !== 'tug' || (tugEndModes as readonly string[]).includes(each),
  );
  return (
    <Dialog
      size="wide"
      title={isNew ? translate('אתגר חדש') : translate('עריכת אתגר')}
      description={translate('בוחרים מתנה ויעד. כל מתנה כזאת שנשלחת מקדמת את האתגר, גם באמצע קומבו.')}
      mayClose={mayClose}
      onClose={onClose}
      footer={close => (
        <>
          <Button variant="ghost" onClick={close}>
            {translate('ביטול')}
          </Button>
          <Button variant="primary" busy={busy} onClick={() => void save(close)}>
            {isNew ? translate('צור אתגר') : translate('שמור')}
          </Button>
        </>
      )}
    >
      <div className="gce">
        <div className="stack">
          <TextField
            label={translate('שם האתגר')}
            hint={translate('ריק: שם המתנה')}
            value={value.name}
            placeholder={challengeDisplayName(value)}
            maxLength={longestName}
            onChange={name => edit({ name })}
          />
          <div className="fields">
            <AmountField
              label={translate('יעד')}
              min={1}
              max={maxChallengeTarget}
              value={value.target}
              onChange={target => edit({ target: Math.round(target) })}
            />
            <ChoiceField
              label={translate('סופרים')}
              value={countBy}
              options={[
                ['quantity', translate('מתנות')],
                ['coins', translate('מטבעות')],
              ]}
              onChange={unit => edit({ countBy: unit })}
            />
          </div>
          <SelectField
            label={translate('כשמגיעים ליעד')}
            hint={modes.find(([each]) => each === mode)?.[2]}
            value={mode}
            onChange={onReached => edit({ onReached })}
          >
            {modes.map(([each, label]) => (
              <option key={each} value={each}>
                {label}
              </option>
            ))}
          </SelectField>
          <ChallengeMechanicFields
            value={value}
            edit={edit}
            rivalChooser={
              <ChallengeGiftChooser
                gifts={gifts}
                gift={value.rival}
                giftId={value.rivalGiftId}
                image={value.rivalImage}
                countBy={countBy}
                onPick={picked =>
                  edit({
                    rival: picked?.name ?? '',
                    rivalGiftId: picked?.id ?? 0,
                    rivalImage: safePicture(picked?.image),
                  })
                }
              />
            }
          />
          <SwitchRow
            title={translate('פעיל')}
            description={translate('כבוי: לא סופר ולא מוצג בשום מקום')}
            checked={enabled}
            onChange={on => edit({ enabled: on })}
          />
          <SwitchRow
            title={translate('מופיע במתחלפים ובשורה')}
            description={translate('הלינק של האתגר עצמו מציג אותו תמיד')}
            checked={inBar}
            onChange={on => edit({ inBar: on })}
          />
        </div>
        <Field label={translate('המתנה')} hint={gift ? undefined : translate('כל מתנה שנשלחת נספרת')}>
          <ChallengeGiftChooser
            gifts={gifts}
            gift={gift}
            giftId={value.giftId}
            image={value.image}
            countBy={countBy}
            onPick={picked =>
              edit({ gift: picked?.name ?? '', giftId: picked?.id ?? 0, image: safePicture(picked?.image) })
            }
          />
        </Field>
      </div>
    </Dialog>
  );
}
