import type { CSSProperties } from 'react';
import { Picture } from '@/overlay/art';
import type { VesselCoin } from './contents';
import { coinPlacement, type Point } from './packing';

/** The place of a coin, in the lengths of the vessel's drawing. */
const placeSize = 26;

/** A length of the vessel's drawing for the transform of a coin's place. */
export const inPlaces = (length: number): string => `${((100 * length) / placeSize).toFixed(1)}%`;

/** Where a coin lies in its vessel. */
export function coinPlace({ id }: VesselCoin, { x, y }: Point): CSSProperties {
  const { dx, dy } = coinPlacement(id);
  return {
    left: `${((x + dx - placeSize / 2) / 2).toFixed(2)}%`,
    top: `${((y + dy - placeSize / 2) / 2.4).toFixed(2)}%`,
  };
}

/** A gift's picture, or a gold coin: also where TikTok no longer has the picture. */
export const Coin = ({ coin: { id, image } }: { coin: VesselCoin }) => (
  <Picture
    src={image}
    className="vs-picture"
    style={{ transform: `rotate(${coinPlacement(id).turn}deg)` }}
    glow="none"
    standIn={<i className="vs-gold" />}
  />
);
