import type { ComponentProps, ReactElement } from 'react';
import { Icon } from '../drawings/Icon';
import type { IconName } from '../drawings/iconNames';
import { type ButtonSize, type ButtonVariant, buttonClass } from './Button';
import { useHeldOff } from './useHeldOff';

interface IconButtonProps extends Omit<ComponentProps<'button'>, 'children' | 'title'> {
  /** An icon of another set comes as an element. */
  icon: IconName | ReactElement | null;
  /** Its name, read aloud and, as a rule, shown as its tooltip. */
  label: string;
  /** A tooltip that says something else. */
  tip?: string;
  variant?: ButtonVariant;
  size?: ButtonSize;
  /** The tooltip stands below, for buttons near the window's top. */
  tipBelow?: boolean;
}

/** A button that shows only an icon. */
export function IconButton({
  icon,
  label,
  tip = label,
  variant = 'ghost',
  size,
  tipBelow = false,
  className = '',
  disabled = false,
  ...rest
}: IconButtonProps) {
  const held = useHeldOff(disabled, rest);
  return (
    <button
      type="button"
      {...rest}
      {...held}
      className={buttonClass(variant, size, 'btn-icon', className)}
      aria-label={label}
      data-tip={tip}
      data-tip-pos={tipBelow ? 'below' : undefined}
    >
      {typeof icon === 'string' ? <Icon name={icon} size={size === 'sm' ? 16 : 18} /> : icon}
    </button>
  );
}
