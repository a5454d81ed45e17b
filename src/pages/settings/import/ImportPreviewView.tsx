/*
 * Shows what the chosen export files contain and lets the streamer narrow it down before starting.
 * The preview is fixed data from the host, while the chosen profiles and parts live in the form.
 * Each render adds them up again with sumUp, and the tiles, the switches and the button all draw
 * on those sums. Each switch writes back to the form, which renders this view anew with new
 * totals.
 */
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Notice } from '@/core/kit/Notice';
import type { ImportPreview, ImportSource } from '@/core/model/service/tikfinityImport';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { ImportDetails } from './ImportDetails';
import { ImportTile } from './ImportTile';
import { importSettingsLabel } from './importSettingsLabel';
import { MediaPlaces } from './MediaPlaces';
import { type Choice, sumUp } from './sums';
import type { ImportFormState } from './useImportForm';

interface ImportPreviewViewProps {
  form: ImportFormState;
  /**
   * Passed apart from the form, where it may still be null, so the code below needs no null
   * checks.
   */
  preview: ImportPreview;
}

/** What the files hold, and what of it is wanted. */
export function ImportPreviewView({ form, preview }: ImportPreviewViewProps) {
  // The sources here are the keys of the profiles switched on. The full list of profiles is the
  // one in the preview, and its switches are drawn only when there are at least two.
  const { sources, choice, choose, starting, start } = form;
  // These describe the files as the host read them and don't change with the switches. Errors can
  // stand beside usable sources, since one file may fail while others are read.
  const { errors, updates, conflicts, skipped } = preview;
  // The counts cover the chosen profiles but ignore the choice of parts. That keeps a switch on
  // the page after it is turned off, so it can be turned on again. Only the items and the flag for
  // the button follow the choice: with 5 timers switched off, the tile still says 5 while the
  // button counts none of them.
  const { counts, settings, items, any } = sumUp(preview, sources, choice);
  // Draws the switch for one part. The name serves as React key, as the field that is read and as
  // the field that is changed, so a row can't show one part and change another. Settings groups go
  // through it too, as their names are also keys of the choice.
  const part = (name: keyof Choice, title: string, description?: string) => (
    <SwitchRow
      key={name}
      title={title}
      description={description}
      checked={choice[name]}
      onChange={on => choose({ [name]: on })}
    />
  );
  // A part's row appears only when the chosen profiles hold some of it. Switching a profile off
  // can remove a row, but its choice is kept and applies again when the profile comes back. The
  // button depends on the flag and not on the number it shows, because an import of viewers or
  // settings alone counts 0 items and is still worth starting.
  return (
    <>
      {errors.length > 0 && (
        <Notice kind="warn">
          {errors.map(({ file, message }, i) => (
            <div key={i}>
              <bdi>{file}</bdi>: {translate(message)}
            </div>
          ))}
        </Notice>
      )}
      {preview.sources.length > 1 && (
        <Field
          label={translate('פרופילים לייבוא')}
          hint={translate('כל קובץ הוא פרופיל אחד של TikFinity. מה שמופיע בכמה פרופילים יובא פעם אחת.')}
        >
          {preview.sources.map(({ key, file, profile, counts }) => (
            <SwitchRow
              key={key}
              title={profile === null ? file : translate('פרופיל {0}', profile)}
              description={sourceText(counts)}
              checked={sources.includes(key)}
              onChange={on => form.chooseSource(key, on)}
            />
          ))}
        </Field>
      )}
      <div className="import-tiles">
        <ImportTile label={translate('כניסות VIP')} value={counts.vips} />
        <ImportTile label={translate('אקשנים')} value={counts.automations} />
        <ImportTile label={translate('קבצי מדיה')} value={counts.media} />
        {counts.sounds !== 0 && <ImportTile label={translate('התראות צליל')} value={counts.sounds} />}
        {counts.timers !== 0 && <ImportTile label={translate('טיימרים')} value={counts.timers} />}
        {counts.viewers !== 0 && <ImportTile label={translate('צופים עם נקודות')} value={counts.viewers} />}
      </div>
      <Field label={translate('מה לייבא')}>
        {counts.vips > 0 && part('vips', translate('כניסות VIP'))}
        {counts.automations > 0 &&
          part(
            'automations',
            translate('אקשנים ואירועים'),
            translate('מסודרים בתיקיות לפי סוג: מתנות, פקודות, לייקים ועוד.'),
          )}
        {counts.sounds > 0 && part('sounds', translate('התראות צליל'))}
        {counts.timers > 0 && part('timers', translate('טיימרים (פעולה כל כמה דקות)'))}
        {counts.viewers > 0 &&
          part(
            'viewers',
            translate('נקודות הצופים'),
            translate(
              'הנקודות ומטבעות התומכים של כל צופה יהיו כמו ב-TikFinity. ערך שכבר גבוה יותר ב-TAVRO לא יורד.',
            ),
          )}
        {settings.map(group =>
          part(group, importSettingsLabel(group), translate('מחליף את ההגדרות הנוכחיות ב-TAVRO.')),
        )}
      </Field>
      {counts.viewers === 0 && (
        <p className="dim small">
          {translate('נקודות הצופים לא נכללות בקובץ הייצוא של TikFinity, ולכן לא יועברו ממנו.')}
        </p>
      )}
      {updates > 0 && (
        <p className="dim small">
          {translate('{0} פריטים יובאו כבר בעבר ויתעדכנו במקום, בלי כפילויות.', updates)}
        </p>
      )}
      {conflicts.length > 0 && (
        <ImportDetails
          title={translate('{0} פריטים כבר קיימים אצלך ולא ייובאו שוב. לפירוט', conflicts.length)}
          items={conflicts}
        />
      )}
      {skipped.length > 0 && (
        <ImportDetails
          title={translate('{0} פריטים לא ייובאו (למשל אירועים שהפעולה שלהם נמחקה). לפירוט', skipped.length)}
          items={skipped}
        />
      )}
      {counts.media > 0 && <MediaPlaces form={form} />}
      <div className="row">
        <Button
          variant="primary"
          icon="import"
          busy={starting}
          disabled={sources.length === 0 || !any}
          onClick={() => void start()}
        >
          {translate('ייבא {0} פריטים', items)}
        </Button>
        <span className="dim small">{translate('ייבוא חוזר מעדכן את מה שיובא בפעם הקודמת ולא משכפל.')}</span>
      </div>
    </>
  );
}

/** Each number alone, or the one after a Latin word would change places with it. */
const sourceText = ({ automations, vips, sounds, timers }: ImportSource['counts']): string =>
  translate(
    '{0} אקשנים · {1} כניסות VIP · {2} צלילים · {3} טיימרים',
    ...[automations, vips, sounds, timers].map(count => isolateLtr(formatHe(count))),
  );
