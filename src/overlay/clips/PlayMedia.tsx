import { type CSSProperties, useEffect, useRef } from 'react';
import { clampToUnit } from '@/core/model/text/format';

interface PlayMediaProps {
  kind: 'video' | 'audio';
  src: string;
  /** From 0 to 1. */
  volume: number;
  muted: boolean;
  className?: string;
  style?: CSSProperties;
  onEnded?: () => void;
  onError?: () => void;
}

/** Plays a file of the streamer's once, with its sound where the page may make any. */
export function PlayMedia({ kind, src, volume, muted, className, style, ...events }: PlayMediaProps) {
  const player = useRef<HTMLVideoElement & HTMLAudioElement>(null);
  /** The browser lets this page play only without sound. */
  const refused = useRef(false);

  useEffect(() => {
    const media = player.current!;
    media.volume = clampToUnit(volume);
  }, [volume]);

  useEffect(() => {
    player.current!.muted = muted || refused.current;
  }, [muted]);

  useEffect(() => {
    const media = player.current!;
    let current = true;
    if (media.getAttribute('src') !== src) media.src = src;
    media.play().catch(() => {
      if (!current || media.muted) return;
      refused.current = true;
      media.muted = true;
      media.play().catch(() => {});
    });
    return () => {
      current = false;
      // Browsers keep the decoder of a removed element until some later clean-up, and have only a few of them.
      media.pause();
      media.removeAttribute('src');
      media.load();
    };
  }, [src]);

  const shared = { ref: player, preload: 'auto', ...events } as const;
  return kind === 'audio' ? (
    <audio {...shared} />
  ) : (
    <video {...shared} className={className} style={style} playsInline />
  );
}
