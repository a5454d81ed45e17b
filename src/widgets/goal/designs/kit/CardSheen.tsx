import { SheenGradient } from './SheenGradient';

interface CardSheenProps {
  id: string;
  /** The middle of the card, about which the light is tilted. */
  cx: number;
  cy: number;
  width: number;
  strength: number;
  everySeconds: number;
}

const way = 460;
const height = 220;

/** A slanted light that crosses a card now and then. */
export const CardSheen = ({ id, cx, cy, width, strength, everySeconds }: CardSheenProps) => (
  <g transform={`rotate(18 ${cx} ${cy})`}>
    <SheenGradient id={`${id}sheen`} strength={strength} />
    <rect
      className="gd-sheen"
      x={cx - (way + width) / 2}
      y={cy - height / 2}
      width={width}
      height={height}
      fill={`url(#${id}sheen)`}
      style={{ animationDuration: `${everySeconds}s` }}
    />
  </g>
);
