/*
 * Shows the studio's small controls in their different states: all the icons, tool buttons
 * pressed, disabled and with the tip elsewhere, and both sorts of `Popover`. The chosen backdrop
 * goes through `useCanvasPrefs`; the rest is local or does nothing.
 */
import { useState } from 'react';
import '../kit/base.css';
import './canvasBackdrop.css';
import { canvasBackdrops, useCanvasPrefs } from './canvasPrefs';
import { Popover } from './Popover';
import { StudioIcon, type StudioIconName } from './StudioIcon';
import { ToolButton } from './ToolButton';

/**
 * The type refuses a name that doesn't exist, but not a missing one: a name added to
 * `StudioIconName` has to be added here by hand to be seen.
 */
const icons: StudioIconName[] = [
  'undo',
  'redo',
  'zoomIn',
  'zoomOut',
  'magnet',
  'centerH',
  'centerV',
  'expand',
  'safe',
  'alignLeft',
  'alignHCenter',
  'alignRight',
  'alignTop',
  'alignVCenter',
  'alignBottom',
  'distributeH',
  'distributeV',
  'front',
  'back',
  'fit',
];

export function Icons() {
  return (
    <div className="row" style={{ padding: 16 }}>
      {icons.map(name => (
        <StudioIcon key={name} name={name} size={32} />
      ))}
    </div>
  );
}

export function Tools() {
  // One state drives two buttons in opposite ways, so a pressed and an unpressed one are always
  // side by side.
  const [on, setOn] = useState(true);
  return (
    <div className="row" style={{ padding: 16 }}>
      <ToolButton icon="magnet" label="הצמדה" pressed={on} onClick={() => setOn(!on)} />
      <ToolButton appIcon="phone" label="תצוגת צופה" pressed={!on} onClick={() => setOn(!on)} />
      <ToolButton icon="undo" label="בטל" disabled onClick={() => {}} />
      <ToolButton icon="fit" label="התאם לחלון" tipBelow={false} onClick={() => {}} />
    </div>
  );
}

/** A menu that opens at the start of its button, and a small window at the end of another. */
export function Popovers() {
  const [{ bg }, setPrefs] = useCanvasPrefs();
  // The first panel keeps the class `menu`, so its buttons need a role that starts with `menuitem`
  // for the arrow keys to find them. The second, of the class `stack`, becomes a dialog without
  // those keys.
  return (
    <div className="row row-between" style={{ padding: 16, minHeight: 240, alignItems: 'start' }}>
      <Popover
        label="רקע הקנבס"
        trigger={({ toggle }) => <ToolButton appIcon="image" label="רקע הקנבס" onClick={toggle} />}
      >
        {close =>
          canvasBackdrops.map(each => (
            <button
              key={each}
              type="button"
              role="menuitemradio"
              aria-checked={each === bg}
              onClick={() => {
                // Choosing an item doesn't close a `Popover` by itself, so the item has to.
                close();
                setPrefs({ bg: each });
              }}
            >
              <i className="canvas-bg" data-bg={each} style={{ width: 18, height: 18, borderRadius: 5 }} />
              <b>{each}</b>
              {each === bg && <small>כך עכשיו</small>}
            </button>
          ))
        }
      </Popover>
      <Popover
        label="חלון קטן"
        panelClass="stack"
        align="end"
        trigger={({ toggle }) => <ToolButton appIcon="edit" label="שם" onClick={toggle} />}
      >
        {() => <input className="input" aria-label="שם" defaultValue="הפרופיל שלי" />}
      </Popover>
    </div>
  );
}
