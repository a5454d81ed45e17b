/*
 * Edits what viewers get points for and what the points are called. The name and the rates live in
 * a draft until the save bar is used, while the on and off switch is saved the moment it is
 * turned. A saved change of name is followed by `renameBoards`, which gets the profiles with the
 * old and the new name.
 */
import { AmountField } from '@/core/forms/AmountField';
import { TextField } from '@/core/forms/TextField';
import { tellSaved } from '@/core/forms/tellSaved';
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { Card } from '@/core/kit/Card';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import { rateHint, rates, unitOf } from './rates';
import { renameBoards } from './renameBoards';

/** The element's id. */
export const rulesCard = 'points-rules';
/**
 * A function, so the text is looked up when it is shown; the viewers table uses it for the button
 * that leads to this card.
 */
export const rulesTitle = () => translate('איך צוברים');

/** What viewers earn points for. */
export function RulesCard({ data }: { data: AppData }) {
  const draft = useSectionDraft(data, 'points');
  // The draft as edited. What is saved stays in `data.points`, which the switch shows.
  const { value } = draft;

  const turn = async (enabled: boolean) => {
    // Changes only `enabled` on the saved section, so names and rates still being edited in the
    // draft are not saved along with it.
    const result = await saveSection('points', current => ({ ...current, enabled }), { atOnce: true });
    const done = enabled
      ? translate('הצופים צוברים נקודות')
      : translate('צבירת הנקודות מושהית. הנקודות שכבר נצברו נשמרות');
    tellSaved(result, { done });
  };
  const save = async () => {
    // A name of spaces alone counts as empty. The field shows the same error, but the save has to
    // be stopped here.
    if (!value.name.trim()) {
      toast.error(translate('תן שם לנקודות, למשל "נקודות" או "יהלומים"'));
      return;
    }
    const saved = await draft.save({
      normalize: points => ({ ...points, name: points.name.trim() }),
      success: translate('חוקי הנקודות נשמרו'),
    });
    // `data` and `value` belong to the render in which the save began, so after the wait
    // `data.points` still gives the old name.
    const [before, now] = [unitOf(data.points), unitOf(value)];
    // Boards are left alone when the save did not go through or the name is the same, for instance
    // when only a rate changed.
    if (saved && now !== before) await renameBoards(data.profiles, before, now);
  };

  return (
    <Card id={rulesCard} title={rulesTitle()} footer={<SaveBar draft={draft} onSave={() => void save()} />}>
      <SwitchRow
        title={translate('צבירת נקודות פעילה')}
        description={translate('כשכבוי, אף אחד לא מקבל נקודות חדשות. מה שנצבר נשמר.')}
        checked={data.points.enabled}
        onChange={enabled => void turn(enabled)}
      />
      <TextField
        label={translate('איך קוראים לנקודות')}
        hint={translate('השם מופיע בטבלת המובילים בשידור.')}
        value={value.name}
        maxLength={20}
        error={!value.name.trim() && translate('תן שם לנקודות, למשל "נקודות" או "יהלומים"')}
        onChange={name => draft.edit({ name })}
      />
      {rates().map(rate => (
        <AmountField
          key={rate.key}
          label={rate.label}
          hint={rateHint(value[rate.key], rate, unitOf(value))}
          min={0}
          max={1000}
          step={rate.step}
          value={value[rate.key]}
          onChange={next => draft.edit({ [rate.key]: next })}
        />
      ))}
    </Card>
  );
}
