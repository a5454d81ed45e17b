import { useState } from 'react';
import type { VesselCoin } from './contents';
import { coinPlacement, coinRadius } from './packing';

const pictureSize = 26;

interface CoinProps {
  coin: VesselCoin;
  id: string;
}

/** A gift's picture, or a gold coin: also where TikTok no longer has the picture. */
export function Coin({ coin, id }: CoinProps) {
  const [broken, setBroken] = useState(false);
  if (coin.image && !broken)
    return (
      <image
        href={coin.image}
        x={-pictureSize / 2}
        y={-pictureSize / 2}
        width={pictureSize}
        height={pictureSize}
        transform={`rotate(${coinPlacement(coin.id).turn})`}
        onError={() => setBroken(true)}
      />
    );
  return (
    <>
      <circle r={coinRadius} fill={`url(#${id}coin)`} stroke="#8a5a06" strokeWidth={1.2} />
      <circle r={0.68 * coinRadius} fill="none" stroke="#8a5a06" strokeOpacity={0.55} strokeWidth={1.2} />
    </>
  );
}
