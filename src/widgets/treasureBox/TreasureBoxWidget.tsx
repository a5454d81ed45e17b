import { useState } from 'react';
import { clampNumber, stringOr } from '@/core/model/text/format';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { usePlaySound } from '@/overlay/queues/usePlaySound';
import { lookTransition } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { Chest } from './Chest';
import { boxEnd, boxLifeMs, treasureLifeMs } from './rules';
import { sampleAgeMs, sampleBox } from './samples';
import { treasureBoxTheme } from './themes';
import { useBoxes } from './useBoxes';

/** After this its end was missed; the clock is never as late. */
const missedAfterMs = 1000;

/** The chest that a viewer dropped in the live room, with the time until it opens. */
export default function TreasureBoxWidget({ widget, games, preview, demoAt, stopAt }: WidgetViewProps) {
  const { settings } = widget;
  const { boxes, now } = useBoxes({ widget, games, demoAt, stopAt });
  const newest = boxes.at(-1);
  const choice = lookTransition(settings, treasureBoxTheme(settings));
  const { mounted, props: transition } = useTransition(newest !== undefined, choice);
  // One that a stopped demo had covered is no news.
  const news = newest && newest.at > (stopAt ?? 0) ? newest.id : null;
  usePlaySound(stringOr(settings.sound, ''), clampNumber(settings.vol, 0.8, 0, 1), news, preview);

  // What leaves is drawn as it last was.
  const current = newest && { box: newest, left: newest.at + boxLifeMs(newest, settings) - now };
  const [last, setLast] = useState(current);
  if (current && (current.box !== last?.box || current.left !== last.left)) setLast(current);
  // One that ended while nobody could see the page isn't brought back to take leave.
  const isMissed = last !== undefined && now > boxEnd(last.box, settings) + missedAfterMs;
  const shown = current ?? (isMissed ? undefined : last);

  const size = designSizeOf(widget);
  if (mounted && shown) {
    const { box, left } = shown;
    return (
      <FitBox size={size}>
        <div {...transition} className="trb-shell">
          <Chest
            key={box.id}
            {...{ box, settings }}
            lifeMs={boxLifeMs(box, settings)}
            leftMs={left}
            others={boxes.length - 1}
          />
        </div>
      </FitBox>
    );
  }
  if (!preview) return null;
  const lifeMs = treasureLifeMs(settings);
  return (
    <FitBox size={size}>
      <div className="trb-shell" data-finished="">
        <Chest
          box={sampleBox(0, 0)}
          settings={settings}
          lifeMs={lifeMs}
          leftMs={Math.max(1000, lifeMs - sampleAgeMs)}
          others={0}
          isSample
        />
      </div>
    </FitBox>
  );
}
