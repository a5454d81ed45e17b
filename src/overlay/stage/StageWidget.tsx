import { memo, useMemo, useRef } from 'react';
import type { LookStyleId } from '@/core/model/data/appData';
import { goalInAccent } from '@/core/model/goals/goalInAccent';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { widgetLook } from '@/overlay/looks';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { StageFrame } from './frame';
import { GlowHalo } from './GlowHalo';
import { textLookOf, textModeOf } from './textLook';
import { useInTurn } from './turns';
import { useEmojiColors } from './useEmojiColors';
import { useReadParts } from './useReadParts';
import { useStable } from './useStable';
import { WidgetView } from './WidgetView';

interface StageWidgetProps extends Omit<WidgetViewProps, 'glow' | 'widget'> {
  widget: WidgetRecord;
  /** The profile's style of cards. */
  cards: LookStyleId;
  /** How many widgets lie below it. */
  below: number;
  boxOf: StageFrame['boxOf'];
  /** A new text is a new event for the widget's halo. */
  eventKey: string;
  /** The version of what kinds have registered of their glow. */
  glows: number;
}

/**
 * A widget in its place, in the look that the streamer gave it. While another one is dragged through the studio it isn't
 * drawn again.
 */
export const StageWidget = memo(function StageWidget({
  cards,
  below,
  boxOf,
  eventKey,
  glows,
  ...view
}: StageWidgetProps) {
  const { accent } = view;
  const { scale } = view.widget;
  const widget = useShownWidget(view.widget, accent);
  const { stats, feed, alert, vip, action, demoAt, stopAt } = view;
  const cue = `${demoAt} ${stopAt}`;
  // Alerts play what comes to the feed; elsewhere it is listed or counted.
  const turn = view.widget.kind === 'alerts' ? 'plays' : 'figures';
  const figures = useInTurn(turn, { stats, feed, games: useReadParts(view.games) }, cue);
  const plays = useInTurn('plays', { alert, vip, action }, cue);
  // The stage is drawn anew many times a second, and a look is long to write out.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the look reads what kinds have registered
  const look = useMemo(() => widgetLook(widget, accent, cards), [widget, accent, cards, glows]);
  const glow = useStable(look.glow);
  const textLook = useMemo(() => textLookOf(widget), [widget]);
  const box = useRef<HTMLDivElement>(null);
  useEmojiColors(box, textModeOf(widget.settings) !== 'solid');
  // Fireworks fill the whole frame whatever their size is set to, and no halo stands around a sky.
  const isSky = widget.kind === 'fireworks';
  return (
    <div
      ref={box}
      className="stage-widget"
      {...look.attrs}
      {...textLook.attrs}
      style={{
        ...look.style,
        ...textLook.style,
        ...boxOf(view.widget),
        zIndex: below,
        transform: isSky || scale === 1 ? undefined : `scale(${scale})`,
        overflow: widget.settings.clip === true ? 'hidden' : undefined,
      }}
    >
      {!isSky && <GlowHalo glow={glow} eventKey={eventKey} />}
      <WidgetView {...view} {...figures} {...plays} {...{ widget, glow }} />
    </div>
  );
});

/** The widget as its view knows it: the same object while it is only moved, so that nothing in it is drawn again. */
function useShownWidget(
  { id, kind, name, settings: own }: WidgetRecord,
  accent: string,
): WidgetViewProps['widget'] {
  const settings = useMemo(() => goalInAccent(kind, own, accent), [kind, own, accent]);
  return useMemo(() => ({ id, kind, name, settings }), [id, kind, name, settings]);
}
