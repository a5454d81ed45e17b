import { type CSSProperties, useEffect, useState } from 'react';
import { isPageHidden } from '@/core/time/pageHidden';
import { CoinIcon } from '@/overlay/art/CoinIcon';

interface CoinShowerProps {
  /** Of the change that they fly for; each has coins of its own. */
  kickId: number;
  coins: number;
  /** How many the clock has: the coins spread over them. */
  digits: number;
}

const showerMs = 1600;

/** Coins that fly into the clock. */
export const CoinShower = ({ kickId, ...coins }: CoinShowerProps) =>
  kickId !== 0 && <Coins key={kickId} {...coins} />;

function Coins({ coins, digits }: Omit<CoinShowerProps, 'kickId'>) {
  const [flies, setFlies] = useState(() => !isPageHidden());
  useEffect(() => {
    const timer = setTimeout(() => setFlies(false), showerMs);
    return () => clearTimeout(timer);
  }, []);
  return (
    flies && (
      <div className="tm-coins" aria-hidden="true">
        {Array.from({ length: coins }, (_, coin) => (
          <span key={coin} style={flightOf(coin, digits)}>
            <CoinIcon />
          </span>
        ))}
      </div>
    )
  );
}

/** In percent of the widget's width, degrees and seconds. */
const flightOf = (coin: number, digits: number): CSSProperties =>
  ({
    '--from': `${((coin % 5) - 2) * 7}%`,
    '--to': `${(((coin % digits) + 0.5) / digits - 0.5) * 80}%`,
    '--turn': `${270 + 31 * coin}deg`,
    '--after': `${(0.06 * coin).toFixed(2)}s`,
  }) as CSSProperties;
