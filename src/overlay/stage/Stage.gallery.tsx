/*
 * Shows the stage in preview for looking at by eye: widgets of all the kinds asked for in both
 * orientations, a few glowing ones alone, and the shared shapes in each look style. The scenes
 * spread the same fixed props into `Stage` and add their own widgets, orientation or theme, so a
 * change to those props shows in all of them. The kinds are read from the page's address once,
 * when the module loads, and narrow only the two scenes that show everything.
 */
import type { CSSProperties } from 'react';
import { initialLiveState } from '@/core/live/liveState';
import { lookStyleIds } from '@/core/model/data/appData';
import { emptyLiveStats } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import { allWidgetKinds, type WidgetKind, type WidgetRecord } from '@/core/model/widgets/widget';
import { Face } from '@/overlay/art/Face';
import { Confetti } from '@/overlay/queues/Confetti';
import { sampleUser } from '@/overlay/queues/sampleUser';
import { Stage, type StageProps } from './Stage';

const video: CSSProperties = { background: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)' };
const stats = { ...emptyLiveStats, viewers: 1284, likes: 6400, coins: 2350 };

/**
 * Data that never changes while a scene is shown. The client takes a listener but never calls it,
 * and gives back an unsubscribe function that does nothing, so no live event reaches the widgets.
 */
const fixed: Omit<StageProps, 'widgets' | 'orientation'> = {
  stats,
  games: initialLiveState.games,
  music: initialLiveState.music,
  client: { onMessage: () => () => {} },
  preview: true,
  wheelSegments: [],
  automations: [],
};

/** `&kinds=text,viewers` shows these kinds alone. */
const asked = new URLSearchParams(location.search).get('kinds')?.split(',');
/**
 * Without the parameter each kind passes. An empty one, `kinds=`, splits into one empty name,
 * which matches no kind.
 */
const shown = (kind: WidgetKind) => !asked || asked.includes(kind);

/**
 * There is one widget for each kind, so the kind can stand in as an id that is unique and the same
 * at every drawing.
 */
const everything = (): WidgetRecord[] =>
  allWidgetKinds.filter(shown).map(kind => ({ ...newWidget(kind), id: kind }));

export const Portrait = () => (
  <div style={{ ...video, width: 360, height: 640 }}>
    <Stage {...fixed} widgets={everything()} orientation="portrait" />
  </div>
);

export const Landscape = () => (
  <div style={{ ...video, width: 640, height: 360 }}>
    <Stage {...fixed} widgets={everything()} orientation="landscape" />
  </div>
);

/**
 * Later spreads win: the kind's defaults come first, then the glow is switched on, then the given
 * settings, which could even switch it off again. The id stays the one from `newWidget`, and
 * `Links` uses it as its key.
 */
const glowing = (kind: WidgetKind, settings: WidgetRecord['settings']): WidgetRecord => {
  const widget = newWidget(kind);
  return { ...widget, settings: { ...widget.settings, 'lk.glowOn': true, ...settings } };
};

/** One widget alone, fitted to its page. */
export const Links = () => (
  <div style={{ display: 'flex', flexWrap: 'wrap' }}>
    {[
      glowing('viewers', { bgOpacity: 80, 'lk.glowAnim': 'breathe' }),
      glowing('text', { 'lk.glowMode': 'rainbow' }),
      glowing('text', { 'lk.textMode': 'gradient', 'lk.font': 'fredoka' }),
    ].map(widget => (
      <div key={widget.id} style={{ ...video, width: 300, height: 120 }}>
        <Stage {...fixed} widgets={[widget]} orientation="portrait" fill />
      </div>
    ))}
  </div>
);

/** The shapes that widgets share, in each theme. */
export const Themes = () => (
  <div style={{ display: 'flex', flexWrap: 'wrap' }}>
    {lookStyleIds.map(style => (
      <div key={style} style={{ ...video, width: 250, height: 300 }}>
        <Stage {...fixed} widgets={[]} orientation="portrait" theme={{ style, accent: '#22c3e6' }}>
          <Shapes />
        </Stage>
      </div>
    ))}
  </div>
);

/**
 * A length in the stage's own unit: `u(14)` gives `calc(var(--u) * 14)`. It has a value only below
 * an element that sets `--u`, so what uses it has to be placed inside a `Stage`.
 */
const u = (units: number) => `calc(var(--u) * ${units})`;

/**
 * `Themes` stands above this constant but reads it only when it is drawn, after the whole module
 * has run. Colours come from the `--w-` variables and `w-` classes rather than fixed values, so
 * that the same markup can look different in each theme.
 */
const Shapes = () => (
  <div style={{ display: 'grid', gap: u(14), padding: u(16), fontSize: u(18) }}>
    <div className="w-card" style={{ gap: u(8), padding: u(12) }}>
      {[0, 1].map(index => (
        <div key={index} style={{ display: 'flex', gap: u(8), alignItems: 'center' }}>
          <span className="w-rank" style={{ width: u(24), height: u(24) }}>
            {index + 1}
          </span>
          <Face user={sampleUser(index)} size={28} />
          <b style={{ color: 'var(--w-name)' }}>{sampleUser(index).name}</b>
          <span style={{ color: 'var(--w-muted)' }}>1,200</span>
        </div>
      ))}
      <div className="w-bar" style={{ height: u(12) }}>
        <div className="w-bar-fill" style={{ width: '62%' }} />
      </div>
    </div>
    <Confetti colors={['#ff2d55', '#ffc861', '#22c3e6']} seed={7} />
  </div>
);
