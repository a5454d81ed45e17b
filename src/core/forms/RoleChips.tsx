/*
 * Draws a row of toggle chips that together choose one or more audiences. It holds no state: a
 * click works out the next list from `value` and hands it to `onChange`.
 */
import type { audiencesWithTop } from '../model/automations/automations';
import { translate } from '../model/text/translate';

type Role = (typeof audiencesWithTop)[number];

/**
 * The `Record` type makes a role without a label a compile error.
 */
const labels: Record<Role, string> = {
  all: 'כולם',
  followers: 'עוקבים',
  subscribers: 'מנויים',
  moderators: 'מודים',
  team: 'מועדון מעריצים',
  top: 'מובילי המתנות',
  users: 'צופים מסוימים',
};

interface RoleChipsProps<R extends Role> {
  label: string;
  /** Those to choose from: `audiencesWithTop`, or `audiencesWithTeam`. */
  roles: readonly R[];
  value: readonly R[];
  onChange: (roles: R[]) => void;
}

/** Which viewers something is for. "Everybody" stands alone, and is what remains when nobody is chosen. */
export function RoleChips<R extends Role>({ label, roles, value, onChange }: RoleChipsProps<R>) {
  const all = 'all' as R;
  const toggle = (role: R) => {
    // 'all' is dropped first, so ['all'] plus a click on followers gives ['followers']. Another
    // click there leaves an empty list, which becomes ['all'] again.
    const others = value.filter(each => each !== role && each !== all);
    const chosen = role === all ? [] : value.includes(role) ? others : [...others, role];
    onChange(chosen.length > 0 ? chosen : [all]);
  };
  return (
    <div className="row" role="group" aria-label={label}>
      {roles.map(role => (
        <button
          key={role}
          type="button"
          className="chip"
          aria-pressed={value.includes(role)}
          onClick={() => toggle(role)}
        >
          {translate(labels[role])}
        </button>
      ))}
    </div>
  );
}
