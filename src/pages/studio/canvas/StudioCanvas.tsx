/*
 * Stacks the canvas: the live stage at the bottom, the safe zones and the phone mock over it, then
 * the hit boxes, the snap guides and the selection rectangle. useCanvasFrame measures the
 * scrolling area and gives the frame its size, and useCanvasGestures turns presses into selection
 * and edits, whose passing state (guides, mode, marquee) comes back here to be drawn. Both share
 * the frame's ref, since pointer places are worked out from where the frame is on the screen.
 * Positions inside the frame are in percent, so they hold at any zoom.
 */
import { memo, type PointerEvent } from 'react';
import type { LiveClient } from '@/core/live/liveClient';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import type { Orientation } from '@/core/model/widgets/widget';
import { defaultZoneRects } from '@/core/model/widgets/widgetCatalogue';
import type { CanvasPrefs } from '@/core/studio/canvasPrefs';
import { PhoneMockLayer } from '@/core/studio/PhoneMockLayer';
import { SafeZoneLayer } from '@/core/studio/SafeZoneLayer';
import type { StudioEdit } from '../contract';
import { CanvasStage } from './CanvasStage';
import { HitBoxes } from './HitBoxes';
import './StudioCanvas.css';
import { useCanvasFrame } from './useCanvasFrame';
import { useCanvasGestures } from './useCanvasGestures';
import { useCanvasRest } from './useCanvasRest';

/**
 * The whole object is handed on to useCanvasGestures, which takes the selection, its callbacks and
 * the snapping preference from it.
 */
export interface StudioCanvasProps {
  studio: StudioEdit;
  orientation: Orientation;
  selection: string[];
  onSelection: (ids: string[]) => void;
  prefs: CanvasPrefs;
  zoom: number;
  onZoom: (zoom: number) => void;
  client: LiveClient;
  data: Pick<AppData, 'wheel' | 'automations'>;
  /** A widget was clicked with the other button, at this place in the window. */
  onContextMenu: (id: string, x: number, y: number) => void;
}

/**
 * One shared array, because a new empty one at each render would make the memoized Covers draw
 * again.
 */
const noZones: typeof defaultZoneRects = [];

/** The overlay as viewers see it, with a box over each widget by which the mouse takes hold of it. */
export function StudioCanvas(props: StudioCanvasProps) {
  const { studio, orientation, selection, prefs, zoom, onZoom, client, data } = props;
  // The stage and the hit boxes both draw from view, which keeps each box over its widget.
  const { view } = studio;
  // size is null until the area has been measured, and the frame isn't drawn before that, so
  // frame.current may be null too.
  const { area, frame, size } = useCanvasFrame(orientation, zoom, onZoom);
  useCanvasRest(area, client);
  // What is left in on are the two handlers, press and contextMenu.
  const { guides, mode, marquee, ...on } = useCanvasGestures(props, frame);
  // The same list is drawn as a layer and used to mark covered widgets, so turning the zones off
  // or going to landscape ends both.
  const zones = orientation === 'portrait' && prefs.safe ? defaultZoneRects : noZones;

  // The handlers sit on the area and not on the frame, so a selection rectangle can also begin in
  // the room beside the frame, at places below 0 or above 100 percent.
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the layers, the keys and the inspector do the same by keyboard
    <div
      ref={area}
      className="canvas-area"
      data-gesture={mode ?? undefined}
      onPointerDown={press => {
        // This comes first: a press on the scroll bar would otherwise count as one on empty canvas
        // and clear the selection.
        if (isOnScrollBar(press)) return;
        leaveField();
        on.press(press);
      }}
      onContextMenu={on.contextMenu}
    >
      <div className="canvas-room">
        {size && (
          <div
            ref={frame}
            className="canvas-frame"
            style={size}
            role="application"
            // biome-ignore lint/a11y/noNoninteractiveTabindex: its keys are the page's, and move what is selected
            tabIndex={0}
            aria-roledescription={translate('קנבס')}
            aria-label={translate(
              'קנבס האוברליי. חצים מזיזים את הבחירה, Shift לצעד גדול. Delete מוחק, Ctrl+Z מבטל.',
            )}
          >
            <div className="canvas-layers canvas-bg own-layer" data-bg={prefs.bg}>
              <CanvasStage
                widgets={view.widgets}
                theme={view.theme}
                orientation={orientation}
                client={client}
                wheelSegments={data.wheel.segments}
                automations={data.automations}
              />
              <Covers zones={zones} mock={prefs.mock} orientation={orientation} />
            </div>
            <HitBoxes
              widgets={view.widgets}
              orientation={orientation}
              selection={selection}
              zones={zones}
              mode={mode}
              frameWidth={size.width}
              frameHeight={size.height}
            />
            <div className="canvas-guides">
              {guides.x !== null && (
                <i className="canvas-guide-x own-colors" style={{ left: `${guides.x}%` }} />
              )}
              {guides.y !== null && (
                <i className="canvas-guide-y own-colors" style={{ top: `${guides.y}%` }} />
              )}
            </div>
            {marquee && (
              <i
                className="canvas-marquee"
                style={{
                  left: `${marquee.x}%`,
                  top: `${marquee.y}%`,
                  width: `${marquee.w}%`,
                  height: `${marquee.h}%`,
                }}
              />
            )}
            {prefs.mock && (
              <p className="canvas-caption" dir="auto">
                {translate('תצוגה משוערת של מה שהצופים רואים בטלפון. הממשק של TikTok משתנה מעט בין גרסאות.')}
              </p>
            )}
          </div>
        )}
      </div>
    </div>
  );
}

/** They stand still while widgets move under them. */
const Covers = memo(function Covers({
  zones,
  mock,
  orientation,
}: {
  zones: typeof defaultZoneRects;
  mock: boolean;
  orientation: Orientation;
}) {
  // The zones lie below the phone mock, as later siblings are drawn on top unless the styles say
  // otherwise.
  return (
    <>
      {zones.length > 0 && <SafeZoneLayer zones={zones} />}
      {mock && <PhoneMockLayer orientation={orientation} />}
    </>
  );
});

function isOnScrollBar({ target, currentTarget, clientX, clientY }: PointerEvent<HTMLElement>): boolean {
  // A scroll bar is no element of its own, so a press on it has the area itself as its target.
  if (target !== currentTarget) return false;
  const { left, top } = currentTarget.getBoundingClientRect();
  // clientWidth and clientHeight leave the scroll bars out. In an area 800 pixels wide with a
  // clientWidth of 785, a press 790 pixels from the left is on the bar, and one at 400 isn't.
  return clientX - left >= currentTarget.clientWidth || clientY - top >= currentTarget.clientHeight;
}

/** The press may select another widget, whose panel then takes the place of the field before that has told its number. */
function leaveField(): void {
  // blur() runs the field's handlers before it returns, so they are done when the press is
  // handled.
  if (document.activeElement instanceof HTMLInputElement) document.activeElement.blur();
}
