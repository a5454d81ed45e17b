/*
 * Turns live figures and stored settings into the record on the card. The gift at the top is
 * worked out first, and useArrival follows it to tell when a new one has come. Its count and whole
 * animation then steer the turns of the combo, and with the turn known the record to show is
 * chosen. While a whole animation is on, it is drawn along with the card, which is told to wait.
 */
import { useEffect, useMemo } from 'react';
import { emptyLiveStats, type TopGift } from '@/core/model/live/stats';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { isLinkWidget } from '@/core/model/widgets/widgetLinks';
import { FitBox } from '@/overlay/fitting/FitBox';
import { loadFont } from '@/overlay/fonts';
import { tiktokAnimId, useTiktokAnims } from '@/overlay/giftAnims';
import { sampleViewer } from '@/overlay/queues/sampleUser';
import { sampleGift } from '@/overlay/reactions/samples';
import { useTopGiftShow } from '@/overlay/stage/topGiftShow';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { FullAnimation } from './FullAnimation';
import { type ShownGift, shownTopGift } from './rules';
import { type TopGiftAnims, topGiftSettings } from './settings';
import { TopGiftCard } from './TopGiftCard';
import { topGiftWebFonts } from './themes';
import { useArrival } from './useArrival';
import { useStreakTurn } from './useStreakTurn';
import './topGift.css';

/** The dearest gift of the stream or of the week, with who sent it. */
export default function TopGiftWidget({ widget, stats, preview, stopAt }: WidgetViewProps) {
  const settings = useMemo(() => topGiftSettings(widget.settings), [widget.settings]);
  const { font, streakMs, period } = settings;
  // Fonts outside the map need no loading here. Nothing waits for the load, so the card is drawn
  // meanwhile.
  useEffect(() => {
    const webFont = topGiftWebFonts.get(font);
    if (webFont) void loadFont(webFont);
  }, [font]);

  const test = useTestedGift();
  // Only the top is needed here, and it doesn't depend on the turn, so false will do until the
  // turn is known.
  const { top } = shownTopGift({ stats, period, test, streakSlide: false });
  const arrival = useArrival({
    top,
    isTest: test !== null,
    settings,
    // Before the first figures come, nothing can be new.
    known: stats !== emptyLiveStats,
    stopAt,
  });
  // Behind a whole animation no turn passes unseen: the gift that it was for comes first.
  const takesTurns = stats.topStreak && !arrival.full;
  // Null stops the turns, both without a combo and during a whole animation.
  const streakSlide = useStreakTurn(takesTurns ? streakMs : null, arrival.count);
  const { shown } = shownTopGift({ stats, period, test, streakSlide });
  const size = useMemo(() => designSizeOf(widget), [widget]);
  const packed = usePackedAnims(settings.anims);

  const record: ShownGift | null =
    shown ?? (preview ? sample() : settings.showWaiting ? waiting(settings.waitingImage) : null);
  // Stands after all the hooks, which must run in the same order at each render, even when there
  // is nothing to show.
  if (!record) return null;
  return (
    <FitBox size={size} whole={isLinkWidget(widget)}>
      {arrival.full && (
        <FullAnimation
          key={arrival.count}
          id={arrival.full}
          packed={packed.get(arrival.full) ?? null}
          volume={settings.fullVolume}
          onEnd={arrival.endFull}
        />
      )}
      <TopGiftCard
        record={record}
        settings={settings}
        width={size.w}
        packed={packed}
        preview={preview}
        arrival={arrival.count}
        bursting={arrival.bursting}
        waiting={arrival.full !== null}
      />
    </FitBox>
  );
}

/** The packed animations of the computer, for who has given a gift one of them. */
const usePackedAnims = (anims: TopGiftAnims) =>
  useTiktokAnims([...anims.values()].some(reference => tiktokAnimId(reference)));

/** The gift that the streamer tries out just now. */
function useTestedGift(): TopGift | null {
  const show = useTopGiftShow();
  // Keeps one object for as long as the same test is on, instead of a new one at each render.
  return useMemo(() => show && { ...show, user: { ...sampleViewer(), id: 'gift-anim-test' } }, [show]);
}

const sample = (): ShownGift => ({
  user: sampleViewer(),
  gift: 'Lion',
  image: sampleGift('Lion')?.image ?? '',
  coins: 29_999,
  idle: true,
});

/**
 * No sender and no value: a dash stands for the name.
 */
const waiting = (image: string): ShownGift => ({
  user: { id: '', name: '—', avatar: '' },
  gift: '',
  image,
  coins: 0,
  idle: true,
});
