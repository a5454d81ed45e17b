/*
 * Edits the length and the rules of the auction as one form, though they are stored in two places.
 * The length lies in the auction section of the app data, the rules with the game. Both are merged
 * into one stored value for useDraft, the fields edit that draft, and saving splits it again.
 */
import { memo, useMemo } from 'react';
import { useDraft } from '@/core/forms/useDraft';
import { DurationChips } from '@/core/games/DurationChips';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { rangeOf } from '@/core/games/rangeOf';
import { ruleFields } from '@/core/games/ruleFields';
import { SnipeRulesFields } from '@/core/games/SnipeRulesFields';
import { useGameOp } from '@/core/games/useGameOp';
import { Field } from '@/core/kit/controls/Field';
import { NumberField } from '@/core/kit/controls/NumberField';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { Notice } from '@/core/kit/Notice';
import type { AppData } from '@/core/model/data/appData';
import { auction as auctionSchema } from '@/core/model/schemas/games';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import { auctionExtrasSchema } from '../play/extrasSchema';
import { type AuctionExtras, auctionExtrasDefaults } from '../rules';

interface RulesColumnProps {
  config: AppData['auction'];
  /**
   * Undefined until the game has told its rules; the form then shows the defaults.
   */
  extras: AuctionExtras | undefined;
}

/**
 * In seconds, from half a minute to five minutes.
 */
const usualLengths = [30, 60, 120, 300];

/** The card's form. It stands still while gifts come in beside it. */
export const RulesColumn = memo(function RulesColumn({
  config: { durationSec },
  extras = auctionExtrasDefaults,
}: RulesColumnProps) {
  const arena = useGameOp('arena');
  // Keeps its identity until the length or the rules change. Without the memo, each render would
  // hand useDraft a new object with the same contents.
  const stored = useMemo(() => ({ durationSec, ...extras }), [durationSec, extras]);
  // Splits the draft by destructuring: from a length of 120 and a minBid of 5, 120 goes to the
  // section and the record with minBid to the game. A new rule in the extras goes along by itself,
  // but another field of the section would have to be taken out here as the length is.
  const save = async ({ durationSec: length, ...rules }: typeof stored) => {
    // Built on the newest section and not on the props, so its other fields keep what they have
    // been given since this form was drawn.
    const saved = await saveSection('auction', newest => ({ ...newest, durationSec: length }));
    // The rules are sent once the length is stored; a failure there is returned as it is and ends
    // the save. The game replaces its rules as a whole, and one left out would fall back to its
    // default, so the full record is sent.
    return saved.ok ? arena.ask('auction', rules) : saved;
  };
  const draft = useDraft(stored, save, { keepAs: 'auction' });
  const { value, edit } = draft;
  const { whole } = ruleFields(draft, auctionExtrasSchema);
  const seconds = translate('שנ׳');
  // Shared by the number field and the chips. Rounds to whole seconds, so 90.4 becomes 90.
  const setLength = (length: number) => edit({ durationSec: Math.round(length) });

  return (
    <>
      <Field label={translate('כמה זמן המכירה נמשכת')} hint={translate('נכנס לתוקף במכירה הבאה.')}>
        <div className="row">
          <NumberField
            label={translate('משך המכירה')}
            value={value.durationSec}
            {...rangeOf(auctionSchema, 'durationSec')}
            step={10}
            unit={seconds}
            onChange={setLength}
          />
          <DurationChips
            label={translate('משך מוכן')}
            value={value.durationSec}
            options={usualLengths}
            onChange={setLength}
          />
        </div>
      </Field>
      <Notice>
        {translate('מתנה של צופה שכבר הציע מצטרפת להצעה שלו. אם אף אחד לא שלח מתנה, אין זוכה.')}
      </Notice>
      {whole('minBid', translate('מתנה מינימלית שנחשבת הצעה'), {
        hint: translate('1 = כל מתנה'),
        unit: translate('מטבעות¦unit'),
      })}
      <SnipeRulesFields
        draft={draft}
        schema={auctionExtrasSchema}
        description={translate(
          'מי שעוקף את המוביל בשניות האחרונות מוסיף זמן, כדי שלמוביל תהיה הזדמנות לענות',
        )}
        mostHint={translate('רוב הסטרימרים משאירים 1')}
      />
      {whole('tieOvertimeSec', translate('הארכה בתיקו'), {
        hint: translate('תיקו כשהזמן נגמר מוסיף את הזמן הזה (בלי הגנת צליפה). 0 = מי שהגיע לסכום ראשון זוכה'),
        step: 5,
        unit: seconds,
      })}
      <GameCardFoot>
        <SaveBar draft={draft} onSave={() => void draft.save({ success: translate('חוקי המכירה נשמרו') })} />
      </GameCardFoot>
    </>
  );
});
