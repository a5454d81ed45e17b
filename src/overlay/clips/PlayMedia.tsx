import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import { clampToUnit } from '@/core/model/text/format';
import { isPageHidden, watchPageHidden } from '@/core/time/pageHidden';
import { useStageSilent } from '@/overlay/stage/stageAudio';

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

/** An address that never answers would hold up for minutes what waits behind it. */
const longestLoadMs = 30_000;

const mostBehindSeconds = 0.5;

/** Plays a file of the streamer's once, with its sound where the page may make any. */
export function PlayMedia({ kind, src, volume, className, style, onEnded, onError, ...own }: PlayMediaProps) {
  const silent = useStageSilent();
  const muted = own.muted || silent;
  const player = useRef<HTMLVideoElement & HTMLAudioElement>(null);
  /** The browser lets this page play only without sound. */
  const refused = useRef(false);

  useEffect(() => {
    player.current!.volume = clampToUnit(volume);
  }, [volume]);

  useEffect(() => {
    player.current!.muted = muted || refused.current;
  }, [muted]);

  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    const media = player.current!;
    let current = true;
    const patience = setTimeout(() => {
      if (media.networkState === HTMLMediaElement.NETWORK_LOADING && media.readyState === 0) fail();
    }, longestLoadMs);
    if (media.getAttribute('src') !== src) media.src = src;
    media.play().catch(() => {
      if (!current || media.muted) return;
      refused.current = true;
      media.muted = true;
      media.play().catch(() => {});
    });
    return () => {
      current = false;
      clearTimeout(patience);
      // Browsers keep the decoder of a removed element until some later clean-up, and have only a few of them.
      media.pause();
      media.removeAttribute('src');
      media.load();
    };
  }, [src]);

  // Browsers hold silent videos while nobody sees the page. What waits behind them must not wait, too, or all of it
  // would come when the source is shown again. One that is still on its way then goes on where it is in other scenes.
  const end = useEffectEvent(() => onEnded?.());
  useEffect(() => {
    const media = player.current!;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let begunAt = Number.POSITIVE_INFINITY;
    const follow = () => {
      clearTimeout(timer);
      if (!isPageHidden() || !Number.isFinite(media.duration)) return;
      const restMs = (media.duration - media.currentTime) * 1000;
      timer = setTimeout(() => media.paused && end(), restMs);
    };
    const unwatch = watchPageHidden(() => {
      follow();
      const seconds = (performance.now() - begunAt) / 1000;
      if (!isPageHidden() && seconds - media.currentTime > mostBehindSeconds) media.currentTime = seconds;
    });
    const begin = () => {
      begunAt = performance.now();
      follow();
    };
    media.addEventListener('loadedmetadata', begin);
    return () => {
      clearTimeout(timer);
      unwatch();
      media.removeEventListener('loadedmetadata', begin);
    };
  }, []);

  const shared = { ref: player, preload: 'auto', onEnded, onError } as const;
  return kind === 'audio' ? (
    <audio {...shared} />
  ) : (
    <video {...shared} className={className} style={style} playsInline />
  );
}
