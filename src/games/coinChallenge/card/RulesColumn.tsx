/*
 * Edits the rules of the coin challenge through a draft that the parent owns. Each field writes
 * its change into the draft, and nothing is stored until the save bar calls save. Being memoised,
 * the form renders again only when the draft or isUnderWay is a different value, so the parent has
 * to pass the same draft object while nothing in it changes.
 */
import { memo } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { TextField } from '@/core/forms/TextField';
import type { Draft } from '@/core/forms/useDraft';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { LengthField } from '@/core/games/LengthField';
import { ResultHoldField } from '@/core/games/ResultHoldField';
import { rangeOf } from '@/core/games/rangeOf';
import { ruleFields } from '@/core/games/ruleFields';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import type { CoinChallengeConfig } from '@/core/model/data/appData';
import { coinChallenge as coinChallengeSchema } from '@/core/model/schemas/games';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';

/**
 * Pairs of value and label. The const assertion makes each one a fixed pair rather than an array
 * of mixed values.
 */
const boardSizes = [3, 5, 7, 10].map(size => [size, String(size)] as const);

interface RulesColumnProps {
  draft: Draft<CoinChallengeConfig>;
  /** Changes wait for the next challenge. */
  isUnderWay: boolean;
}

/** The card's form. It stands still while gifts move the board beside it. */
export const RulesColumn = memo(function RulesColumn({ draft, isUnderWay }: RulesColumnProps) {
  const { value, edit } = draft;
  const { whole } = ruleFields(draft, coinChallengeSchema);
  // For minCoins and target, 0 switches the rule off, so their hints explain either the limit or
  // its absence. With minCoins at 5, the hint says that a gift worth less than 5 isn't counted.
  const { title, durationSec, topCount, minCoins, target, resultSec } = value;
  const coins = translate('מטבעות¦unit');

  // Only the message depends on isUnderWay; the same values are saved either way.
  const save = () =>
    void draft.save({
      // Trimmed on saving and not while typing, or a space at the end of a word would vanish
      // before the next word begins. The config is copied, not changed.
      normalize: config => ({ ...config, title: config.title.trim() }),
      success: isUnderWay ? translate('נשמר. השינויים ייכנסו באתגר הבא') : translate('האתגר נשמר'),
    });

  return (
    <>
      <TextField
        label={translate('כותרת')}
        value={title}
        onChange={text => edit({ title: text })}
        maxLength={40}
      />
      <LengthField
        label={translate('משך האתגר')}
        value={durationSec}
        {...rangeOf(coinChallengeSchema, 'durationSec')}
        onChange={seconds => edit({ durationSec: seconds })}
      />
      <ChoiceField
        label={translate('כמה מקומות בלוח')}
        value={topCount}
        options={boardSizes}
        onChange={count => edit({ topCount: count })}
      />
      {whole('minCoins', translate('מתנה מינימלית'), {
        hint:
          minCoins > 0
            ? translate('מתנה ששווה פחות מ-{0} מטבעות לא נספרת', formatHe(minCoins))
            : translate('0: כל מתנה נספרת'),
        unit: coins,
      })}
      {whole('target', translate('יעד משותף (לא חובה)'), {
        hint:
          target > 0
            ? translate('כשכל השידור יחד מגיע ליעד, האתגר נגמר מיד')
            : translate('0: בלי יעד, האתגר נגמר כשהזמן נגמר'),
        unit: coins,
      })}
      <ResultHoldField value={resultSec} onChange={seconds => edit({ resultSec: seconds })} />
      <GameCardFoot>
        <SaveBar draft={draft} onSave={save} />
      </GameCardFoot>
    </>
  );
});
