import type { ReactNode } from 'react';
import './PageHeader.css';

interface PageHeaderProps {
  title: ReactNode;
  description?: ReactNode;
  actions?: ReactNode;
  /** For pages that need their height for something else. */
  compact?: boolean;
}

export function PageHeader({ title, description, actions, compact = false }: PageHeaderProps) {
  return (
    <header className={compact ? 'page-header compact' : 'page-header'}>
      <div className="page-header-text">
        <h1>{title}</h1>
        {description && <p>{description}</p>}
      </div>
      {actions && <div className="page-header-actions">{actions}</div>}
    </header>
  );
}
