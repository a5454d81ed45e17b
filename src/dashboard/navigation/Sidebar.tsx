/*
 * Draws the column beside the page: the name, the navigation and a foot with settings, support and
 * the small links. It holds no state of its own: route, counts and the panel's state come from the
 * frame, and links change the route only through the address. The window's width is read once here
 * and handed down, so that all parts turn to icons with tips together.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { Logo } from '@/core/kit/drawings/Logo';
import { appVersion } from '@/core/model/service/version';
import { translate } from '@/core/model/text/translate';
import type { Route } from '@/core/routes';
import { useSupportInbox } from '@/core/support/supportInbox';
import { NavList } from './NavList';
import type { NavGroup } from './navModel';
import './Sidebar.css';
import { settingsEntry } from './screens';
import { useNarrowWindow } from './useNarrowWindow';

interface SidebarProps {
  groups: readonly NavGroup[];
  route: Route;
  /** How many rules and entrances there are; 0 until the data is here. */
  automations: number;
  /**
   * Shown at the route `vip`; `automations` has the same name as its route.
   */
  vips: number;
  /**
   * Only passed on to `NavList`, which measures its mark again when it changes.
   */
  ready: boolean;
  /**
   * The frame holds this state; the button shows it and asks for the change through `onSupport`.
   */
  supportOpen: boolean;
  /** None while there is no support panel to open. */
  onSupport: () => void;
}

export function Sidebar({ groups, route, automations, vips, ready, supportOpen, onSupport }: SidebarProps) {
  const narrow = useNarrowWindow();
  return (
    <aside className="sidebar">
      <a className="sidebar-brand" href="#/home" aria-label={translate('TAVRO – לוח בקרה')}>
        <Logo size={38} />
        <span className="sidebar-name">TAVRO</span>
      </a>
      <NavList
        groups={groups}
        route={route}
        counts={{ automations, vip: vips }}
        ready={ready}
        narrow={narrow}
      />
      <footer className="sidebar-foot">
        <FootLink route="settings" current={route} icon={settingsEntry.icon} narrow={narrow}>
          {translate(settingsEntry.label)}
        </FootLink>
        <div className="sidebar-small">
          <SupportButton open={supportOpen} onClick={onSupport} narrow={narrow} />
          <SmallLink route="terms" current={route} icon="list" narrow={narrow}>
            {translate('תנאי שימוש¦link')}
          </SmallLink>
          <SmallLink route="privacy" current={route} icon="lock" narrow={narrow}>
            {translate('פרטיות')}
          </SmallLink>
          <a
            className="sidebar-version"
            href="#/settings"
            aria-label={translate('הגרסה שלך: {0}', appVersion)}
          >
            <span className="ltr">{appVersion}</span>
          </a>
        </div>
      </footer>
    </aside>
  );
}

/**
 * Shared by both kinds of link in the foot, so that they are called in the same way.
 */
interface LinkProps {
  route: Route;
  current: Route;
  /**
   * `FootLink` draws it at any width, `SmallLink` only in the narrow sidebar.
   */
  icon: IconName;
  narrow: boolean;
  /**
   * Plain text and not elements, because in the narrow sidebar the same words also become the
   * value of `data-tip`.
   */
  children: string;
}

/**
 * Looks like an item of `NavList` but stands outside its `nav`, so the moving mark never comes
 * here; the current page is told by `aria-current` alone.
 */
function FootLink({ route, current, icon, narrow, children }: LinkProps) {
  return (
    <a
      className="sidebar-item"
      href={`#/${route}`}
      aria-current={route === current ? 'page' : undefined}
      data-tip={narrow ? children : undefined}
      data-tip-pos="beside"
    >
      <Icon name={icon} size={20} />
      <span className="sidebar-label">{children}</span>
    </a>
  );
}

/** In the narrow sidebar a drawing, with the words as its tip: in most languages they are wider than it is. */
function SmallLink({ route, current, icon, narrow, children }: LinkProps) {
  // `undefined` leaves an attribute out altogether, so a wide sidebar has no tip that repeats the
  // visible words.
  return (
    <a
      href={`#/${route}`}
      aria-current={route === current ? 'page' : undefined}
      data-tip={narrow ? children : undefined}
      data-tip-pos="beside"
    >
      {narrow && <Icon name={icon} size={15} />}
      <span className="sidebar-label">{children}</span>
    </a>
  );
}

/**
 * The button takes no count: it asks the support inbox itself.
 */
interface SupportButtonProps {
  open: boolean;
  onClick: () => void;
  narrow: boolean;
}

/**
 * A button and not a link, because the panel opens over any page and leaves the route as it is.
 * The dot appears when the inbox has something unseen; `AppShell` reads the same inbox and then
 * opens the panel at `mine` instead of `chat`.
 */
function SupportButton({ open, onClick, narrow }: SupportButtonProps) {
  const { unseen } = useSupportInbox();
  return (
    <button
      type="button"
      className="sidebar-support"
      aria-expanded={open}
      data-tip={narrow ? translate('תמיכה') : undefined}
      data-tip-pos="beside"
      onClick={onClick}
    >
      <Icon name="chat" size={15} />
      <span className="sidebar-label">{translate('תמיכה')}</span>
      {unseen > 0 && (
        <span className="sidebar-dot own-colors" role="img" aria-label={translate('תשובה חדשה')} />
      )}
    </button>
  );
}
