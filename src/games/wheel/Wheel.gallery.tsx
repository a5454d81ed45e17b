import type { CSSProperties } from 'react';
import { previewClient } from '@/core/games/previewClient';
import { initialLiveState } from '@/core/liveState';
import { newWidget } from '@/core/model/newWidget';
import { emptyLiveStats } from '@/core/model/stats';
import type { Orientation, WidgetSettings } from '@/core/model/widget';
import { Stage } from '@/overlay/stage/Stage';
import { wheelThemes } from './looks';
import { plainSlice, type WheelState, wheelExtrasDefaults } from './rules';

/**
 * `&look=neon` shows one theme alone, `&at=2000` how the wheel stands so long after the start of a spin (else it is
 * stopped already), `&count=16` other options, `&px=3` draws it larger, `&video=snow` lays it over a bright picture.
 */
const query = new URLSearchParams(location.search);
const asked = query.get('look');
const at = Number(query.get('at') ?? 6500);
const count = Number(query.get('count') ?? 6);
const px = Number(query.get('px') ?? 1.5);
const videos: Record<string, string> = {
  room: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)',
  night: 'linear-gradient(160deg, #050608, #1a1d2b)',
  snow: 'linear-gradient(160deg, #fff, #d9e8f5)',
};

const options = [
  'שיר לבחירה',
  '10 שכיבות סמיכה',
  'ריקוד',
  'חיסול',
  'כלום!',
  'שאלה אישית על השידור האחרון',
  'Spin again!',
  'הצופה בוחר מה נעשה',
  '100 נקודות',
  'VIP',
  'עוקב חדש מקבל ברכה אישית',
  'סיבוב נוסף',
  'לשתות מים',
  'אתגר',
  'סיפור',
  'בדיחה',
].slice(0, count);

const openedAt = Date.now();
const spin = (change: Partial<WheelState> = {}): WheelState => ({
  id: 1,
  segments: options,
  resultIndex: Math.min(5, count - 1),
  startedAt: openedAt - at,
  durationMs: 6000,
  queued: 0,
  by: 'נועה כהן',
  bet: 50,
  won: 100,
  ...change,
});

interface SceneProps {
  settings: WidgetSettings;
  wheel?: WheelState | null;
  preview?: boolean;
  orientation?: Orientation;
}

/** In frame units. */
const frames = { portrait: [360, 640], landscape: [640, 360] } as const;
const border = 30;

/** The widget in its usual place, and as much of the frame as there is around it. */
function Scene({ settings, wheel = spin(), preview = false, orientation = 'portrait' }: SceneProps) {
  const widget = newWidget('wheel');
  widget.settings = { ...widget.settings, sound: false, ...settings };
  const [width, height] = frames[orientation];
  const { x, y, w, h } = widget.rect[orientation];
  const { games, music } = initialLiveState;
  const arena = { config: { wheel: { ...wheelExtrasDefaults, slices: [{ ...plainSlice, weight: 2 }] } } };
  const window: CSSProperties = {
    position: 'relative',
    overflow: 'hidden',
    width: ((w * width) / 100 + 2 * border) * px,
    height: ((h * height) / 100 + 2 * border) * px,
    background: videos[query.get('video') ?? 'room'],
  };
  const frame: CSSProperties = {
    position: 'absolute',
    width: width * px,
    height: height * px,
    left: (border - (x * width) / 100) * px,
    top: (border - (y * height) / 100) * px,
  };
  return (
    <div style={window}>
      <div style={frame}>
        <Stage
          {...{ preview, music, orientation }}
          games={{ ...games, wheel, arena }}
          client={previewClient}
          widgets={[widget]}
          stats={emptyLiveStats}
          wheelSegments={options}
          automations={[]}
        />
      </div>
    </div>
  );
}

const looks = () => wheelThemes().filter(({ id }) => !asked || id === asked);
const grid: CSSProperties = { display: 'flex', flexWrap: 'wrap' };

export const Themes = () => (
  <div style={grid}>
    {looks().map(({ id }) => (
      <Scene key={id} settings={{ theme: id, showOdds: query.has('odds') }} />
    ))}
  </div>
);

export const Strips = () => (
  <div style={grid}>
    {looks().map(({ id }) => (
      <Scene key={id} settings={{ theme: id, style: 'strip' }} />
    ))}
  </div>
);

export const Decks = () => (
  <div style={grid}>
    {looks().map(({ id }) => (
      <Scene key={id} settings={{ theme: id, style: 'cards' }} />
    ))}
  </div>
);

/** What editors show: the wheel spins by itself. */
export const Previews = () => (
  <div style={grid}>
    {looks().map(({ id }) => (
      <Scene key={id} settings={{ theme: id }} wheel={null} preview />
    ))}
  </div>
);

export const Landscape = () => (
  <div style={grid}>
    {looks().map(({ id }) => (
      <Scene key={id} settings={{ theme: id }} orientation="landscape" />
    ))}
  </div>
);
