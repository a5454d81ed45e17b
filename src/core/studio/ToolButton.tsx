import { IconButton } from '../kit/controls/IconButton';
import { Icon } from '../kit/drawings/Icon';
import type { IconName } from '../kit/drawings/iconNames';
import { StudioIcon, type StudioIconName } from './StudioIcon';
import './ToolButton.css';

interface ToolButtonProps {
  icon?: StudioIconName;
  /** An icon of the kit, where the studio has none of its own. */
  appIcon?: IconName;
  /** Its name, and its tooltip. */
  label: string;
  onClick: () => void;
  /** For tools that are switched on and off. */
  pressed?: boolean;
  disabled?: boolean;
  tipBelow?: boolean;
}

/** A tool of the studio's bars. */
export function ToolButton({
  icon,
  appIcon,
  label,
  onClick,
  pressed,
  disabled = false,
  tipBelow = true,
}: ToolButtonProps) {
  const kitIcon = appIcon ? <Icon name={appIcon} size={18} /> : null;
  return (
    <IconButton
      icon={icon ? <StudioIcon name={icon} /> : kitIcon}
      label={label}
      size="sm"
      className="tool"
      tipBelow={tipBelow}
      aria-pressed={pressed}
      disabled={disabled}
      onClick={onClick}
    />
  );
}
