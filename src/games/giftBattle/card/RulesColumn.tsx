/*
 * Holds the form for a gift battle's rules: teams, length, scoring, ties and how long the result
 * stays. The fields read from the draft and write back through `edit`, so nothing is stored until
 * `save` has checked the teams. `tidyBattle` then cleans the values on their way out, and the
 * ranges of number fields come from the schema.
 */
import { memo } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import type { Draft } from '@/core/forms/useDraft';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { LengthField } from '@/core/games/LengthField';
import { ResultHoldField } from '@/core/games/ResultHoldField';
import { rangeOf } from '@/core/games/rangeOf';
import { ruleFields } from '@/core/games/ruleFields';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { toast } from '@/core/kit/windows/toast';
import type { GiftBattleConfig } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { BattleTeams } from './BattleTeams';
import './card.css';
import { giftBattle as giftBattleSchema } from '@/core/model/schemas/games';

interface RulesColumnProps {
  draft: Draft<GiftBattleConfig>;
  /** Changes wait for the next battle. */
  isUnderWay: boolean;
}

/**
 * Trims names and gifts and drops gifts that are then empty: 'Rose ' and a blank become just
 * 'Rose'. It builds new objects, so the draft's own value isn't altered.
 */
const tidyBattle = (config: GiftBattleConfig): GiftBattleConfig => ({
  ...config,
  teams: config.teams.map(({ name, gifts, ...team }) => ({
    name: name.trim(),
    ...team,
    gifts: gifts.map(gift => gift.trim()).filter(Boolean),
  })),
});

/** The card's form. It stands still while gifts move the scores beside it. */
export const RulesColumn = memo(function RulesColumn({ draft, isUnderWay }: RulesColumnProps) {
  // `memo` compares props by identity, so the form is spared a render only as long as the parent
  // passes the same `draft` object. A new one on each gift would undo that.
  const { value, edit } = draft;
  const { whole } = ruleFields(draft, giftBattleSchema);
  const { teams, durationSec, scoreBy, tieBreak, resultSec } = value;

  const save = () => {
    // The first failed check shows its message and ends the save, so the draft stays as it was
    // typed.
    if (teams.some(({ name }) => !name.trim())) return toast.error(translate('לכל קבוצה צריך שם'));
    // Looks for one gift that isn't blank in each team, because `tidyBattle` removes the blank
    // ones and could otherwise leave a team that can't score.
    if (!teams.every(({ gifts }) => gifts.some(gift => gift.trim())))
      return toast.error(translate('לכל קבוצה צריכה להיות לפחות מתנה אחת'));
    // While a battle is under way the saved rules wait for the next one, and the message says so.
    const success = isUnderWay ? translate('נשמר. השינויים ייכנסו באתגר הבא') : translate('האתגר נשמר');
    void draft.save({ normalize: tidyBattle, success });
  };

  // The last fields depend on the tie rule: overtime asks for its length, sudden death explains
  // itself, and a draw needs neither. Switching the rule edits `tieBreak` alone.
  return (
    <>
      <BattleTeams teams={teams} onChange={next => edit({ teams: next })} />
      <LengthField
        label={translate('משך האתגר')}
        value={durationSec}
        {...rangeOf(giftBattleSchema, 'durationSec')}
        onChange={seconds => edit({ durationSec: seconds })}
      />
      <ChoiceField
        label={translate('איך סופרים')}
        hint={
          scoreBy === 'coins'
            ? translate('אריה שווה יותר מוורד: כל מתנה לפי השווי שלה במטבעות.')
            : translate('כל מתנה שווה נקודה, לא משנה כמה היא עולה.')
        }
        value={scoreBy}
        options={[
          ['coins', translate('לפי מטבעות')],
          ['count', translate('לפי כמות מתנות')],
        ]}
        onChange={by => edit({ scoreBy: by })}
      />
      <ChoiceField
        label={translate('תיקו בסוף הזמן')}
        value={tieBreak}
        options={[
          ['draw', translate('תיקו')],
          ['overtime', translate('הארכה')],
          ['sudden', translate('מוות פתאומי')],
        ]}
        onChange={next => edit({ tieBreak: next })}
      />
      {tieBreak === 'overtime' &&
        whole('overtimeSec', translate('אורך כל הארכה'), {
          hint: translate('עד 3 הארכות. אם עדיין שוויון, האתגר נגמר בתיקו.'),
          unit: translate('שניות'),
        })}
      {tieBreak === 'sudden' && (
        <p className="dim small">
          {translate(
            'השעון נעלם, והקבוצה הראשונה ששוברת את השוויון מנצחת. אפשר לסיים בתיקו בכפתור "סיים והכרז מנצח".',
          )}
        </p>
      )}
      <ResultHoldField value={resultSec} onChange={seconds => edit({ resultSec: seconds })} />
      <GameCardFoot>
        <SaveBar draft={draft} onSave={save} />
      </GameCardFoot>
    </>
  );
});
