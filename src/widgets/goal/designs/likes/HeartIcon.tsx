interface HeartIconProps {
  cx: number;
  cy: number;
  scale: number;
  fill: string;
}

/** Of a grid of 24, whose middle comes to lie on the point. */
const heart =
  'M12 21C8.6 18.4 4 14.6 4 10.2C4 7.3 6.1 5.2 8.5 5.2C10 5.2 11.3 5.9 12 7C12.7 5.9 14 5.2 15.5 5.2C17.9 5.2 20 7.3 20 10.2C20 14.6 15.4 18.4 12 21Z';

export const HeartIcon = ({ cx, cy, scale, fill }: HeartIconProps) => (
  <path
    d={heart}
    fill={fill}
    transform={`translate(${cx - 12 * scale} ${cy - 12 * scale}) scale(${scale})`}
  />
);
