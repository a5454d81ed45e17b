/*
 * Draws the form for the throne's rules on top of an unsaved draft. Inputs read the draft's value
 * and hand their change to edit; the host gets nothing until the save bar calls save. The draft's
 * mode decides which fields are drawn, so choosing rounds brings up the round fields at once,
 * before any save.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import type { Draft } from '@/core/forms/useDraft';
import { AutomationSelect } from '@/core/games/AutomationSelect';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { ruleFields } from '@/core/games/ruleFields';
import { SnipeRulesFields } from '@/core/games/SnipeRulesFields';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { Notice } from '@/core/kit/Notice';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import type { ThroneRules } from '../rules';
import { throneRulesSchema } from '../rulesSchema';

interface RulesColumnProps {
  data: AppData;
  /**
   * Holds the edited rules, which may differ from those the host plays by.
   */
  draft: Draft<ThroneRules>;
  /**
   * The mode the host has now. It is compared with the draft's mode to warn before a save that
   * would empty the throne: the engine's config op clears the game when the mode differs, and
   * keeps king and totals when other rules change. Choosing the stored mode again takes the
   * warning away.
   */
  storedMode: ThroneRules['mode'];
}

/** The card's form: whether there are rounds, and what counts. */
export function RulesColumn({ data, draft, storedMode }: RulesColumnProps) {
  const { value, edit } = draft;
  const { whole } = ruleFields(draft, throneRulesSchema);
  // Follows the draft and not storedMode. Switching to endless hides the round fields but edits
  // the mode alone.
  const inRounds = value.mode === 'round';
  const seconds = translate('שנ׳');
  return (
    <>
      <ChoiceField
        label={translate('איך משחקים')}
        hint={
          inRounds
            ? translate('ספירה לאחור, ומי שעל הכס באפס מנצח')
            : translate('הכס פתוח כל השידור, בלי זוכה')
        }
        options={[
          ['endless', translate('כל השידור')],
          ['round', translate('סבבים')],
        ]}
        value={value.mode}
        onChange={mode => edit({ mode })}
      />
      {value.mode !== storedMode && (
        <Notice kind="warn">{translate('שינוי הצורה מפנה את הכס ומתחיל מחדש.')}</Notice>
      )}
      {inRounds && (
        <>
          {whole('roundSeconds', translate('אורך סבב'), { step: 30, unit: seconds })}
          <SnipeRulesFields
            draft={draft}
            schema={throneRulesSchema}
            description={translate('עקיפה בשניות האחרונות מוסיפה זמן, כדי שלמלך תהיה הזדמנות לענות')}
          />
        </>
      )}
      {whole('minGift', translate('מתנה מינימלית שנספרת'), {
        hint: translate('1 = כל מתנה'),
        unit: translate('מטבעות¦unit'),
      })}
      <AutomationSelect
        data={data}
        label={translate('כשיש מלך חדש, להפעיל')}
        hint={translate('{nickname} באוטומציה = המלך החדש')}
        value={value.onNewKing}
        onChange={onNewKing => edit({ onNewKing })}
      />
      {inRounds && (
        <AutomationSelect
          data={data}
          label={translate('כשסבב נגמר עם מלך, להפעיל')}
          value={value.onWin}
          onChange={onWin => edit({ onWin })}
        />
      )}
      <GameCardFoot>
        <SaveBar draft={draft} onSave={() => void draft.save({ success: translate('חוקי הכס נשמרו') })} />
      </GameCardFoot>
    </>
  );
}
