/*
 * Edits who may ask for songs, how many may wait and how long one may be. It holds no state: each
 * field shows a value from settings and hands onSave a change with just its own key. Two of the
 * fields depend on the chosen roles, the minimum level on 'team' and the list of names on 'users'.
 */
import { AmountField } from '@/core/forms/AmountField';
import { RoleChips } from '@/core/forms/RoleChips';
import { UsersField } from '@/core/forms/UsersField';
import { Card } from '@/core/kit/Card';
import { audiencesWithTeam } from '@/core/model/automations/automations';
import type { MusicConfig } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import type { SaveMusic } from './page';

interface MusicFormProps {
  settings: MusicConfig;
  onSave: SaveMusic;
}

/** Who may ask for songs, and how many. */
export function WhoCard({ settings, onSave }: MusicFormProps) {
  // Taking a role away hides its field but saves only the roles, so this change leaves teamMin and
  // users as they are, and they show again when the role is picked once more. The amounts are
  // rounded before saving, so 2.5 would be stored as 3.
  const { roles } = settings;
  return (
    <Card
      icon="users"
      title={translate('מי יכול לבקש')}
      description={translate('מודים תמיד יכולים. מספיק שהצופה מתאים לאחד התפקידים.')}
    >
      <RoleChips
        label={translate('מי יכול לבקש')}
        roles={audiencesWithTeam}
        value={roles}
        onChange={next => void onSave({ roles: next })}
      />
      {roles.includes('team') && (
        <AmountField
          label={translate('רמה מינימלית במועדון')}
          whenLeft
          min={1}
          max={50}
          value={settings.teamMin}
          onChange={next => void onSave({ teamMin: Math.round(next) })}
        />
      )}
      {roles.includes('users') && <UsersField value={settings.users} onChange={users => onSave({ users })} />}
      <div className="fields">
        <AmountField
          label={translate('מקסימום שירים בתור')}
          whenLeft
          min={1}
          max={100}
          value={settings.maxQueue}
          onChange={next => void onSave({ maxQueue: Math.round(next) })}
        />
        <AmountField
          label={translate('אורך מקסימלי לשיר')}
          hint={translate('0 = בלי הגבלה')}
          whenLeft
          min={0}
          max={120}
          unit={translate('דקות')}
          value={settings.maxMinutes}
          onChange={next => void onSave({ maxMinutes: Math.round(next) })}
        />
      </div>
    </Card>
  );
}
