/*
 * Draws the items that act on one widget and reports the chosen one through onAction; it changes
 * no widget itself. A row of the layer list and the page's context menu both show it, and each
 * supplies its own way of closing.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { isLocked } from '@/core/model/studio/studioDoc';
import { translate } from '@/core/model/text/translate';
import { StudioIcon, type StudioIconName } from '@/core/studio/StudioIcon';
import type { LayerAction, LayerMenuProps } from '../contract';
import './LayerMenu.css';

interface ItemProps {
  action: LayerAction;
  text: string;
  icon?: IconName;
  /** Of the studio's own set. */
  studioIcon?: StudioIconName;
  /** Only told here; the page hears them. */
  keys?: string;
}

/** What can be done with one widget: the items of a menu, for an element of the class `menu`. */
export function LayerMenu({ widget, onAction, onClose }: LayerMenuProps) {
  const { visible } = widget;
  // The items name what a click will do: a locked widget gets the open lock here, where the row's
  // switch shows the closed one.
  const locked = isLocked(widget);
  // A function that gives back the button, not a component: one defined in here would be a new
  // type at each drawing, and React would build its buttons anew.
  const item = ({ action, text, icon, studioIcon, keys }: ItemProps) => (
    <button
      type="button"
      role="menuitem"
      tabIndex={-1}
      className={action === 'delete' ? 'layer-item menu-danger' : 'layer-item'}
      onClick={() => {
        // Closes first, so that whatever the action opens or focuses comes after the menu has been
        // told to go.
        onClose();
        onAction(action);
      }}
    >
      {icon && <Icon name={icon} size={17} />}
      {studioIcon && <StudioIcon name={studioIcon} size={17} />}
      <b>{text}</b>
      {keys && <small dir="ltr">{keys}</small>}
    </button>
  );
  return (
    <>
      {item({ action: 'rename', icon: 'edit', text: translate('שנה שם') })}
      {item({ action: 'duplicate', icon: 'copyPlus', text: translate('שכפל'), keys: 'Ctrl+D' })}
      {item({
        action: 'visible',
        icon: visible ? 'eyeOff' : 'eye',
        text: visible ? translate('הסתר מהשידור') : translate('הצג בשידור'),
      })}
      {item({
        action: 'lock',
        icon: locked ? 'unlock' : 'lock',
        text: locked ? translate('בטל נעילה') : translate('נעל במקום'),
      })}
      <hr className="menu-line" />
      {item({ action: 'front', studioIcon: 'front', text: translate('הבא לחזית'), keys: 'Ctrl+Shift+]' })}
      {item({ action: 'forward', icon: 'up', text: translate('שכבה אחת למעלה'), keys: 'Ctrl+]' })}
      {item({ action: 'backward', icon: 'down', text: translate('שכבה אחת למטה'), keys: 'Ctrl+[' })}
      {item({ action: 'back', studioIcon: 'back', text: translate('שלח לרקע'), keys: 'Ctrl+Shift+[' })}
      <hr className="menu-line" />
      {item({ action: 'delete', icon: 'trash', text: translate('מחק'), keys: 'Delete' })}
    </>
  );
}
