/*
 * Plays one entrance and reports its end through onDone, either when the clip ends or when the
 * timer runs out. A file that fails sets failed, vipMedia then answers none for video and audio,
 * and the caption stays alone for the rest of the time.
 */
import { useEffect, useState } from 'react';
import type { VipPlay } from '@/core/model/events/events';
import { Picture } from '@/overlay/art/Picture';
import { ClipFront } from '@/overlay/clips/ClipFront';
import { PlayMedia } from '@/overlay/clips/PlayMedia';
import { EventText } from '@/overlay/text/EventText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { vipEndMs, vipMedia } from './rules';
import './vip.css';

interface VipPlayViewProps {
  play: VipPlay;
  showText: boolean;
  preview: boolean;
  onDone: WidgetViewProps['onVipDone'];
}

/** One entrance from its beginning to its end; the next one gets a view of its own. */
export function VipPlayView({ play, showText, preview, onDone }: VipPlayViewProps) {
  const { id, media: src, volume = 1, text } = play;
  const [failed, setFailed] = useState(false);
  const media = vipMedia(play, failed);

  // A change of media starts the time anew: a video that fails after 50 seconds gets another 6
  // from then on, not what is left of its 90. onDone has to keep its identity between renders, or
  // each one would restart the timer.
  useEffect(() => {
    const timer = setTimeout(() => onDone(id), vipEndMs(media));
    return () => clearTimeout(timer);
  }, [id, media, onDone]);

  const player = {
    src,
    volume,
    muted: preview,
    onEnded: () => onDone(id),
    onError: () => setFailed(true),
  };
  return (
    <div className="vz">
      {media === 'video' && <PlayMedia kind="video" {...player} className="clip-media" />}
      {media === 'image' && <Picture src={src} className="clip-media" />}
      {media === 'audio' && <PlayMedia kind="audio" {...player} />}
      {showText && text.trim() && (
        <ClipFront>
          <EventText
            className="clip-text clip-box vz-text"
            data-panel="own"
            data-glow-part="card"
            text={text}
          />
        </ClipFront>
      )}
    </div>
  );
}
