import { useMemo, useState } from 'react';
import type { StatsRecord } from '@/core/model/live/stats';
import { captionText, stringOr } from '@/core/model/text/format';
import { shortenText } from '@/core/model/text/textDirection';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { isLinkWidget } from '@/core/model/widgets/widgetLinks';
import { FitBox } from '@/overlay/fitting/FitBox';
import { useGiftGlow } from '@/overlay/gifts';
import { lookTransition } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { LastGiftCardView } from './LastGiftCardView';
import { cardFromLastStat, type LastGiftCard, type LastGiftQueueState } from './rules';
import { type LastGiftLook, lastGiftLook } from './settings';
import { useGiftSound } from './useGiftSound';
import { useLastGiftCards } from './useLastGiftCards';
import './lastGift.css';

/** More letters would be too small to read on a phone, in a card that the streamer made smaller even fewer. */
const longestTitle = (size: number): number => Math.min(36, Math.floor(56 * size));

/** Gives every gift a moment of its own, one after another. */
export default function LastGift({ widget, stats, feed, preview, stopAt }: WidgetViewProps) {
  const { settings } = widget;
  const look = useMemo(() => lastGiftLook(settings), [settings]);
  const state = useLastGiftCards({ widget, feed, preview, stopAt });
  useGiftSound(state.showing, look, preview);

  const content = useContent(state, look, stats.last.gift);
  const { mounted, props: transition } = useTransition(content.visible, lookTransition(settings, look.theme));
  const glow = useGiftGlow(widget, state.showing?.image || stats.last.gift?.image);
  const size = useMemo(() => designSizeOf(widget), [widget]);
  if (!mounted) return null;

  const own = stringOr(settings.title, '');
  const title = captionText(own.trim() ? own : 'המתנה האחרונה', '');
  return (
    <div className="lg" {...glow}>
      <FitBox size={size} whole={isLinkWidget(widget)}>
        {/* What the streamer made larger than the box grows out of it on all sides. */}
        <div {...transition} className="lg-shell" data-meant={isEnlarged(look) ? 'outside' : undefined}>
          <LastGiftCardView
            card={content.card}
            still={content.still}
            look={look}
            title={shortenText(title, longestTitle(look.size))}
          />
        </div>
      </FitBox>
    </div>
  );
}

const isEnlarged = ({ size, artSize, titleSize, nameSize }: LastGiftLook): boolean =>
  Math.max(size, artSize, titleSize, nameSize) > 1;

interface Content {
  visible: boolean;
  /** None for the card that waits for the first gift. */
  card: LastGiftCard | null;
  /** It has been there all along: nothing of it moves. */
  still: boolean;
}

/** What to show; what leaves is drawn as it last was. */
function useContent(
  { showing, seq }: LastGiftQueueState,
  { idle }: LastGiftLook,
  last: StatsRecord['last']['gift'],
): Content {
  const idleCard = useMemo(() => (last && idle === 'last' ? cardFromLastStat(last) : null), [last, idle]);
  const beforeTheFirst = seq === 0;
  const [shown, setShown] = useState<LastGiftCard | null>(showing);
  if (showing && showing !== shown) setShown(showing);
  if (showing) return { visible: true, card: showing, still: showing.seen === true };
  if (!beforeTheFirst) return { visible: false, card: shown, still: false };
  return { visible: idle !== 'hidden', card: idleCard, still: true };
}
