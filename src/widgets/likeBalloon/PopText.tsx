/*
 * Draws the pop message at the given height, delays its CSS animation and puts the transform
 * origin 10 units above `y`.
 */
import { MeterText } from '@/overlay/meters/drawing/MeterText';

export const PopText = ({ y, delay = 0, children }: { y: number; delay?: number; children: string }) => (
  <g className="lbn-pop" style={{ animationDelay: `${delay}ms`, transformOrigin: `80px ${y - 10}px` }}>
    <MeterText className="mt-luckiest lbn-pop-text" x={80} y={y} size={30} room={156}>
      {children}
    </MeterText>
  </g>
);
