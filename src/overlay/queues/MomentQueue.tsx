import { type ReactNode, useRef } from 'react';
import { clampNumber, stringOr } from '@/core/model/text/format';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { LookTheme } from '@/overlay/looks';
import { TimedMount } from '@/overlay/queues/TimedMount';
import { useEventQueue } from '@/overlay/queues/useEventQueue';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { usePlaySound } from '@/overlay/queues/usePlaySound';
import { lookTransition } from '@/overlay/transitions/rules';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './moments.css';

interface MomentQueueProps<Moment> extends Pick<WidgetViewProps, 'widget' | 'preview' | 'demoAt' | 'stopAt'> {
  /** As the host keeps them; undefined until it has told. */
  list: readonly Moment[] | undefined;
  epoch: number | undefined;
  /** How long each is on screen. */
  seconds: number;
  /** Those of the new ones that are shown. */
  select: (fresh: Moment[]) => Moment[];
  /** The one of previews has the id 0, and those of demos have negative ones. */
  sample: (id: number) => Moment;
  look: LookTheme;
  /** Draws one. The serial differs for each; for the sample of previews, of which nothing moves, it is null. */
  children: (moment: Moment, serial: number | null) => ReactNode;
}

/**
 * Celebrates what happens to viewers, one after another, each with its look's entrance and exit and with the widget's
 * sound (`sound` and `vol` of its settings).
 */
export function MomentQueue<Moment extends { id: number }>(props: MomentQueueProps<Moment>) {
  const { widget, preview, demoAt, stopAt, list, epoch, seconds, select, sample, look, children } = props;
  const { settings } = widget;
  const ms = seconds * 1000;
  const { current, push } = useEventQueue(list, epoch, ms, select, { stopAt });
  const demos = useRef(0);
  useOnChange(demoAt, () => push(sample(--demos.current)));
  usePlaySound(stringOr(settings.sound, ''), clampNumber(settings.vol, 0.8, 0, 1), current?.serial, preview);

  if (!current && !preview) return null;
  return (
    <FitBox size={designSizeOf(widget)}>
      {current ? (
        <TimedMount
          key={current.serial}
          className="mo-moment"
          ms={ms}
          choice={lookTransition(settings, look)}
        >
          {children(current.item, current.serial)}
        </TimedMount>
      ) : (
        <div className="mo-moment" data-finished="">
          {children(sample(0), null)}
        </div>
      )}
    </FitBox>
  );
}
