import type { Draft } from '../forms/useDraft';
import type { SnipeRules } from '../model/games/snipe';
import { translate } from '../model/text/translate';
import { ruleFields } from './ruleFields';

interface SnipeRulesFieldsProps {
  draft: Pick<Draft<SnipeRules>, 'value' | 'edit'>;
  /** Of the rules that these are a part of. */
  schema: { shape: { [Key in keyof SnipeRules]: unknown } };
  description: string;
  /** How often is usual. */
  mostHint?: string;
}

/** Whether and how whoever is overtaken in the last seconds gets time to answer. */
export function SnipeRulesFields({ draft, schema, description, mostHint }: SnipeRulesFieldsProps) {
  const { whole, toggle } = ruleFields(draft, schema);
  const unit = translate('שנ׳');
  return (
    <>
      {toggle('snipeOn', translate('הגנת צליפה'), description)}
      {draft.value.snipeOn && (
        <>
          <div className="fields">
            {whole('snipeWindowSec', translate('בשניות האחרונות'), { unit })}
            {whole('snipeAddSec', translate('מוסיף'), { unit })}
          </div>
          {whole('snipeMax', translate('כמה פעמים לכל היותר'), { hint: mostHint })}
        </>
      )}
    </>
  );
}
