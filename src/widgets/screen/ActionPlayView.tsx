/*
 * Plays one action on the screen, its media together with the viewer's details and text, and
 * reports when it is over. shownMedia decides what is played and playEnd how it ends; from there a
 * timer, the end of the media or an error leads to the same onDone call. The details come from
 * ScreenCard when a look was chosen and from PlainDetails otherwise.
 */
import { useEffect, useEffectEvent } from 'react';
import type { ActionPlay } from '@/core/model/events/events';
import { Picture } from '@/overlay/art/Picture';
import { ClipFront } from '@/overlay/clips/ClipFront';
import { MediaFxFilter } from '@/overlay/clips/MediaFxFilter';
import { PlayMedia } from '@/overlay/clips/PlayMedia';
import { mediaFxStyle } from '@/overlay/clips/rules';
import { EventText } from '@/overlay/text/EventText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { playEnd, shownMedia } from './rules';
import { ScreenCard } from './ScreenCard';
import './screen.css';
import { ViewerPill } from './ViewerPill';

interface ActionPlayViewProps {
  widgetId: string;
  play: ActionPlay;
  preview: boolean;
  onDone: WidgetViewProps['onActionDone'];
}

/** One play from its beginning to its end; another one gets a view of its own. */
export function ActionPlayView({ widgetId, play, preview, onDone }: ActionPlayViewProps) {
  // who can be missing even where show asks for a name or a picture; the card then gets null for
  // them.
  const { id, url, volume, text, fx, show, who, giftImage } = play;
  const media = shownMedia(play, preview);
  const { withMedia, afterMs } = playEnd(play, media);
  // Both ids go along, so the receiver can tell which play on which widget is over.
  const end = () => onDone(widgetId, id);

  // The widget may become that of another profile meanwhile.
  const timeOut = useEffectEvent(end);
  // Depends on afterMs alone, so a new onDone or widgetId doesn't start the time over. The timer
  // also runs beside media that reports its own end. When the view goes away first, the cleanup
  // keeps it from reporting.
  useEffect(() => {
    const timer = setTimeout(() => timeOut(), afterMs);
    return () => clearTimeout(timer);
  }, [afterMs]);

  // The filter and the style that refers to it must get the same id. It contains the play's id, so
  // that views of different plays don't use each other's filter.
  const filterId = `fx-${id}`;
  const style = fx && mediaFxStyle(filterId, fx);
  // The end of the media counts only where playEnd says so; otherwise the timer decides. An error
  // ends the play at once instead of leaving an empty screen until the time is up. Video and audio
  // share these props, while an image gets none of them and ends by the timer.
  const player = { src: url, volume, onEnded: withMedia ? end : undefined, onError: end };
  return (
    <div className="sc" data-kind={play.kind}>
      {fx && <MediaFxFilter id={filterId} fx={fx} />}
      {media === 'video' && (
        <PlayMedia kind="video" {...player} muted={preview} className="clip-media" style={style} />
      )}
      {media === 'image' && <Picture src={url} className="clip-media" style={style} glow="none" />}
      {media === 'audio' && <PlayMedia kind="audio" {...player} muted={false} />}
      {show?.look ? (
        <ScreenCard
          look={show.look}
          name={show.name && who ? who.name : null}
          avatar={show.avatar && who ? who.avatar : null}
          message={text}
          giftImage={(show.gift && giftImage) || null}
          delay={show.delay}
        />
      ) : (
        <PlainDetails {...play} />
      )}
    </div>
  );
}

/** The viewer and the text where no look has been designed for them. */
const PlainDetails = ({ kind, text, show, who, giftImage }: ActionPlay) => (
  <ClipFront alone={kind === 'alert'}>
    {show && <ViewerPill show={show} who={who} giftImage={giftImage} />}
    {text.trim() &&
      (kind === 'alert' ? (
        <div className="clip-words sc-text" data-panel="">
          <EventText className="clip-text" text={text} />
        </div>
      ) : (
        <EventText className="clip-text clip-box sc-caption" data-panel="own" text={text} />
      ))}
  </ClipFront>
);
