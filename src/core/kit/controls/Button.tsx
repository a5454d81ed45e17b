import type { ComponentProps } from 'react';
import './Button.css';
import { Icon } from '../drawings/Icon';
import type { IconName } from '../drawings/iconNames';
import { useHeldOff } from './useHeldOff';

export type ButtonVariant = 'primary' | 'secondary' | 'ghost' | 'ok' | 'danger' | 'stop';
export type ButtonSize = 'sm' | 'lg';

interface ButtonProps extends Omit<ComponentProps<'button'>, 'title'> {
  variant?: ButtonVariant;
  size?: ButtonSize;
  icon?: IconName;
  /** Under way: the button can't be pressed again and turns a wheel in place of its icon. */
  busy?: boolean;
  /** Explains the button when it is pointed at or reached by keyboard. */
  title?: string;
  /** As wide as its container. */
  block?: boolean;
}

/** The classes of a button, also for links that look like one. */
export function buttonClass(
  variant: ButtonVariant = 'secondary',
  size?: ButtonSize,
  ...more: string[]
): string {
  return ['btn', variant !== 'secondary' && `btn-${variant}`, size && `btn-${size}`, ...more]
    .filter(Boolean)
    .join(' ');
}

export function Button({
  variant,
  size,
  icon,
  busy = false,
  disabled = false,
  type = 'button',
  title,
  block = false,
  className = '',
  children,
  ...rest
}: ButtonProps) {
  const held = useHeldOff(disabled || busy, rest);
  return (
    <button
      {...rest}
      {...held}
      type={type}
      className={buttonClass(variant, size, block ? 'btn-block' : '', className)}
      aria-busy={busy || undefined}
      data-tip={title}
      aria-description={title}
    >
      {busy ? <span className="btn-spinner" /> : icon && <Icon name={icon} size={size === 'sm' ? 16 : 18} />}
      {children}
    </button>
  );
}
