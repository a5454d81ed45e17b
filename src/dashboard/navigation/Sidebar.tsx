import { Icon } from '@/core/kit/Icon';
import type { IconName } from '@/core/kit/iconNames';
import { Logo } from '@/core/kit/Logo';
import { appVersion } from '@/core/model/service/version';
import { useSupportInbox } from '@/core/supportInbox';
import { translate } from '@/core/translator';
import type { Route } from '../pageContract';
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
  vips: number;
  ready: boolean;
  supportOpen: boolean;
  /** None while there is no support panel to open. */
  onSupport: (() => void) | null;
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
        <FootLink route="settings" current={route} icon={settingsEntry.icon} tip={narrow}>
          {translate(settingsEntry.label)}
        </FootLink>
        <div className="sidebar-small">
          {onSupport && <SupportButton open={supportOpen} onClick={onSupport} />}
          <SmallLink route="terms" current={route}>
            {translate('תנאי שימוש')}
          </SmallLink>
          <SmallLink route="privacy" current={route}>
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

interface LinkProps {
  route: Route;
  current: Route;
  children: string;
}

function FootLink({ route, current, icon, tip, children }: LinkProps & { icon: IconName; tip: boolean }) {
  return (
    <a
      className="sidebar-item"
      href={`#/${route}`}
      aria-current={route === current ? 'page' : undefined}
      data-tip={tip ? children : undefined}
      data-tip-pos="beside"
    >
      <Icon name={icon} size={20} />
      <span className="sidebar-label">{children}</span>
    </a>
  );
}

function SmallLink({ route, current, children }: LinkProps) {
  return (
    <a href={`#/${route}`} aria-current={route === current ? 'page' : undefined}>
      {children}
    </a>
  );
}

function SupportButton({ open, onClick }: { open: boolean; onClick: () => void }) {
  const { unseen } = useSupportInbox();
  return (
    <button type="button" className="sidebar-support" aria-expanded={open} onClick={onClick}>
      <Icon name="chat" size={15} />
      {translate('תמיכה')}
      {unseen > 0 && <span className="sidebar-dot" role="img" aria-label={translate('תשובה חדשה')} />}
    </button>
  );
}
