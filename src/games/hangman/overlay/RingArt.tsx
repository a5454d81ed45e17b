/**
 * Draws the lives as dashed circles laid over each other, each turned to its own arc, with the
 * number left in the middle.
 */
const radius = 58;
const around = 2 * Math.PI * radius;
const gap = 5;

/** A ring with an arc for each life; those that are lost light up. */
export function RingArt({ lives, lost }: { lives: number; lost: number }) {
  // Six lives give about 60.7: a dash of 55.7 and a blank for the rest of the circle. Zero lives
  // draw no arcs.
  const share = lives > 0 ? around / lives : 0;
  return (
    <svg className="hgm-art hgm-ring" viewBox="0 0 220 170" aria-hidden="true">
      <circle className="hgm-wave" cx="110" cy="85" r={radius} />
      <g className="hgm-arcs" data-glow-part="art">
        {Array.from({ length: lives }, (_, life) => (
          <circle
            key={life}
            cx="110"
            cy="85"
            r={radius}
            data-lost={life < lost || undefined}
            strokeDasharray={`${share - gap} ${around - share + gap}`}
            transform={`rotate(${(360 * life) / lives - 90} 110 85)`}
          />
        ))}
      </g>
      <text x="110" y="85" dy="0.36em">
        {lives - lost}
      </text>
    </svg>
  );
}
