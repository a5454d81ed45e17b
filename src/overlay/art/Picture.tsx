import { type CSSProperties, type ReactNode, useEffect, useState } from 'react';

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
  const [broken, onBroken] = useBroken(src);
  if (!src || broken) return standIn;
  return (
    <img
      className={className}
      style={style}
      src={src}
      alt=""
      referrerPolicy="no-referrer"
      draggable={false}
      data-glow-part={glow === 'none' ? undefined : glow}
      onError={onBroken}
    />
  );
}

/** A server that stumbles is asked again, out of sight; an address that has expired isn't asked all evening. */
const askAgainAfterMs = [60_000, 300_000];

function useBroken(src: string | undefined): [broken: boolean, onBroken: () => void] {
  const [brokenSrc, setBrokenSrc] = useState('');
  const broken = src !== undefined && src === brokenSrc;
  useEffect(() => {
    if (!broken) return;
    const timers = askAgainAfterMs.map(wait =>
      setTimeout(() => {
        const picture = new Image();
        picture.referrerPolicy = 'no-referrer';
        picture.onload = () => setBrokenSrc(known => (known === src ? '' : known));
        picture.src = src;
      }, wait),
    );
    return () => timers.forEach(clearTimeout);
  }, [broken, src]);
  return [broken, () => setBrokenSrc(src ?? '')];
}
