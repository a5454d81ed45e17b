/*
 * Shows the hype train as one of three scenes with a card beside it and a banner for each new
 * level. `useHype` first settles which hype counts: a running demo, the live state of the stream,
 * or a sample. From that one value come the level, the idle and top flags and everything that the
 * scene and the card draw. The banner alone also looks at the live count of level-ups, and a
 * transition decides whether anything is mounted.
 */
import { type ComponentType, useState } from 'react';
import { captionText } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { useNow } from '@/core/time/useNow';
import { useFontLoad } from '@/overlay/art';
import { MeterArt } from '@/overlay/meters/drawing/MeterArt';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import { useTimedProgress } from '@/overlay/meters/drawing/useTimedProgress';
import { meterGlow } from '@/overlay/meters/meterGlow';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import { lookTransition } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { HypeCard } from './HypeCard';
import type { HypeLookProps } from './hypeLook';
import { hypeTransition } from './hypeTransition';
import { RailScene } from './RailScene';
import { RocketScene } from './RocketScene';
import { bestMoment, demoHype, demoMs, type HypeView, hypeLevels, hypeView, idleHype } from './rules';
import { StadiumScene } from './StadiumScene';
import { type HypeTrainThemeId, hypeTrainTheme } from './themes';
import './hypeTrain.css';

/**
 * The record type demands a scene for every theme id, so a new theme does not compile without one.
 */
const scenes: Record<HypeTrainThemeId, ComponentType<HypeLookProps>> = {
  stadium: StadiumScene,
  rail: RailScene,
  rocket: RocketScene,
};

/**
 * The test of the banner waits exactly this long.
 */
const bannerMs = 2400;
/** As often as the bar takes to get there, so that it sinks steadily. */
const sinkMs = 250;

/** The one hype train of the stream: it climbs while support comes quickly, and sinks when the room goes quiet. */
export default function HypeTrainWidget(view: WidgetViewProps) {
  const { widget, games, preview } = view;
  const { settings } = widget;
  useFontLoad('russo');
  const live = games.goals?.hypeTrain;
  const { hype, isDemo } = useHype(view);
  const idle = hype.level === 0;
  // Not a strict comparison, so a level above the number of levels still counts as the top.
  const atTop = !idle && hype.level >= hype.levels;
  // The last argument changes when the first live state arrives, so a train that joins at 4
  // level-ups does not celebrate them. Demos and samples get no banner either.
  const levelUp = useRiseFlag(live?.levelUps ?? 0, bannerMs, live ? 'live' : '') && !isDemo;
  // In the preview the train stays visible, so that it can be set up without hype.
  const hides = settings.idle === 'hide' && !preview;
  const presence = useTransition(!idle || !hides, lookTransition(settings, hypeTransition));
  const glow = meterGlow(view.glow);
  const id = useDrawingId('ht');
  // Stays below all hooks, since React needs the same hooks on every render. `mounted` holds until
  // the leaving transition is over.
  if (!presence.mounted) return null;

  const look = hypeTrainTheme(settings);
  const Scene = scenes[look.id];
  const scene = { id, hype, idle, atTop, glow: glow.k, glowColor: glow.color };
  // A train that does not hide gets no transition attributes at all.
  const { style, ...transition } = hides ? presence.props : {};
  return (
    <div className="ht" style={style} {...transition}>
      <MeterArt
        size={designSizeOf(widget)}
        className={`mt-hype mt-hype-${look.id}`}
        label={translate('רכבת התלהבות, רמה {0}', hype.level)}
        data-idle={idle ? '' : undefined}
        data-top={atTop ? '' : undefined}
        data-risen={levelUp ? '' : undefined}
      >
        <i
          className="mt-light ht-light"
          style={{ color: glow.color, opacity: 0.12 * glow.k * (0.4 + hype.progress) }}
        />
        <Scene {...scene} />
        <HypeCard
          hype={hype}
          idle={idle}
          atTop={atTop}
          title={captionText(settings.title, 'רכבת התלהבות')}
          showTop={settings.showTop !== false}
          color={glow.color}
        />
        {levelUp && <LevelUp key={live?.levelUps} level={hype.level} color={glow.color} />}
      </MeterArt>
    </div>
  );
}

/** What the train shows at this moment: its demo, the stream's hype, or a sample where there is nothing to show yet. */
function useHype(view: WidgetViewProps): { hype: HypeView; isDemo: boolean } {
  const { widget, games, preview, sample } = view;
  const live = games.goals?.hypeTrain;
  const levels = hypeLevels(widget.settings);
  const demo = useTimedProgress(view, demoMs);
  // The clock is needed only while there is hype that can sink.
  const now = useNow(live !== undefined && live.level > 0, sinkMs);
  // A running demo goes before the live state, which carries on unseen and shows again when the
  // demo ends.
  if (demo !== null) return { hype: demoHype(demo, levels), isDemo: true };
  // A message may be newer than the last look at the clock.
  const hype = live && !sample ? hypeView(live, levels, Math.max(now, live.sampledAt)) : idleHype(levels);
  // An idle train in the preview would show an empty scene, so it borrows a moment of the demo. It
  // is reported as a demo, which keeps the banner away.
  const isSample = preview && hype.level === 0;
  return { hype: isSample ? demoHype(bestMoment, levels) : hype, isDemo: isSample };
}

/**
 * The parent keys it by the count of level-ups, so each rise mounts a new banner that takes its
 * own level and starts its animation again.
 */
function LevelUp({ level, color }: { level: number; color: string }) {
  // A train that has only just reached it may be below it again before the banner goes.
  const [reached] = useState(level);
  return (
    <div className="mt-layer ht-banner">
      <MeterDrawing>
        <rect x={95} y={23} width={150} height={44} rx={12} fill="#0d1018" stroke={color} strokeWidth={2} />
        <MeterText className="ht-banner-text" x={170} y={53} size={22} room={136} fill={color}>
          {translate('רמה {0}!', reached)}
        </MeterText>
      </MeterDrawing>
    </div>
  );
}
