/*
 * Names the viewer who dropped the chest, with a line of text and the coins, both of which the
 * settings can hide. The line is the streamer's own text or a translated default, with the name
 * filled in. For a real chest the coins count up from zero; a sample shows the final number right
 * away.
 */
import type { CSSProperties } from 'react';
import { stringOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { Face } from '@/overlay/art/Face';
import { useCountUp } from '@/overlay/queues/useCountUp';
import { FilledText } from '@/overlay/text/FilledText';
import { fillTokens } from '@/overlay/text/textParts';
import { useFittedText } from '@/overlay/text/useFittedText';
import { WholeName } from '@/overlay/text/WholeName';
import { type TreasureBox, treasureBoxSettings } from './rules';

interface FinderProps {
  box: TreasureBox;
  settings: WidgetSettings;
  isSample: boolean;
}

/** Who dropped the chest, and what is in it. */
export function Finder({ box: { user, coins }, settings, isSample }: FinderProps) {
  const { showCoins, showText } = readSettings(treasureBoxSettings, settings);
  // The ref covers the name and the line together, so they are fitted as one block; the coins stay
  // out of it.
  const words = useFittedText<HTMLDivElement>({ wraps: true });
  // Only the check trims: a text of nothing but spaces gives way to the default line, while any
  // other keeps its spaces as typed. "Thank you {name}!" gets the user's name in place of the
  // token.
  const written = stringOr(settings.text, '');
  const line = fillTokens(written.trim() ? written : translate('הפיל/ה תיבת אוצר!'), { name: user.name });
  return (
    <>
      <Face user={user} className="trb-face" />
      <div ref={words} className="trb-words">
        <WholeName name={user.name} className="trb-name" />
        {showText && <FilledText parts={line} className="trb-line" />}
      </div>
      {showCoins && (
        <span
          className="trb-coins"
          dir="ltr"
          style={{ '--letters': formatNumber(coins).length } as CSSProperties}
        >
          <CoinIcon />
          {isSample ? formatNumber(coins) : <CountingCoins coins={coins} />}
        </span>
      )}
    </>
  );
}

/**
 * A component of its own because a hook can't be called conditionally: a sample never mounts it,
 * so no count runs there. The --letters variable outside is taken from the full amount, so it
 * holds still while the number climbs.
 */
const CountingCoins = ({ coins }: { coins: number }) => formatNumber(useCountUp(0, coins, 1100, 900));
