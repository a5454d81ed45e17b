import type { CSSProperties } from 'react';
import { previewClient } from '@/core/games/previewClient';
import { initialLiveState } from '@/core/live/liveState';
import { emptyLiveStats } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { Orientation, WidgetSettings } from '@/core/model/widgets/widget';
import { WidgetWindow } from '@/gallery/WidgetWindow';
import { Stage } from '@/overlay/stage/Stage';
import { plainSlice, type WheelState, wheelExtrasDefaults } from './rules';
import { wheelThemes } from './themes';

/**
 * `&look=neon` shows one theme alone, `&at=2000` how the wheel stands so long after the start of a spin (else it is
 * stopped already), `&count=16` other options, `&px=3` draws it larger, `&video=snow` lays it over a bright picture.
 */
const query = new URLSearchParams(location.search);
const asked = query.get('look');
const at = Number(query.get('at') ?? 6500);
const count = Number(query.get('count') ?? 6);
const px = Number(query.get('px') ?? 1.5);

const options = [
  'שיר לבחירה',
  '10 שכיבות סמיכה',
  'Personal question',
  'אינסטגרם',
  'Elimination',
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

function Scene({ settings, wheel = spin(), preview = false, orientation = 'portrait' }: SceneProps) {
  const widget = newWidget('wheel');
  widget.settings = { ...widget.settings, sound: false, ...settings };
  const { games, music } = initialLiveState;
  const arena = { config: { wheel: { ...wheelExtrasDefaults, slices: [{ ...plainSlice, weight: 2 }] } } };
  return (
    <WidgetWindow {...{ widget, orientation, px }}>
      <Stage
        {...{ preview, music, orientation }}
        games={{ ...games, wheel, arena }}
        client={previewClient}
        widgets={[widget]}
        stats={emptyLiveStats}
        wheelSegments={options}
        automations={[]}
      />
    </WidgetWindow>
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
