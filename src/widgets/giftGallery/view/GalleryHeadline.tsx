/*
 * Draws the words around the gallery: its title, how many gifts are lit, the league and the time
 * left. Each part takes the whole GalleryView and picks out what it needs, so the strip and the
 * party can place them one by one. The strip puts the title and the counter in its head, while the
 * party gives the title other words. A part whose setting is off, or a league without a name,
 * draws nothing at all.
 */
import { type CSSProperties, useState } from 'react';
import { countdownStepMs, formatCountdown, weekMs } from '@/core/model/gifts/giftGoals';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { useStillAt } from '@/core/time/motion';
import { useTicker } from '@/core/time/useTicker';
import { fitScale } from '@/overlay/text/fitScale';
import { TextLine } from '@/overlay/text/TextLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import type { GalleryView } from './galleryView';

export function GalleryTitle({ view, text = view.title }: { view: GalleryView; text?: string }) {
  // There it has room for two lines.
  const wraps = ['ticker', 'pill'].includes(view.settings.theme.layout);
  const place = useFittedText<HTMLSpanElement>({ wraps });
  return (
    <span ref={place} className="gg-title">
      <bdi>{text}</bdi>
    </span>
  );
}

export function GalleryCounter({ view: { settings, lit, rows } }: { view: GalleryView }) {
  if (!settings.showCounter) return null;
  return (
    <span className="gg-counter" dir="ltr">
      <b>{formatNumber(lit)}</b>/{formatNumber(rows.length)}
    </span>
  );
}

/** The streamer's league in TikTok. */
export function GalleryLeague({ view: { league, leagueIcon } }: { view: GalleryView }) {
  // Keeps the address that failed, not a mere flag. A new leagueIcon differs from it and so gets
  // its own try, while the failed one stays hidden. After a failure the name stands alone, as the
  // diamond is only for a league with no icon address.
  const [broken, setBroken] = useState('');
  if (!league) return null;
  return (
    <span
      className="gg-league"
      dir="ltr"
      data-own-color=""
      style={{ '--fit': fitScale(league, 6) } as CSSProperties}
    >
      {!leagueIcon && <i className="gg-diamond" />}
      {leagueIcon && leagueIcon !== broken && (
        <img
          src={leagueIcon}
          alt=""
          referrerPolicy="no-referrer"
          draggable={false}
          onError={() => setBroken(leagueIcon)}
        />
      )}
      {league}
    </span>
  );
}

/** The time until the gallery begins anew. It is drawn by itself, or its digits would draw all gifts every second. */
export function GalleryCountdown({ view }: { view: GalleryView }) {
  const { settings, periodEnd } = view;
  // Both hooks come before the early return, since React needs the same hooks in each render. The
  // setting is passed in as the ticker's first argument instead.
  const now = useTicker(settings.showCountdown, periodEnd, countdownStepMs);
  const isStill = useStillAt() !== null;
  if (!settings.showCountdown) return null;
  // Where motion is held still, a fixed half of weekMs is shown, so the picture doesn't depend on
  // the clock. Otherwise a now that has passed periodEnd by 2000 gives 0, not -2000.
  const left = isStill ? weekMs / 2 : Math.max(0, periodEnd - now);
  const time = formatCountdown(left, translate('{0} י׳'));
  // There it has room for two lines.
  return view.settings.theme.layout === 'ticker' ? (
    <span className="gg-resets">
      {translate('מתאפס בעוד')} <bdi>{time}</bdi>
    </span>
  ) : (
    <TextLine whole className="gg-resets" text={`${translate('מתאפס בעוד')} ${isolateText(time)}`} />
  );
}
