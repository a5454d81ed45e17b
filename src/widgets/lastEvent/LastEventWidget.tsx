/*
 * Turns live stats and the streamer's settings into one card. The stats are slowed down first; the
 * rules then pick viewer, value and gifts from that same slowed copy, so the three belong
 * together. On air nothing is drawn until there is a viewer to show, while an editor gets a sample
 * one. The result goes to HoloEventCard or EventCard, keyed by viewer, so a new viewer remounts
 * the card and a mere change of value doesn't.
 */
import type { CSSProperties } from 'react';
import { captionText, colorOr, luminance, mixColors, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { colorVars } from '@/overlay/art';
import { FitBox } from '@/overlay/fitting/FitBox';
import { sampleViewer } from '@/overlay/queues/sampleUser';
import { sampleGift } from '@/overlay/reactions/samples';
import { useCalm } from '@/overlay/time/useCalm';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { EventCard } from './EventCard';
import { lastEventKind } from './eventKinds';
import { HoloEventCard } from './HoloEventCard';
import { giftsOf, lastEventFrame, lastEventUser, lastEventValue } from './rules';
import './lastEvent.css';

/** Likes come from somebody else many times a second; each name stays long enough to be read. */
const changeEveryMs = 1200;

/** A new widget is as large. */
const size = { w: 266, h: 83 };

/**
 * Fill the orbit in an editor when the viewer has no gifts to show. A name without a sample gets
 * an empty image, and the coins are 0 because the orbit doesn't read them.
 */
const sampleGifts = () =>
  ['Lion', 'Galaxy', 'Rose'].map(name => ({ gift: name, image: sampleGift(name)?.image ?? '', coins: 0 }));

/** The last viewer who followed, gave or did whatever else the streamer chose. */
export default function LastEventWidget({ widget: { settings }, preview, ...live }: WidgetViewProps) {
  const stats = useCalm(live.stats, changeEveryMs);
  const kind = stringOr(settings.kind, 'follow');
  const known = lastEventUser(stats, kind);
  if (!known && !preview) return null;

  const usual = lastEventKind(kind);
  const title = captionText(settings.title, '');
  const user = known ?? sampleViewer();
  const gifts = giftsOf(stats, kind, user);
  const color = colorOr(settings.color, usual.color);
  // The value is a sample only when the viewer is one too, so a real viewer never stands beside a
  // made-up amount.
  const event = {
    user,
    label: title && title !== translate('אחרון') ? title : usual.label,
    value: lastEventValue(kind, stats, !known),
  };
  // The ink turns dark on colours with a luminance above 0.45 and is white on the rest.
  const style = {
    ...colorVars(color),
    '--le-deep': mixColors(color, '#000000', 0.5),
    '--le-ink': luminance(color) > 0.45 ? '#16111c' : '#fff',
  } as CSSProperties;
  return (
    <FitBox size={size}>
      <div
        className="le"
        style={style}
        data-sample={known ? undefined : ''}
        data-reverse={settings.reverse === true ? '' : undefined}
      >
        {/* Whoever comes next comes in anew. */}
        {settings.frame === 'holo' ? (
          <HoloEventCard key={`${user.id} ${user.name}`} {...event} />
        ) : (
          <EventCard
            key={`${user.id} ${user.name}`}
            {...event}
            frame={lastEventFrame(settings, kind)}
            gifts={gifts.length === 0 && preview ? sampleGifts() : gifts}
          />
        )}
      </div>
    </FitBox>
  );
}
