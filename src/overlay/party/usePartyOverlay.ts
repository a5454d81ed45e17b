import { type CSSProperties, useMemo, useRef } from 'react';
import { hexToRgbList, unitSize } from '@/core/model/text/format';
import type { ThemeTable } from '@/overlay/looks/registerThemes';
import { useStable } from '@/overlay/stage/useStable';
import { type EnterTransition, type ExitTransition, lookTransition } from '@/overlay/transitions/rules';
import { type TransitionProps, useTransition } from '@/overlay/transitions/useTransition';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { DemoScript } from './demoScript';
import { type PlayLook, type PlayThemeRow, playLook } from './themes';
import { type PlayedState, type PlayStateOptions, usePlayState } from './usePlayState';

/** What a party game says of its overlay and to its settings panel. */
export interface PartyGame<State, Theme extends PlayThemeRow = PlayThemeRow>
  extends Pick<PlayStateOptions<State>, 'active' | 'endedAt'> {
  themes: () => ThemeTable<Theme>;
  /** How the widget comes and goes while the streamer has chosen nothing else. */
  transition: { in: EnterTransition; out: ExitTransition };
}

export interface PartyScene<State, Theme extends PlayThemeRow = PlayThemeRow> extends PlayedState<State> {
  look: PlayLook<Theme>;
  /** For the outermost element: design, colours, size of the texts, and how it comes and goes. */
  root: TransitionProps & { 'data-theme': string };
}

/**
 * The scene that a party game's overlay draws, or null while it draws nothing. `live` is the game's record in the
 * live state, `script` its sample round, which must stay the same function from drawing to drawing.
 *
 *     export default function BingoView(view: WidgetViewProps) {
 *       const scene = usePartyOverlay(bingo, view, view.games.play?.bingo, bingoDemo);
 *       return scene && <BingoScene {...scene} />;
 *     }
 *
 * A scene's parts stay the same objects until something in them changes: wrapped in `memo`, its component isn't drawn
 * again for what happens in other games.
 */
export function usePartyOverlay<State, Theme extends PlayThemeRow>(
  { themes, transition, active, endedAt }: PartyGame<State, Theme>,
  {
    widget: { kind, settings },
    preview,
    demoAt,
    stopAt = 0,
  }: Pick<WidgetViewProps, 'widget' | 'preview' | 'demoAt' | 'stopAt'>,
  live: State | null | undefined,
  script: DemoScript<State>,
): PartyScene<State, Theme> | null {
  const table = themes();
  const look = useMemo(() => playLook({ kind, settings }, table), [kind, settings, table]);
  const played = usePlayState({
    live: useStable(live),
    active,
    endedAt,
    holdMs: look.hideAfter * 1000,
    alwaysShow: look.showIdle,
    preview,
    demoAt: demoAt !== undefined && demoAt > stopAt ? demoAt : undefined,
    script,
  });

  // What was drawn last is what takes its leave.
  const last = useRef(played);
  if (played) last.current = played;
  const choice = lookTransition(settings, transition);
  const { mounted, props } = useTransition(played !== null, choice);

  const root = useMemo(
    () => ({
      ...props,
      'data-theme': look.theme.id,
      style: {
        ...props.style,
        '--pk-accent': look.accent,
        '--pk-accent-ink': look.accentInk,
        '--pk-accent-rgb': hexToRgbList(look.accent),
        '--pk-scale': look.scale,
        '--face-disc': 'linear-gradient(145deg, #343d55, #161b29)',
        fontSize: unitSize(10 * look.scale),
      } as CSSProperties,
    }),
    [props, look],
  );
  return mounted && last.current ? { ...last.current, look, root } : null;
}
