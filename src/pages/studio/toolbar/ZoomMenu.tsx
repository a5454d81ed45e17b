/*
 * Shows the current zoom as a percentage and opens a menu to set it, either to fit the window or
 * to one of the presets. Zoom is a factor where 1 fits the whole canvas, so fitting is simply
 * `onZoom(1)`. The value belongs to the parent, which hands it in and is told of each choice.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import { Kbd } from '@/core/kit/Kbd';
import { translate } from '@/core/model/text/translate';
import { Popover } from '@/core/studio/Popover';
import { StudioIcon } from '@/core/studio/StudioIcon';
import type { CanvasToolbarProps } from '../contract';
import { ZOOM_PRESETS } from '../zoom';

/**
 * Rounds for display only: 1.25 is shown as 125%, and 0.333 as 33% although the zoom stays 0.333.
 */
const percent = (zoom: number): string => `${Math.round(zoom * 100)}%`;

export function ZoomMenu({ zoom, onZoom }: Pick<CanvasToolbarProps, 'zoom' | 'onZoom'>) {
  return (
    <Popover
      label={translate('זום')}
      trigger={({ open, toggle }) => (
        <button
          type="button"
          className="btn btn-ghost btn-sm canvas-zoom ltr tabular sr-place"
          aria-haspopup="menu"
          aria-expanded={open}
          data-tip={translate('זום. 100% = כל הקנבס בחלון')}
          data-tip-pos="below"
          onClick={toggle}
        >
          <span className="sr-only">{translate('זום')}</span>
          {percent(zoom)}
        </button>
      )}
    >
      {close => {
        // Takes the value and returns the click handler for it, so that each item gets its own
        // while rendering.
        const choose = (chosen: number) => () => {
          close();
          onZoom(chosen);
        };
        // A preset is checked only if it equals the zoom exactly; a zoom between two presets
        // leaves them all unmarked.
        return (
          <>
            <button type="button" role="menuitem" onClick={choose(1)}>
              <StudioIcon name="fit" />
              <b>{translate('התאם לחלון')}</b>
              <span className="menu-end">
                <Kbd>Ctrl+0</Kbd>
              </span>
            </button>
            <hr />
            {ZOOM_PRESETS.map(preset => (
              <button
                key={preset}
                type="button"
                role="menuitemradio"
                aria-checked={preset === zoom}
                onClick={choose(preset)}
              >
                <span className="canvas-menu-mark">{preset === zoom && <Icon name="check" size={16} />}</span>
                <b className="tabular">
                  <bdi dir="ltr">{percent(preset)}</bdi>
                </b>
              </button>
            ))}
          </>
        );
      }}
    </Popover>
  );
}
