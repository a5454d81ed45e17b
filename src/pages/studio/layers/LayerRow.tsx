/*
 * Shows one widget as a row of the layer list: a name button, switches for lock and visibility,
 * and a menu. Clicks, menu items and a finished rename go out through callbacks with the widget's
 * id; the row itself changes no widget. While renaming is set, an input stands in place of the
 * name button, and a ref carries the focus back to the button afterwards. Drag events go to
 * handlers shared by the rows, and what they find out returns as the dragged and drop props.
 */
import { memo, useEffect, useRef } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { isLocked } from '@/core/model/studio/studioDoc';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { Popover } from '@/core/studio/Popover';
import { widgetIcons } from '@/overlay/editing/widgetEditorMeta';
import type { DropPlace, LayersPanelProps } from '../contract';
import { shownName } from '../shownName';
import { LayerMenu } from './LayerMenu';
import { LayerRenameInput } from './LayerRenameInput';
import type { LayerDragHandlers } from './useLayerDrag';

interface LayerRowProps
  extends Pick<LayersPanelProps, 'onSelect' | 'onAction' | 'onRename' | 'onRenameDone'> {
  widget: WidgetRecord;
  selected: boolean;
  renaming: boolean;
  /** Rows that a filter has picked have no places to be dragged to. */
  movable: boolean;
  dragged: boolean;
  /** Where the dragged row would go. */
  drop: DropPlace | undefined;
  /**
   * One object that stays the same between drawings, so it doesn't defeat the memo below.
   */
  drag: LayerDragHandlers;
}

export const LayerRow = memo(function LayerRow({
  widget,
  selected,
  renaming,
  movable,
  dragged,
  drop,
  drag,
  onSelect,
  onAction,
  onRename,
  onRenameDone,
}: LayerRowProps) {
  const { id, kind, visible } = widget;
  const locked = isLocked(widget);
  // For the button and the labels; the rename field starts from widget.name itself.
  const name = shownName(widget);
  const row = useRef<HTMLLIElement>(null);
  // Runs when the row becomes selected, also from the canvas. With nearest, a row that is already
  // in sight doesn't move.
  useEffect(() => {
    if (selected) row.current?.scrollIntoView({ block: 'nearest' });
  }, [selected]);

  // Whether the name button takes the focus when it comes back. A ref, as setting it must not
  // cause a drawing.
  const refocus = useRef(false);
  // React calls this when the button appears. The mark is cleared each time, or a later drawing
  // would pull the focus away from where it has gone since.
  const takeFocusBack = (button: HTMLButtonElement | null) => {
    if (button && refocus.current) button.focus();
    refocus.current = false;
  };

  return (
    <li
      ref={row}
      className="layer"
      data-selected={selected || undefined}
      data-hidden={!visible || undefined}
      data-dragged={dragged || undefined}
      data-drop={drop}
      draggable={movable && !renaming}
      onDragStart={event => drag.start(event, id)}
      onDragOver={event => drag.over(event, id)}
      onDrop={drag.drop}
      onDragEnd={drag.end}
    >
      <span className="layer-grip" data-off={!movable || undefined}>
        <Icon name="drag" size={14} />
      </span>
      <span className="layer-kind">
        <Icon name={widgetIcons[kind]} size={16} />
      </span>
      {renaming ? (
        <LayerRenameInput
          name={widget.name}
          onDone={(next, byKey) => {
            // Set before the callbacks bring the button back. After Enter or Escape it is true;
            // after a blur the focus has gone where the streamer put it and stays there.
            refocus.current = byKey;
            // Null means that the old name stays; onRenameDone still has to run, or the field
            // would remain.
            if (next !== null) onRename(id, next);
            onRenameDone();
          }}
        />
      ) : (
        <button
          ref={takeFocusBack}
          type="button"
          className="layer-name"
          aria-pressed={selected}
          data-tip={translate('לחיצה כפולה לשינוי שם')}
          onClick={event => onSelect(id, event.shiftKey || event.ctrlKey || event.metaKey)}
          onDoubleClick={() => onAction(id, 'rename')}
        >
          <bdi className="cut-2">{name}</bdi>
        </button>
      )}
      <span className="layer-tools">
        <Tool
          icon={locked ? 'lock' : 'unlock'}
          label={locked ? translate('בטל נעילה: {0}', name) : translate('נעל: {0}', name)}
          tip={locked ? translate('נעול. לחץ לביטול') : translate('נעל במקום')}
          on={locked}
          reachable={selected}
          onClick={() => onAction(id, 'lock')}
        />
        <Tool
          icon={visible ? 'eye' : 'eyeOff'}
          label={visible ? translate('הסתר: {0}', name) : translate('הצג: {0}', name)}
          tip={visible ? translate('הסתר מהשידור') : translate('מוסתר. לחץ להצגה')}
          on={!visible}
          reachable={selected}
          onClick={() => onAction(id, 'visible')}
        />
        <Popover
          align="end"
          label={translate('פעולות: {0}', name)}
          trigger={({ open, toggle }) => (
            <IconButton
              icon="more"
              size="sm"
              className="layer-tool"
              label={translate('עוד פעולות: {0}', name)}
              aria-haspopup="menu"
              aria-expanded={open}
              tabIndex={selected || open ? 0 : -1}
              onClick={toggle}
            />
          )}
        >
          {close => <LayerMenu widget={widget} onAction={action => onAction(id, action)} onClose={close} />}
        </Popover>
      </span>
    </li>
  );
});

interface ToolProps {
  icon: 'lock' | 'unlock' | 'eye' | 'eyeOff';
  label: string;
  tip: string;
  /**
   * Pressed, which for the eye means hidden. Such a switch stays in reach of the Tab key in an
   * unselected row too.
   */
  on: boolean;
  reachable: boolean;
  onClick: () => void;
}

/**
 * A switch at the end of a row. The Tab key stops at those of selected rows alone, or it would take more than a hundred
 * steps through the list of a full canvas.
 */
const Tool = ({ icon, label, tip, on, reachable, onClick }: ToolProps) => (
  <IconButton
    icon={icon}
    size="sm"
    className="layer-tool"
    label={label}
    tip={tip}
    aria-pressed={on}
    tabIndex={reachable || on ? 0 : -1}
    onClick={onClick}
  />
);
