import type { CSSProperties } from 'react';
import { initialOf, unitSize } from '@/core/model/text/format';
import './art.css';
import { Picture } from './Picture';

interface FaceProps {
  user: { name: string; avatar?: string };
  /** In frame units. Without it the class makes the face as large as it is. */
  size?: number;
  /** The colour of a shining ring around the face. */
  ring?: string;
  /** Who has no picture is known by a colour, the same in every game. Else the disc is `--face-disc`, or the accent. */
  colorByName?: boolean;
  /** Whether its edge takes part in the widget's glow. */
  glow?: boolean;
  className?: string;
}

/** A viewer's picture, or the initial: also when TikTok no longer has the picture. */
export function Face({
  user: { name, avatar },
  size,
  ring,
  colorByName = false,
  glow = true,
  className = '',
}: FaceProps) {
  const classes = `x-face ${className}`;
  const styles = {
    ...(size !== undefined && { width: unitSize(size), height: unitSize(size) }),
    ...(ring && { border: `${unitSize(2)} solid ${ring}`, boxShadow: `0 0 ${unitSize(14)} ${ring}` }),
    ...(colorByName && { '--face-disc': `hsl(${hueOf(name)}, 55%, 42%)` }),
  } as CSSProperties;
  // With text in a gradient, an initial that took part would lose its disc to the letters.
  const initial = (
    <span className={classes} style={styles} data-own-color="" data-glow-part={glow ? 'ring' : undefined}>
      {/* A drawing, since its letter grows with the face. */}
      <svg viewBox="0 0 100 100" aria-hidden="true">
        <text x="50" y="50" dy="0.35em">
          {initialOf(name)}
        </text>
      </svg>
    </span>
  );
  return (
    <Picture
      src={avatar}
      standIn={initial}
      className={classes}
      style={styles}
      glow={glow ? 'ring' : 'none'}
    />
  );
}

function hueOf(name: string): number {
  let hue = 0;
  for (let i = 0; i < name.length; i++) hue = (hue * 31 + name.charCodeAt(i)) % 360;
  return hue;
}
