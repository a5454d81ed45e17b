import {
  type CSSProperties,
  type ReactNode,
  type RefObject,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { flushSync } from 'react-dom';

interface PictureProps {
  /** Its address. Widgets draw gifts, covers and faces with it: any of them may be missing. */
  src: string | undefined;
  /** What stands in its place where there is none or where it can't be had. */
  standIn?: ReactNode;
  className?: string;
  style?: CSSProperties;
  /** How it takes part in the widget's glow: `art` by its shape, `ring` by its box. */
  glow?: 'art' | 'ring' | 'none';
}

/** A picture from outside. An overlay never shows a gap or a broken image for it. */
export function Picture({ src, standIn = null, className, style, glow = 'art' }: PictureProps) {
  const image = useRef<HTMLImageElement>(null);
  const [broken, onBroken] = useBroken(src, image);
  const attach = useCallback((element: HTMLImageElement | null) => {
    image.current = element;
    // Out of sight until it is there: a busy page hears late that it can't be had, and the browser's own sign for that
    // would stand on the stream meanwhile.
    if (element && !element.complete) element.style.visibility = 'hidden';
  }, []);
  if (!src || broken) return standIn;
  return (
    <img
      ref={attach}
      className={className}
      style={style}
      src={src}
      alt=""
      referrerPolicy="no-referrer"
      draggable={false}
      data-glow-part={glow === 'none' ? undefined : glow}
      onLoad={({ currentTarget }) => currentTarget.style.removeProperty('visibility')}
      onError={onBroken}
    />
  );
}

/** A server that stumbles is asked again, out of sight; an address that has expired isn't asked all evening. */
const askAgainAfterMs = [60_000, 300_000];

/** A server that says nothing at all would leave a gap for minutes. */
const patienceMs = 4000;

function useBroken(
  src: string | undefined,
  image: RefObject<HTMLImageElement | null>,
): [broken: boolean, onBroken: () => void] {
  const [brokenSrc, setBrokenSrc] = useState('');
  const broken = src !== undefined && src === brokenSrc;
  useEffect(() => {
    if (!src) return;
    const ask = () => {
      const picture = new Image();
      picture.referrerPolicy = 'no-referrer';
      picture.onload = () => setBrokenSrc(known => (known === src ? '' : known));
      picture.src = src;
    };
    const giveUp = () => {
      if (image.current?.complete !== false) return;
      // First, so that the browser goes on with what it has.
      ask();
      setBrokenSrc(src);
    };
    const timers = broken
      ? askAgainAfterMs.map(wait => setTimeout(ask, wait))
      : [setTimeout(giveUp, patienceMs)];
    return () => timers.forEach(clearTimeout);
  }, [broken, src, image]);
  // At once: on a busy stage the browser would show its sign for a broken picture until the next drawing.
  return [broken, () => flushSync(() => setBrokenSrc(src ?? ''))];
}
