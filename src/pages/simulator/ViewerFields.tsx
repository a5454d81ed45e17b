/*
 * Edits the made-up viewer: display name, handle, roles and fan club level. The viewer is held by
 * the parent, and each field goes through edit, which reports a full new viewer with one property
 * replaced. The roles are toggles that don't exclude one another, so a viewer can be a subscriber
 * and a moderator at once.
 */
import { AmountField } from '@/core/forms/AmountField';
import { InputField } from '@/core/forms/InputField';
import { TextField } from '@/core/forms/TextField';
import { TextInput } from '@/core/forms/TextInput';
import { Field } from '@/core/kit/controls/Field';
import { Icon } from '@/core/kit/drawings/Icon';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { highestTeamLevel, type SimViewer } from './viewer';

/**
 * Each role here is also the name of a boolean property of SimViewer: the buttons read
 * viewer[role] and write its opposite under the same key. A role added here therefore needs a
 * property of that name.
 */
const roles = translatedOnce(
  (): readonly [role: 'follower' | 'subscriber' | 'moderator', label: string][] => [
    ['follower', translate('עוקב')],
    ['subscriber', translate('מנוי')],
    ['moderator', translate('מנחה')],
  ],
);

interface ViewerFieldsProps {
  viewer: SimViewer;
  /**
   * Expects a complete viewer, not a partial change.
   */
  onChange: (viewer: SimViewer) => void;
}

/** Who sends the event. */
export function ViewerFields({ viewer, onChange }: ViewerFieldsProps) {
  // Copies the viewer instead of changing it in place. With follower false, a click on that chip
  // passes { follower: true }, and the name, handle and other roles are carried over from the
  // viewer of this render.
  const edit = (change: Partial<SimViewer>) => onChange({ ...viewer, ...change });
  return (
    <>
      <div className="sim-viewer">
        <TextField label={translate('שם לתצוגה')} value={viewer.name} onChange={name => edit({ name })} />
        <InputField
          label={translate('שם משתמש')}
          hint={translate('כניסות VIP ואוטומציות לצופים מסוימים בודקות אותו')}
        >
          <span className="sim-handle" dir="ltr">
            <span aria-hidden="true">@</span>
            <TextInput dir="ltr" value={viewer.handle} onChange={handle => edit({ handle })} />
          </span>
        </InputField>
      </div>
      <div className="sim-viewer">
        <Field label={translate('תפקידים')}>
          <div className="row sim-roles" role="group" aria-label={translate('תפקידי הצופה')}>
            {roles().map(([role, label]) => (
              <button
                key={role}
                type="button"
                className="chip"
                aria-pressed={viewer[role]}
                onClick={() => edit({ [role]: !viewer[role] })}
              >
                {viewer[role] && <Icon name="check" size={14} />}
                {label}
              </button>
            ))}
          </div>
        </Field>
        <AmountField
          label={translate('מועדון מעריצים, רמה')}
          name={translate('רמה במועדון המעריצים (0 = לא חבר)')}
          min={0}
          max={highestTeamLevel}
          value={viewer.teamLevel}
          onChange={level => edit({ teamLevel: Math.round(level) })}
        />
      </div>
    </>
  );
}
