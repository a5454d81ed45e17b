/*
 * Draws an icon, then a title, a text and an action, the last three only when given.
 */
import type { ReactNode } from 'react';
import './EmptyState.css';
import { Icon } from './drawings/Icon';
import type { IconName } from './drawings/iconNames';
import { keepPrefixes } from './keepPrefixes';

interface EmptyStateProps {
  /**
   * A sparkle when left out, so the icon's place is filled.
   */
  icon?: IconName;
  title?: ReactNode;
  children?: ReactNode;
  /**
   * Placed after the text block as it is, so it brings its own button.
   */
  action?: ReactNode;
}

/** Stands where something will be: says what, and how to get there. */
export function EmptyState({ icon = 'sparkle', title, children, action }: EmptyStateProps) {
  return (
    <div className="empty">
      <span className="empty-icon">
        <Icon name={icon} size={26} />
      </span>
      {title && <strong>{title}</strong>}
      {children && <div className="empty-text">{keepPrefixes(children)}</div>}
      {action}
    </div>
  );
}
