import {
  type CSSProperties,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { Failsafe } from '@/core/browser/Failsafe';
import type { LiveClient } from '@/core/live/liveClient';
import type { ProfileTheme } from '@/core/model/data/appData';
import { type Orientation, screenNumberOf, type WidgetRecord } from '@/core/model/widgets/widget';
import { usePauseWhenHidden } from '@/core/time/frameLoop';
import { loadFont } from '@/overlay/fonts';
import { glowRegistryVersion, subscribeGlowRegistry } from '@/overlay/looks';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { accentColor, accentVars } from './accentVars';
import { fillFrame, sceneFrame } from './frame';
import { LikesEmitter, likesContext } from './likes';
import { StageWidget } from './StageWidget';
import { StillScene } from './StillScene';
import { SilentContext, silenceStages } from './stageAudio';
import { acceptsAlert, demoAtOf } from './stageState';
import { useLayers } from './useLayers';
import { useStable } from './useStable';
import { useStageState } from './useStageState';
import { useUnit } from './useUnit';
import './stage.css';

type FromHost = Pick<WidgetViewProps, 'stats' | 'games' | 'music' | 'wheelSegments' | 'automations'>;

export interface StageProps extends FromHost {
  /** Drawn in this order, the later ones over the earlier ones. */
  widgets: WidgetRecord[];
  orientation: Orientation;
  client: Pick<LiveClient, 'onMessage'>;
  /** Widgets show how they look where they have nothing to show; never on a stream. */
  preview: boolean;
  /** Nobody is to hear it. Previews are silent in any case. */
  silent?: boolean;
  /** The figures are made up. */
  sample?: boolean;
  theme?: ProfileTheme;
  /** The first widget alone, as large as it fits. */
  fill?: boolean;
  /** A still picture. */
  freeze?: boolean;
  /** By default that of the page, whatever stands around the stage. */
  dir?: string;
  children?: ReactNode;
}

/** Lays out widgets in a frame and hands them the live state, and in its turn each thing that the host plays. */
export function Stage({
  widgets,
  orientation,
  stats,
  games,
  client,
  preview,
  silent = preview,
  sample = false,
  theme,
  fill = false,
  freeze = false,
  dir = document.documentElement.dir,
  children,
  ...live
}: StageProps) {
  const element = useRef<HTMLDivElement>(null);
  const [likes] = useState(() => new LikesEmitter());
  const stableStats = useStable(stats);
  const stableGames = useStable(games);
  const state = useStageState(client, widgets, likes, stats.startedAt);
  // A kind may say how it glows only when its code arrives; its widgets then take their look anew.
  const glows = useSyncExternalStore(subscribeGlowRegistry, glowRegistryVersion);

  const [first] = widgets;
  const frame = fill ? fillFrame(orientation, first) : sceneFrame(orientation);
  useUnit(element, frame.units);
  usePauseWhenHidden(element);
  useLayoutEffect(() => (silent ? silenceStages() : undefined), [silent]);
  // Views measure themselves as soon as they are drawn, and effects run from the inside out: without a first drawing
  // of the empty stage they would find no unit yet.
  const [measured, setMeasured] = useState(false);
  useLayoutEffect(() => setMeasured(true), []);
  useEffect(() => {
    for (const { settings } of widgets) if (settings['lk.font']) void loadFont(settings['lk.font']);
  }, [widgets]);

  const cards = theme?.style ?? 'glass';
  const accent = accentColor(theme?.accent);
  const accentStyle = useMemo(() => accentVars(accent), [accent]);
  const { feed, actions, vips } = state;
  const [alert = null] = state.alerts;
  const eventKeyOf = ({ kind }: WidgetRecord) => {
    const newest = feed[0]?.id ?? '';
    // That an alert is over is no event.
    const playing = kind === 'alerts' ? (alert?.id ?? newest) : '';
    return [state.demoAt[kind] ?? 0, playing, newest].join('|');
  };
  const layers = useLayers(widgets);
  const shown = measured ? layers.filter(({ widget }) => widget.visible) : [];
  return (
    <likesContext.Provider value={likes}>
      <div
        ref={element}
        className="stage"
        dir={dir || undefined}
        data-theme={cards}
        data-alone={fill ? '' : undefined}
        data-freeze={freeze ? '' : undefined}
        style={accentStyle as CSSProperties}
      >
        <SilentContext value={silent}>
          <StillScene still={freeze}>
            {shown.map(({ key, widget, below }) => (
              <Failsafe key={key} retryOn={widget}>
                <StageWidget
                  {...live}
                  widget={widget}
                  cards={cards}
                  below={below}
                  boxOf={frame.boxOf}
                  accent={accent}
                  glows={glows}
                  eventKey={eventKeyOf(widget)}
                  stats={stableStats}
                  games={stableGames}
                  preview={preview}
                  sample={sample}
                  feed={feed}
                  alert={alert && acceptsAlert(widget, alert) ? alert : null}
                  vip={(widget.kind === 'vip' && vips[0]) || null}
                  onVipDone={state.onVipDone}
                  action={(widget.kind === 'screen' && actions[screenNumberOf(widget)]?.[0]) || null}
                  onActionDone={state.onActionDone}
                  demoAt={demoAtOf(state, widget)}
                  stopAt={state.stopAt}
                />
              </Failsafe>
            ))}
            {measured && children}
          </StillScene>
        </SilentContext>
      </div>
    </likesContext.Provider>
  );
}
