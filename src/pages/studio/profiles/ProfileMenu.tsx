/*
 * Draws the button that names the profile on air, and the popover behind it with the list of
 * profiles and the four commands. It changes no profile itself: a choice ends in a callback from
 * the props, and `useProfileCommands` supplies those. The item whose id equals that of the current
 * profile is the one shown as checked. List and commands alike close the popover before they call
 * out.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { translate } from '@/core/model/text/translate';
import { Popover } from '@/core/studio/Popover';
import type { StudioHeaderProps } from '../contract';
import './ProfileMenu.css';

/**
 * Derived from the header's props, so a callback that changes its signature there is checked here
 * too.
 */
type ProfileMenuProps = Omit<StudioHeaderProps, 'orientation' | 'onOrientation' | 'presence' | 'onCopy'>;

interface Command {
  icon: IconName;
  label: string;
  run: () => void;
  danger?: boolean;
}

/** Tells which layout is on air, and opens the list of all of them. */
export function ProfileMenu({ profiles, profile, onSwitch, ...on }: ProfileMenuProps) {
  const commands: Command[] = [
    { icon: 'plus', label: translate('פרופיל חדש'), run: on.onCreate },
    { icon: 'edit', label: translate('שנה שם'), run: on.onRename },
    { icon: 'copyPlus', label: translate('שכפל את הפרופיל'), run: on.onDuplicate },
    { icon: 'trash', label: translate('מחק את הפרופיל'), run: on.onDelete, danger: true },
  ];
  // With a single profile left, the delete command is disabled and `whyNot` is given as its
  // tooltip and its description.
  const isOnly = profiles.length < 2;
  const whyNot = translate('צריך להשאיר לפחות פרופיל אחד');
  return (
    <Popover
      label={translate('פרופילים')}
      className="profiles"
      trigger={({ open, toggle }) => (
        <button
          type="button"
          className="profiles-button"
          aria-haspopup="menu"
          aria-expanded={open}
          onClick={toggle}
        >
          <span className="profiles-current">
            <small className="cut">{translate('פרופיל בשידור')}</small>
            <bdi className="cut">{profile.name}</bdi>
          </span>
          <Icon name="down" size={16} />
        </button>
      )}
    >
      {close => {
        // Builds a click handler and runs nothing during render. The popover is told to close
        // before the action starts, because the action may open a dialog or a confirmation of its
        // own. Choosing the profile already on air closes the menu and does no more, since its
        // action stops at the id comparison.
        const choose = (run: () => void) => () => {
          close();
          run();
        };
        return (
          <>
            <p className="profiles-title">{translate('הלינק מציג את הפרופיל המסומן')}</p>
            <div className="menu profiles-list">
              {profiles.map(({ id, name, widgets }) => (
                <button
                  key={id}
                  type="button"
                  role="menuitemradio"
                  aria-checked={id === profile.id}
                  className="profiles-item"
                  onClick={choose(() => id !== profile.id && onSwitch(id))}
                >
                  <Icon name={id === profile.id ? 'check' : ''} size={17} />
                  <bdi className="cut">{name}</bdi>
                  <small>{translate('{0} רכיבים', widgets.length)}</small>
                </button>
              ))}
            </div>
            <hr />
            {commands.map(({ icon, label, run, danger }) => {
              // Applies to deletion alone. The other commands leave `danger` undefined, so they
              // stay enabled even when there is one profile.
              const refused = danger && isOnly;
              return (
                <button
                  key={icon}
                  type="button"
                  role="menuitem"
                  className={danger ? 'menu-danger' : undefined}
                  disabled={refused}
                  data-tip={refused ? whyNot : undefined}
                  data-tip-pos="beside"
                  aria-description={refused ? whyNot : undefined}
                  onClick={choose(run)}
                >
                  <Icon name={icon} size={17} />
                  <b>{label}</b>
                </button>
              );
            })}
          </>
        );
      }}
    </Popover>
  );
}
