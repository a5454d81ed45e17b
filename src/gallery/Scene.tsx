import { type CSSProperties, type ReactNode, useMemo, useState } from 'react';
import { type LiveClient, useLiveState } from '@/core/live/liveClient';
import { initialLiveState } from '@/core/live/liveState';
import type { LookStyleId } from '@/core/model/data/appData';
import type { GamesState, HostMessage, LiveState, MusicState } from '@/core/model/live/live';
import type { StatsRecord } from '@/core/model/live/stats';
import { reshaped } from '@/core/model/studio/reshape';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { defaultLook } from '@/core/model/widgets/lookStyles';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { Orientation, WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { sampleGames, sampleStage, sampleStats } from '@/overlay/editing/sampleLive';
import { Stage, type StageProps } from '@/overlay/stage/Stage';
import { happening } from './happenings';
import { asAsked } from './hardness';
import { liveSource } from './liveSource';
import { withHardPeople } from './people';
import { border, frames, WidgetWindow, type WidgetWindowProps } from './WidgetWindow';
import { worded, wordedSettings } from './words';

const query = new URLSearchParams(location.search);
const askedSize = query.get('size')?.split('x').map(Number);
const askedStyle = query.get('theme') as LookStyleId | null;
const askedSettings: WidgetSettings = JSON.parse(query.get('set') ?? '{}');

export interface SceneProps {
  kind: WidgetKind;
  /** Over those of a new widget. */
  settings?: WidgetSettings;
  /** In frame units; otherwise as large as the widget usually is. */
  size?: readonly [width: number, height: number];
  orientation?: Orientation;
  dir?: 'rtl' | 'ltr';
  /** Pixels in a frame unit; `&px=3` draws everything larger. */
  px?: number;
  /** As editors show it: with samples, and nothing happens. */
  preview?: boolean;
  still?: boolean;
  /** What differs from a lively stream. */
  stats?: Partial<StatsRecord>;
  games?: Partial<GamesState>;
  music?: MusicState;
  /** Told as soon as the widget is there, in place of one thing after another. */
  messages?: readonly HostMessage[];
  /** The rest of what a stage is told. */
  stage?: Partial<Pick<StageProps, 'wheelSegments' | 'automations' | 'theme'>>;
}

/** A widget as it comes out on air, amid people with hard names; with `&live` as the running program has it. */
export function Scene(props: SceneProps) {
  const client = props.preview || props.still ? null : liveSource(props.kind);
  return client ? <LiveScene {...props} client={client} /> : <MadeUpScene {...props} />;
}

function LiveScene({ client, ...props }: SceneProps & { client: LiveClient }) {
  const { stats, games, music, data } = useLiveState(client);
  if (!data) return null;
  const { wheel, automations } = data;
  return (
    <Frame {...props}>
      {{ client, stats, games, music, automations, wheelSegments: wheel.segments, preview: false }}
    </Frame>
  );
}

function MadeUpScene(props: SceneProps) {
  const { preview = false, still = false, stats, games, music, messages, stage } = props;
  const [client] = useState(() => ({ onMessage: tell(messages) }));
  const figures = useMemo(() => asAsked({ ...hardFigures().stats, ...stats }), [stats]);
  const rounds = useMemo(() => asAsked({ ...hardFigures().games, ...games }), [games]);
  if (preview || still)
    return (
      <Frame {...props}>
        {{
          ...sampleStage(),
          ...worded(stage),
          ...(stats && { stats: { ...sampleStats(), ...asAsked(stats) } }),
          ...(games && { games: { ...sampleGames(), ...asAsked(games) } }),
          ...(music && { music }),
        }}
      </Frame>
    );
  return (
    <Frame {...props}>
      {{
        client,
        preview: false,
        stats: figures,
        games: rounds,
        music: music ?? initialLiveState.music,
        wheelSegments: [],
        automations: [],
        ...worded(stage),
      }}
    </Frame>
  );
}

let figures: Pick<LiveState, 'stats' | 'games'> | undefined;
const hardFigures = () => {
  const stats = sampleStats();
  // Samples bear no time, and a widget may tell how long ago it was.
  const topGiftStream = { ...stats.topGiftStream!, at: Date.now() };
  figures ??= withHardPeople({ stats: { ...stats, topGiftStream }, games: sampleGames() });
  return figures;
};

const betweenMs = 2500;

/** The stage keeps what happens until the widget's code is there. */
const tell = (messages?: readonly HostMessage[]) => (listener: (message: HostMessage) => void) => {
  let count = 0;
  const next = () => {
    for (const message of messages ?? happening(count)) listener(asAsked(message));
    count += 1;
    if (!messages) timer = setTimeout(next, betweenMs);
  };
  let timer = setTimeout(next, 300);
  return () => clearTimeout(timer);
};

interface FrameProps extends SceneProps {
  children: Omit<StageProps, 'widgets' | 'orientation'>;
}

function Frame({
  kind,
  settings: own,
  size,
  orientation: asked = 'portrait',
  px = 1,
  dir,
  still,
  children,
}: FrameProps) {
  const settings = { ...own, ...wordedSettings(kind) };
  const text = JSON.stringify([kind, settings, size, asked]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: exhibits write their settings anew at every drawing
  const { widget, orientation, height, shrunk } = useMemo(() => place(kind, settings, size, asked), [text]);
  return (
    <WidgetWindow
      {...{ widget, orientation, height, shrunk }}
      px={Number(query.get('px') ?? px)}
      onAir={!children.preview}
    >
      <Stage
        {...children}
        {...(askedStyle && { theme: { ...defaultLook, style: askedStyle } })}
        {...{ orientation, dir }}
        widgets={[widget]}
        freeze={still}
      />
    </WidgetWindow>
  );
}

/** Drawn in one size, a widget gets it, and a frame that has room for it; else it stands where the studio puts it. */
function place(
  kind: WidgetKind,
  settings: WidgetSettings | undefined,
  size: SceneProps['size'],
  asked: Orientation,
): Pick<WidgetWindowProps, 'widget' | 'orientation' | 'height' | 'shrunk'> {
  const plain = newWidget(kind);
  const widget = {
    ...plain,
    id: kind,
    settings: { ...plain.settings, sound: false, ...settings, ...askedSettings },
  };
  const design = designSizeOf(widget);
  const [w, h] = askedSize ?? size ?? (design.fit ? [design.w, design.h] : []);
  const orientation = w && w > frames.portrait[0] ? 'landscape' : asked;
  const [width, usualHeight] = frames[orientation];
  if (!w || !h) return { widget: reshaped(plain, widget), orientation, height: usualHeight };
  const height = Math.max(usualHeight, h + 2 * border);
  const [wide, high] = [(100 * w) / width, (100 * h) / height];
  // In the middle: what glows around it would end at the stage's edge.
  const rect = { x: (100 - wide) / 2, y: (100 - high) / 2, w: wide, h: high };
  const shrunk = Math.min(1, w / design.w, h / design.h);
  return { widget: { ...widget, rect: { portrait: rect, landscape: rect } }, orientation, height, shrunk };
}

const rowStyle: CSSProperties = { display: 'flex', flexWrap: 'wrap', gap: 4 };

export const Row = ({ children }: { children: ReactNode }) => <div style={rowStyle}>{children}</div>;

/** What a streamer may choose for every widget, each at its hardest. */
export const choices: Record<string, WidgetSettings> = {
  'white panel': { bgOpacity: 100, bgColor: '#ffffff' },
  'dark panel': { bgOpacity: 80, bgColor: '#003b2f' },
  glow: { 'lk.glowOn': true, 'lk.glowAnim': 'breathe' },
  'glow of two colours': {
    'lk.glowOn': true,
    'lk.glowMode': 'gradient',
    'lk.glowColor': '#ff2d55',
    'lk.glowColor2': '#22c3e6',
  },
  'own colour and font': { textColor: '#ffe14d', 'lk.font': 'fredoka' },
  rainbow: { 'lk.textMode': 'rainbow' },
};
