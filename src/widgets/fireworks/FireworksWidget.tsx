/*
 * Decides what flies and hands it to a FireworksShow that useCanvasEngine creates for the canvas.
 * Gifts from the feed, the timed samples, a change of `demoAt` and a click on the hint all end in
 * the same `play` call, while a change of `stopAt` clears the show. The way back is a single flag:
 * when the engine can't be built, the hint shown in preview changes its text.
 */
import { useMemo, useState } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { sampleViewer } from '@/overlay/queues/sampleUser';
import { useNewEntries } from '@/overlay/queues/useNewEntries';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { useCanvasEngine } from '@/overlay/reactions';
import { sampleGift } from '@/overlay/reactions/samples';
import { useRepeat } from '@/overlay/time/useRepeat';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { FireworksShow } from './FireworksShow';
import { fireworksOptions } from './settings';
import './fireworks.css';

const firstSampleMs = 600;
const sampleMs = 10_000;

/** A firework for each large gift, with the gift's picture and the sender's name. */
export default function FireworksWidget({
  widget: { settings },
  stats,
  glow,
  preview,
  feed,
  demoAt,
  stopAt,
}: WidgetViewProps) {
  const [isUnsupported, setUnsupported] = useState(false);
  // Memoized so that a render with the same settings and glow passes on the same options object.
  const options = useMemo(() => fireworksOptions(settings, glow), [settings, glow]);
  const { canvas, play } = useCanvasEngine(
    element => new FireworksShow(element, options, () => setUnsupported(true)),
    options,
    { preview },
  );

  useNewEntries(feed, ({ kind, coins, image, user, count }) => {
    // The minimum itself is enough: with `minCoins` at 100, a gift of 99 coins is dropped and one
    // of 100 flies.
    if (kind !== 'gift' || coins < options.minCoins) return;
    const launch = {
      giftImageUrl: image,
      gifterName: user.name,
      profilePictureUrl: user.avatar,
      count,
      coins,
    };
    play(show => show.launch(launch));
  });

  // Shows the last real gift if there was one. `||` makes an empty image address fall back to the
  // sample gift too. No count is given, so the name is written without a multiplier.
  const launchSample = () => {
    const { gift } = stats.last;
    const { name, avatar } = gift?.user ?? sampleViewer();
    const giftImageUrl = gift?.image || sampleGift('Lion')?.image;
    play(show => show.launch({ giftImageUrl, gifterName: name, profilePictureUrl: avatar }));
  };
  useRepeat(launchSample, sampleMs, { active: preview, firstMs: firstSampleMs });
  useOnChange(demoAt, launchSample);
  useOnChange(stopAt, () => play(show => show.clear()));

  return (
    <div className="fw" data-preview={preview ? '' : undefined}>
      {canvas}
      {preview && (
        <button type="button" className="fw-hint" onClick={launchSample}>
          {isUnsupported
            ? translate('הדפדפן הזה לא תומך ב-WebGL, הזיקוקים לא יוצגו')
            : translate('זיקוקים במתנה של {0}+ מטבעות · לחץ לנסות', formatNumber(options.minCoins))}
        </button>
      )}
    </div>
  );
}
