/*
 * Heads a page with its main title, an optional description and optional actions beside them.
 */
import type { ReactNode } from 'react';
import { Icon } from './drawings/Icon';
import type { IconName } from './drawings/iconNames';
import { keepPrefixes } from './keepPrefixes';
import './PageHeader.css';

interface PageHeaderProps {
  /** Before the title. */
  icon?: IconName;
  title: ReactNode;
  /**
   * Needs no other prop, unlike in `Card`, because this header is drawn in every case.
   */
  description?: ReactNode;
  actions?: ReactNode;
  /** For pages that need their height for something else. */
  compact?: boolean;
}

/**
 * `compact` only adds a class; icon, description and actions are drawn the same way, so the saved
 * height is up to the stylesheet.
 */
export function PageHeader({ icon, title, description, actions, compact = false }: PageHeaderProps) {
  return (
    <header className={compact ? 'page-header compact' : 'page-header'}>
      <div className="page-header-text">
        <h1>
          {icon && <Icon name={icon} size={24} />}
          {title}
        </h1>
        {description && <p>{keepPrefixes(description)}</p>}
      </div>
      {actions && <div className="page-header-actions">{actions}</div>}
    </header>
  );
}
