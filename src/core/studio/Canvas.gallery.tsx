/*
 * A trial page for the studio's canvas: widgets lie over the drawn stage as boxes that can be
 * picked, dragged, resized and changed by the tools or the settings panel. The kept document is
 * `doc`; a drag doesn't touch it, but puts a whole changed copy in `dragged`, which is drawn
 * instead until the pointer is let go. `move` and `resize` both run through `follow`, which turns
 * pixels into percent of the frame and decides at the end whether the copy is kept. Rectangles are
 * in percent of the canvas, one for each orientation.
 */
import { type PointerEvent, useRef, useState } from 'react';
import { sampleStage } from '@/overlay/editing/sampleLive';
import { WidgetSettings } from '@/overlay/editing/WidgetSettings';
import { Stage } from '@/overlay/stage/Stage';
import '../kit/base.css';
import { LiveClient } from '../liveClient';
import { initialLiveState } from '../liveState';
import { defaultAppData } from '../model/data/defaultAppData';
import { boundsOf, rectsOverlap, scaleRect, unscaleRect } from '../model/studio/canvasRect';
import { RESIZE_HANDLES, type ResizeHandle, resizeRect } from '../model/studio/resize';
import { NO_GUIDES, snapMove, snapResize, snapTargets } from '../model/studio/snapping';
import * as ops from '../model/studio/studioDoc';
import { newWidget } from '../model/widgets/newWidget';
import type { Orientation, WidgetRecord } from '../model/widgets/widget';
import { defaultZoneRects } from '../model/widgets/widgetCatalogue';
import { useCalmLive } from '../useCalmLive';
import './Canvas.gallery.css';
import './canvasBackdrop.css';
import { type CanvasPrefs, useCanvasPrefs } from './canvasPrefs';
import { PhoneMockLayer } from './PhoneMockLayer';
import { SafeZoneLayer } from './SafeZoneLayer';
import type { StudioIconName } from './StudioIcon';
import { ToolButton } from './ToolButton';
import { trackPointer } from './trackPointer';
import { useElementSize } from './useElementSize';

/** `&widgets=40` fills the canvas, to measure it under a busy stream: `&live` draws the program's own. */
const query = new URLSearchParams(location.search);
/**
 * Without the parameter there are 4 widgets. Up to 8 each has a kind of its own and the place
 * `newWidget` gave it; above that they are laid out in a grid.
 */
const count = Number(query.get('widgets') ?? 4);
const kinds = ['viewers', 'goal', 'text', 'chat', 'alerts', 'wheel', 'social', 'giftFeed'] as const;

const startingDoc = (): ops.StudioDoc => ({
  widgets: Array.from({ length: count }, (_, place) => {
    // The remainder stays below `kinds.length`, so a kind is always found: with 40 widgets, place
    // 10 gives 10 % 8 = 2, a `text`.
    const kind = kinds[place % Math.min(count, kinds.length)]!;
    // The first eight are called by their kind alone. Later ones add their place, as in
    // `viewers8`, since ids must differ for the selection and the React keys.
    const widget = { ...newWidget(kind), id: place < kinds.length ? kind : `${kind}${place}` };
    if (count <= kinds.length) return widget;
    // Five to a row, with a gap of 1 percent: place 7 lands at x 40, y 12, and place 39, the last
    // of 40, at x 80, y 84. From place 40 on a row starts at y 96 and runs past the bottom edge.
    const rect = { x: (place % 5) * 20, y: Math.floor(place / 5) * 12, w: 19, h: 11 };
    return { ...widget, rect: { portrait: rect, landscape: rect } };
  }),
  theme: { style: 'glass', accent: '#ff2d55' },
});

/**
 * Made once as the module loads, so drawing the page again doesn't open another client.
 */
const client = query.has('live')
  ? new LiveClient({ t: 'hello', role: 'overlay', orientation: 'portrait' })
  : null;
const data = defaultAppData();
/**
 * A hook can't be called on a condition, so without `live` `useCalmLive` gets this instead: it
 * never reports a change, and always gives the same state.
 */
const idle = { subscribe: () => () => {}, getState: () => initialLiveState } as unknown as LiveClient;

