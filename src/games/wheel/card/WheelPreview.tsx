/*
 * Draws the options as a disc of coloured slices and turns it to the result when a new spin
 * arrives. The angle is kept in state and only grows by whole turns plus the resting angle, while
 * CSS does the movement over spinMs.
 */
import { type CSSProperties, useState } from 'react';
import { restingAngle, type WheelState, wheelLabelSize } from '../rules';
import { sliceInk } from '../themes';
import { paletteColor } from './sliceColor';
import './WheelPreview.css';

interface WheelPreviewProps {
  segments: readonly string[];
  /** One for each option, empty for none. */
  colors: readonly string[];
  /** The spin that the disc shows; without one it stands still. */
  spin: WheelState | null;
  /**
   * With 0 the disc jumps to its angle without turning.
   */
  spinMs: number;
}

/**
 * Full rounds that each spin adds before the disc comes to rest.
 */
const turns = 6;

/** The wheel as a plain disc, which turns along with the one on the stream. */
export function WheelPreview({ segments, colors, spin, spinMs }: WheelPreviewProps) {
  const count = Math.max(1, segments.length);
  const resting = spin ? restingAngle(spin.resultIndex, spin.segments.length) : 0;
  // Starts with the id of a spin that is already there, so the disc opens at its result and
  // doesn't replay it.
  const [disc, setDisc] = useState({ id: spin?.id, angle: resting });
  // Sets state while rendering, which React allows for the component itself. The id check ends it
  // after one pass. With no spin the disc keeps its angle.
  if (spin && spin.id !== disc.id) {
    // Drops the rest of the last turn first. From 750 to a resting angle of 90: 750 - 30 + 2160 +
    // 90 = 2970, which is 90 past eight full turns.
    const angle = disc.angle - (disc.angle % 360) + turns * 360 + resting;
    setDisc({ id: spin.id, angle });
  }

  const shown = segments.map((segment, index) => {
    const own = colors[index];
    // The palette is told which slice is the last, as that one also touches the first.
    const [color, ink] = own ? [own, sliceInk(own)] : paletteColor(index, index === segments.length - 1);
    // Of four options the second runs from 90 to 180 degrees. Its text gets 135 - 90 = 45, because
    // a conic gradient starts at the top and unturned text points right.
    return { segment, color, ink, from: (index * 360) / count, to: ((index + 1) * 360) / count };
  });
  const ground = shown.map(({ color, from, to }) => `${color} ${from}deg ${to}deg`).join(', ');
  return (
    <div className="wheel-preview own-colors" aria-hidden="true">
      <div
        className="wheel-preview-disc"
        style={{
          background: ground ? `conic-gradient(${ground})` : undefined,
          transform: `rotate(${disc.angle}deg)`,
          transitionDuration: `${spinMs}ms`,
        }}
      >
        {shown.map(({ segment, ink, from, to }, index) => (
          <span
            key={index}
            className="cut"
            dir="auto"
            style={
              {
                '--turn': `${(from + to) / 2 - 90}deg`,
                color: ink,
                fontSize: `${wheelLabelSize(segment, count)}cqw`,
              } as CSSProperties
            }
          >
            {segment}
          </span>
        ))}
      </div>
      <i className="wheel-preview-hub" />
      <i className="wheel-preview-pointer" />
    </div>
  );
}
