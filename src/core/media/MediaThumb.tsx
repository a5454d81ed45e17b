import { useEffect, useRef, useState } from 'react';
import { useSeenOnce } from '../browser/useSeenOnce';
import { Icon } from '../kit/drawings/Icon';
import type { MediaKind } from '../model/media/media';
import { audioBarHeights } from './clips/audioBars';
import { useClipInfo } from './clips/clipInfo';
import { releaseWhenGone } from './clips/lookInto';
import { formatClipDuration } from './mediaTexts';
import './MediaThumb.css';

interface MediaThumbProps {
  url: string;
  /** None for a file that is missing. */
  kind?: MediaKind;
  /** Shapes the bars of a sound; screens give the file's identifier, so that it looks the same everywhere. */
  seed?: string;
  size?: 'xs' | 'sm' | 'md' | 'lg';
  /** A clip plays, silently, while it is pointed at. */
  hoverPlay?: boolean;
  showDuration?: boolean;
  /** The small mark that tells a clip from a picture. */
  playMark?: boolean;
}

const hoverMs = 350;

/** A file of the library as a small picture. What it needs is fetched when it comes near the screen. */
export function MediaThumb({
  url,
  kind,
  seed = url,
  size = 'md',
  hoverPlay = false,
  showDuration = true,
  playMark = true,
}: MediaThumbProps) {
  const box = useRef<HTMLSpanElement>(null);
  const info = useClipInfo(url, kind, useSeenOnce(box));
  /** The picture that turned out not to be one. */
  const [broken, setBroken] = useState('');
  const [live, setLive] = useState(false);
  const hover = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hover.current), []);

  const canPlay = hoverPlay && kind === 'video';
  const length = showDuration && size !== 'xs' ? formatClipDuration(info?.duration ?? 0) : '';
  const iconSize = size === 'xs' ? 14 : 20;
  return (
    <span
      ref={box}
      className={`thumb thumb-${size}`}
      data-kind={kind ?? 'none'}
      onPointerEnter={() => {
        if (canPlay) hover.current = setTimeout(() => setLive(true), hoverMs);
      }}
      onPointerLeave={() => {
        clearTimeout(hover.current);
        setLive(false);
      }}
    >
      {!kind ? (
        <Icon name="warn" size={iconSize} />
      ) : kind === 'audio' ? (
        <AudioBars seed={seed} />
      ) : info?.thumb && info.thumb !== broken ? (
        <img
          src={info.thumb}
          alt=""
          loading="lazy"
          decoding="async"
          draggable={false}
          onError={() => setBroken(info.thumb)}
        />
      ) : (
        <span className="thumb-wait" data-shimmer={info?.failed || broken ? undefined : ''}>
          <Icon name={kind} size={iconSize} />
        </span>
      )}
      {live && canPlay && <video ref={releaseWhenGone} src={url} muted loop playsInline autoPlay />}
      {kind === 'video' && playMark && size !== 'xs' && size !== 'sm' && !live && (
        <span className="thumb-play">
          <Icon name="play" size={12} />
        </span>
      )}
      {length && <span className="thumb-length">{length}</span>}
    </span>
  );
}

function AudioBars({ seed }: { seed: string }) {
  return (
    <span className="thumb-bars own-colors">
      {audioBarHeights(seed).map((height, index) => (
        <i key={index} style={{ height: `${height}%` }} />
      ))}
    </span>
  );
}