/** Widgets are dragged, resized and snapped. Shift adds to the selection and keeps proportions, Alt doesn't snap. */
export function Canvas() {
  const [doc, setDoc] = useState(startingDoc);
  const [dragged, setDragged] = useState<{ doc: ops.StudioDoc; guides: typeof NO_GUIDES } | null>(null);
  const [selection, setSelection] = useState<string[]>([]);
  const [orientation, setOrientation] = useState<Orientation>('portrait');
  const [prefs, setPrefs] = useCanvasPrefs();
  const [area, size] = useElementSize();
  const live = useCalmLive(client ?? idle, state => state);
  // Only the stats and games are the client's; whatever else the stage needs stays the sample's.
  const stage = client ? { ...sampleStage(), stats: live.stats, games: live.games, client } : sampleStage();
  const frame = useRef<HTMLDivElement>(null);

  // Height over width, so the width has to fit both the area's width and its height divided by
  // this. With 20 pixels free on each side, an area of 800 by 680 in portrait gives min(760, 640 /
  // 1.78) = 360, and a height of 640.
  const aspect = orientation === 'portrait' ? 16 / 9 : 9 / 16;
  const width = Math.floor(Math.min(size.w - 40, (size.h - 40) / aspect));
  const { doc: shown, guides } = dragged ?? { doc, guides: NO_GUIDES };
  const zones = orientation === 'portrait' && prefs.safe ? defaultZoneRects : [];
  // The stored rectangle is the one before scaling. What is seen, snapped and compared is the
  // scaled one, so `resize` has to undo the scale before it stores.
  const boxOf = ({ rect, scale }: WidgetRecord) => scaleRect(rect[orientation], scale);

  /** `step` gets the way from the press, and how near a line is near, in percent across and down. */
  const follow = (
    press: PointerEvent,
    step: (way: [x: number, y: number], near: [x: number, y: number], event: MouseEvent) => typeof dragged,
  ) => {
    // A grip lies in a widget's box, and the box in the area. Let through, a press on a grip would
    // also start a move, and any press would then clear the selection.
    press.stopPropagation();
    // Measured once at the press; these shadow the outer `width`, and turn pixels into percent for
    // the whole drag.
    const { width, height } = frame.current!.getBoundingClientRect();
    const percent = (x: number, y: number): [number, number] => [(x / width) * 100, (y / height) * 100];
    let last: typeof dragged = null;
    trackPointer(
      press,
      (x, y, event) => {
        // Near is 7 pixels whatever the frame's size: at 350 pixels wide that is 2 percent across.
        // With Alt, or snapping off, it is -1, which no distance can be within.
        last = step(percent(x, y), prefs.snap && !event.altKey ? percent(7, 7) : [-1, -1], event);
        setDragged(last);
      },
      ({ cancelled }) => {
        // The preview goes in any case. A cancelled drag, or one that never took a step, leaves
        // `doc` as it was.
        setDragged(null);
        if (last && !cancelled) setDoc(last.doc);
      },
    );
  };
  // A widget must not snap to its own edges, so those being dragged are left out.
  const linesWithout = (ids: string[]) =>
    snapTargets(doc.widgets.filter(({ id }) => !ids.includes(id)).map(boxOf));

  const move = (press: PointerEvent, id: string) => {
    // A press on a chosen widget keeps the whole selection, so that a group can be dragged; on
    // another it replaces the selection, or with Shift adds to it. The set keeps an id from being
    // there twice.
    const ids = [...new Set([...(press.shiftKey || selection.includes(id) ? selection : []), id])];
    setSelection(ids);
    // Never missing, as `ids` holds at least the pressed widget. A group snaps as one, by the
    // bounds around all its boxes.
    const start = boundsOf(doc.widgets.filter(widget => ids.includes(widget.id)).map(boxOf))!;
    const lines = linesWithout(ids);
    follow(press, ([x, y], near) => {
      // Each step starts again from the rectangle and the `doc` of the press, so steps don't add
      // up. The snap gives a correction on top of the way: 10 percent dragged with a `dx` of -0.5
      // moves the widgets by 9.5.
      const { dx, dy, guides } = snapMove({ ...start, x: start.x + x, y: start.y + y }, lines, ...near);
      return { doc: ops.moveWidgets(doc, ids, orientation, x + dx, y + dy), guides };
    });
  };
  const resize = (press: PointerEvent, widget: WidgetRecord, handle: ResizeHandle) => {
    const start = boxOf(widget);
    const lines = linesWithout([widget.id]);
    follow(press, (way, near, { shiftKey }) => {
      const resized = resizeRect(start, handle, ...way, shiftKey);
      // With Shift the snap is skipped, since pulling one edge to a line would spoil the
      // proportions just kept.
      const { rect, guides } = shiftKey
        ? { rect: resized, guides: NO_GUIDES }
        : snapResize(resized, start, handle, lines, ...near);
      const store = (each: WidgetRecord) =>
        ops.setWidgetRect(each, orientation, unscaleRect(rect, each.scale));
      return { doc: ops.updateWidgets(doc, [widget.id], store), guides };
    });
  };

  const only = selection.length === 1 ? doc.widgets.find(({ id }) => id === selection[0]) : undefined;

  // Each tool gets the newest document from `setDoc` and returns the changed one. The tools act on
  // the selection, in the orientation shown; the other orientation's rectangles are a separate
  // set.
  const tools: [icon: StudioIconName, label: string, change: (doc: ops.StudioDoc) => ops.StudioDoc][] = [
    ['alignLeft', 'יישור לשמאל', now => ops.alignWidgets(now, selection, orientation, 'left')],
    ['alignBottom', 'יישור למטה', now => ops.alignWidgets(now, selection, orientation, 'bottom')],
    ['distributeV', 'פיזור לגובה', now => ops.distributeWidgets(now, selection, orientation, 'y')],
    ['centerH', 'מרכז לרוחב', now => ops.centerWidgets(now, selection, orientation, 'x')],
    ['expand', 'מתח על כל הקנבס', now => ops.fillCanvas(now, selection, orientation)],
  ];
  const toggle = (key: 'snap' | 'safe' | 'mock', label: string): Parameters<typeof ToolButton>[0] => ({
    label,
    pressed: prefs[key],
    // Only the one key is handed over. The cast is there because TypeScript widens a computed key
    // of a union type to a plain string.
    onClick: () => setPrefs({ [key]: !prefs[key] } as Partial<CanvasPrefs>),
  });
  return (
    <div className="try">
      <div className="row">
        {tools.map(([icon, label, change]) => (
          <ToolButton
            key={icon}
            {...{ icon, label }}
            disabled={selection.length === 0}
            onClick={() => setDoc(change)}
          />
        ))}
        <ToolButton icon="magnet" {...toggle('snap', 'הצמדה')} />
        <ToolButton icon="safe" {...toggle('safe', 'אזורי הממשק')} />
        <ToolButton appIcon="phone" {...toggle('mock', 'תצוגת צופה')} />
        <ToolButton
          appIcon="monitor"
          label="לרוחב"
          pressed={orientation === 'landscape'}
          onClick={() => setOrientation(orientation === 'portrait' ? 'landscape' : 'portrait')}
        />
        <ToolButton
          appIcon="plus"
          label="מסך"
          onClick={() => setDoc(now => ops.addWidget(now, 'screen').doc)}
        />
      </div>
      <div className="try-columns">
        <div ref={area} className="try-area" onPointerDown={() => setSelection([])}>
          <div ref={frame} className="try-frame" style={{ width, height: Math.round(width * aspect) }}>
            <div className="try-layers canvas-bg own-layer" data-bg={prefs.bg}>
              <Stage {...stage} {...shown} orientation={orientation} />
              <SafeZoneLayer zones={zones} />
              {prefs.mock && <PhoneMockLayer orientation={orientation} />}
            </div>
            {shown.widgets.map(widget => {
              const box = boxOf(widget);
              const chosen = selection.includes(widget.id);
              return (
                <div
                  key={widget.id}
                  className="try-box"
                  data-id={widget.id}
                  data-chosen={chosen || undefined}
                  data-covered={zones.some(zone => rectsOverlap(zone, box)) || undefined}
                  style={{ left: `${box.x}%`, top: `${box.y}%`, width: `${box.w}%`, height: `${box.h}%` }}
                  onPointerDown={press => move(press, widget.id)}
                >
                  {chosen &&
                    selection.length === 1 &&
                    RESIZE_HANDLES.map(handle => (
                      <i
                        key={handle}
                        className={`grip grip-${handle}`}
                        onPointerDown={press => resize(press, widget, handle)}
                      />
                    ))}
                </div>
              );
            })}
            {guides.x !== null && <i className="guide-x" style={{ left: `${guides.x}%` }} />}
            {guides.y !== null && <i className="guide-y" style={{ top: `${guides.y}%` }} />}
          </div>
        </div>
        {only && (
          <aside key={only.id} className="try-inspector stack own-layer">
            <WidgetSettings
              widget={only}
              all={doc.widgets}
              data={data}
              accent={doc.theme.accent}
              onChange={change =>
                setDoc(now =>
                  ops.updateWidgets(now, [only.id], each => ({
                    ...each,
                    settings: { ...each.settings, ...change },
                  })),
                )
              }
            />
          </aside>
        )}
      </div>
      <output className="ltr small muted">
        {shown.widgets
          .map(({ id, rect }) => `${id} ${Object.values(rect[orientation]).join(' ')}`)
          .join(' · ')}
      </output>
    </div>
  );
}
