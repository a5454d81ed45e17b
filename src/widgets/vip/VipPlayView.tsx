import { useEffect, useState } from 'react';
import type { VipPlay } from '@/core/model/events/events';
import { Picture } from '@/overlay/art/Picture';
import { PlayMedia } from '@/overlay/clips/PlayMedia';
import '@/overlay/moments/FilledText.css';
import { useFittedText } from '@/overlay/moments/useFittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { vipEndMs, vipMedia } from './rules';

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
    <div className="vz" data-media={media}>
      {media === 'video' && <PlayMedia kind="video" {...player} className="vz-media" />}
      {media === 'image' && <Picture src={src} className="vz-media" />}
      {media === 'audio' && <PlayMedia kind="audio" {...player} />}
      {showText && text.trim() && <Caption text={text} />}
    </div>
  );
}

function Caption({ text }: { text: string }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className="vz-front">
      <p className="mo-sentence vz-text" data-panel="own" data-glow-part="card">
        {text}
      </p>
    </div>
  );
}
