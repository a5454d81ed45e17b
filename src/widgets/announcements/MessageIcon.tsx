import { graphemesOf } from '@/core/model/text/textDirection';

const mostShown = 3;
/** Emojis are wider than high, and the widest have to fit. */
const side = 130;

/** A message's emojis. They are a drawing, so that they get smaller in a narrow card. */
export function MessageIcon({ icon }: { icon: string }) {
  const shown = graphemesOf(icon).slice(0, mostShown);
  if (shown.length === 0) return null;
  const width = side * shown.length;
  return (
    <svg className="an-icon" viewBox={`0 0 ${width} ${side}`} aria-hidden="true">
      <text x={width / 2} y={side / 2} dy="0.36em">
        {shown.join('')}
      </text>
    </svg>
  );
}
