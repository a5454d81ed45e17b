import { useRef, useState } from 'react';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { newWidget } from '@/core/model/widgets/newWidget';
import {
  allWidgetKinds,
  type Orientation,
  type WidgetKind,
  type WidgetRecord,
  type WidgetSettings,
} from '@/core/model/widgets/widget';
import { sampleStage } from '@/overlay/editing/sampleLive';
import { useNearView } from '@/overlay/editing/useNearView';
import { Stage } from '@/overlay/stage/Stage';
import { OfferedLooks } from './OfferedLooks';
import { WidgetWindow } from './WidgetWindow';

/** `&kind=alerts` shows one kind alone, `&still` only what stands still, `&px=2` draws it larger. */
const query = new URLSearchParams(location.search);
const asked = query.get('kind');
const px = Number(query.get('px') ?? 0.7);
const ways = query.has('still') ? [true] : [false, true];

const folders = Object.keys(import.meta.glob(['/src/widgets/*/kind.ts', '/src/games/*/kind.ts'])).map(path =>
  path.split('/').at(-2),
);
const made = allWidgetKinds.filter(kind => folders.includes(kind));

/** Every kind that is made, in each of its looks: live and as a still, in both directions and orientations. */
export const Looks = () =>
  made.filter(kind => !asked || kind === asked).map(kind => <KindLooks key={kind} kind={kind} />);

function KindLooks({ kind }: { kind: WidgetKind }) {
  const element = useRef<HTMLElement>(null);
  const near = useNearView(element, { margin: '600px' });
  return (
    <article ref={element} dir="ltr" style={{ minHeight: 200 }}>
      <h2>
        <a href={`?show=gallery/Widgets&kind=${kind}`}>{kind}</a>
      </h2>
      {(near || asked) && (
        <OfferedLooks kind={kind}>
          {looks => looks.map(look => <LookRow key={JSON.stringify(look)} kind={kind} look={look} />)}
        </OfferedLooks>
      )}
    </article>
  );
}

function LookRow({ kind, look }: { kind: WidgetKind; look: WidgetSettings }) {
  const [widget] = useState(() => widgetOf(kind, look));
  return (
    <section>
      <p>{Object.values(look).join(' ') || 'as a new one'}</p>
      <div style={{ display: 'flex', flexWrap: 'wrap', gap: 4 }}>
        {(['rtl', 'ltr'] as const).flatMap(dir =>
          (['portrait', 'landscape'] as const).flatMap(orientation =>
            ways.map(still => (
              <Scene key={`${dir} ${orientation} ${still}`} {...{ widget, dir, orientation, still }} />
            )),
          ),
        )}
      </div>
    </section>
  );
}

function widgetOf(kind: WidgetKind, look: WidgetSettings): WidgetRecord {
  const plain = newWidget(kind);
  const widget = { ...plain, id: kind, settings: { ...plain.settings, sound: false, ...look } };
  const { w, h, fit } = designSizeOf(widget);
  // Looks that are drawn in one size get it: the place of a new widget is made for the usual look alone.
  const place = (width: number, height: number) => ({
    x: 0,
    y: 0,
    w: (100 * w) / width,
    h: (100 * h) / height,
  });
  return fit ? { ...widget, rect: { portrait: place(360, 640), landscape: place(640, 360) } } : widget;
}

interface SceneProps {
  widget: WidgetRecord;
  dir: 'rtl' | 'ltr';
  orientation: Orientation;
  still: boolean;
}

const Scene = ({ widget, dir, orientation, still }: SceneProps) => (
  <WidgetWindow {...{ widget, orientation, px }}>
    <Stage {...sampleStage()} widgets={[widget]} orientation={orientation} freeze={still} dir={dir} />
  </WidgetWindow>
);
