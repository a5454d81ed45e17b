import { useEffect, useState } from 'react';
import { translateRich } from '@/core/language/translator';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { NameLine } from '@/overlay/text/NameLine';
import type { AuctionState } from '../rules';

const shownMs = 2600;

/** Tells for a moment who has made the auction longer. What an overlay finds as it opens is no news. */
export function ExtensionBanner({ extendedBy }: Pick<AuctionState, 'extendedBy'>) {
  const [shown, setShown] = useState<AuctionState['extendedBy']>(null);
  useOnChange(extendedBy?.at, () => setShown(extendedBy));
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => setShown(null), shownMs);
    return () => clearTimeout(timer);
  }, [shown]);

  if (!shown) return null;
  return (
    <div key={shown.at} className="au-banner" data-own-color="">
      <b dir="ltr">+{shown.seconds}s</b>
      <span>{translateRich('{0} הקפיץ את הזמן', <NameLine name={shown.name} />)}</span>
    </div>
  );
}
