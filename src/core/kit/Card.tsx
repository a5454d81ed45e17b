/*
 * Frames page content as a section: an optional head, then the children as they are, then an
 * optional foot. A card without title and actions has no head element at all.
 */
import type { ReactNode } from 'react';
import './Card.css';
import { Icon } from './drawings/Icon';
import type { IconName } from './drawings/iconNames';
import { keepPrefixes } from './keepPrefixes';

interface CardProps {
  /** Before the title. */
  icon?: IconName;
  /**
   * The icon is drawn inside this heading, so an icon without a title doesn't show.
   */
  title?: ReactNode;
  /**
   * Shown only beside a title or actions, since the head that holds it depends on those two.
   */
  description?: ReactNode;
  actions?: ReactNode;
  footer?: ReactNode;
  className?: string;
  id?: string;
  children?: ReactNode;
}

export function Card({ icon, title, description, actions, footer, className, id, children }: CardProps) {
  return (
    <section className={className ? `card ${className}` : 'card'} id={id}>
      {(title || actions) && (
        <header className="card-head">
          <div className="card-head-text">
            {title && (
              <h2>
                {icon && <Icon name={icon} size={18} />}
                {title}
              </h2>
            )}
            {description && <p>{keepPrefixes(description)}</p>}
          </div>
          {actions && <div className="card-actions">{actions}</div>}
        </header>
      )}
      {children}
      {footer && <footer className="card-foot">{footer}</footer>}
    </section>
  );
}
