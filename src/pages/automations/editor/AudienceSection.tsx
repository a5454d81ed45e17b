/*
 * Shows the second section of the rule form, which narrows down the viewers who can set the rule
 * off. It keeps no state: values are read from `rule`, and a change goes back through `edit` as an
 * object with just the fields that changed. The name list and the top-gifter hint depend on the
 * chosen audience, while the notice about missing roles depends on what `roleMayBeMissing` says of
 * the whole rule.
 */
import { useMemo } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { TileRadioGroup } from '@/core/forms/TileRadioGroup';
import { UsersField } from '@/core/forms/UsersField';
import { Notice } from '@/core/kit/Notice';
import { automationAudiences } from '@/core/model/automations/automations';
import { audienceInfo, triggerInfo } from '@/core/model/automations/automationTexts';
import { roleMayBeMissing } from '@/core/model/automations/rule';
import type { VipEntry } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { normalizeUsername, parseUserList } from '@/core/model/viewers/username';
import { EditorSection } from './EditorSection';
import type { RuleFormProps } from './ruleForm';

interface AudienceSectionProps extends RuleFormProps {
  vips: readonly VipEntry[];
}

/** Who can set the rule off. */
export function AudienceSection({ rule, edit, errorFor, vips }: AudienceSectionProps) {
  // `uids` has no field of its own here; it is only kept or cleared along with `users`. The team
  // level is rounded on its way back, so 2.6 would be stored as 3.
  const { audience, users, uids, minTeamLevel } = rule;
  // Handles are normalized before the Set sees them, so two VIP entries that normalize to the same
  // name give one suggestion. One that normalizes to nothing is dropped.
  const known = useMemo(
    () => [...new Set(vips.map(({ handle }) => normalizeUsername(handle)))].filter(Boolean),
    [vips],
  );

  // Adding names keeps the ids, losing one clears them all. From "a, b" to "a, b, c" nothing is
  // gone and `uids` stays; from "a, b" to "a, c" the name b is not in `left`, so `uids` becomes
  // empty.
  const changeUsers = (next: string) => {
    const left = new Set(parseUserList(next));
    const isGone = parseUserList(users).some(name => !left.has(name));
    // Nobody knows which of the ids belongs to the name that was taken out.
    edit({ users: next, uids: isGone ? '' : uids });
  };

  return (
    <EditorSection number={2} title={translate('מי')} description={translate('מי יכול להפעיל אותה')}>
      <TileRadioGroup
        label={translate('מי יכול להפעיל')}
        className="tiles-three"
        value={audience}
        options={automationAudiences.map(kind => ({ value: kind, ...audienceInfo()[kind] }))}
        onChange={next => edit({ audience: next })}
      />
      {audience === 'users' && (
        <UsersField
          value={users}
          onChange={changeUsers}
          suggestions={known}
          error={errorFor('users')}
          hint={translate(
            'כתוב שם משתמש ולחץ Enter. אפשר להדביק כמה שמות מופרדים בפסיק. השמות מכניסות ה-VIP מוצעים תוך כדי הקלדה.',
          )}
        />
      )}
      {audience === 'top_gifter' && (
        <p className="field-hint">{translate('מי שנתן הכי הרבה מטבעות בשידור הנוכחי, ברגע האירוע.')}</p>
      )}
      {roleMayBeMissing(rule) && (
        <Notice>
          {translate(
            'TikTok מצרף את התפקיד של הצופה (עוקב, מנוי, מוד) בעיקר להודעות ולמתנות. עם {0} ייתכן שהוא חסר, ואז האוטומציה לא תרוץ.',
            triggerInfo()[rule.trigger].name,
          )}
        </Notice>
      )}
      <AmountField
        label={translate('רמת מועדון מעריצים מינימלית')}
        hint={translate('0 = בלי דרישה. מעל 0, רק חברי מועדון המעריצים ברמה הזו ומעלה.')}
        min={0}
        max={50}
        value={minTeamLevel}
        onChange={level => edit({ minTeamLevel: Math.round(level) })}
      />
    </EditorSection>
  );
}
