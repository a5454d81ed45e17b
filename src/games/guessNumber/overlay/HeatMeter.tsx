/*
 * Shows one heat value as a row of lights or as a needle on a track, with a word for it below. The
 * meter is fixed left to right, so cold stays on the left in right-to-left languages too, while
 * the word takes its direction from its own text.
 */
import { translate } from '@/core/model/text/translate';
import { FlameIcon } from '@/overlay/party/icons/FlameIcon';
import { SnowIcon } from '@/overlay/party/icons/SnowIcon';
import { heatLevel, heatWords } from '../rules';

interface HeatMeterProps {
  heat: number;
  hasGuess: boolean;
  /** A row of lights in place of the needle. */
  lights: boolean;
}

const lightCount = 12;

/** From ice cold on the left to the number itself, in every language. */
export function HeatMeter({ heat, hasGuess, lights }: HeatMeterProps) {
  // Whole lights only: 0.5 lights 6 of the 12, and 0.95 gives 11.4 and so 11, which leaves the
  // last one for the number itself.
  const lit = Math.round(heat * lightCount);
  return (
    <div className="gn-meter" dir="ltr">
      {lights ? (
        <div className="gn-lights">
          {Array.from({ length: lightCount }, (_, place) => (
            <i key={place} data-lit={place < lit ? '' : undefined} />
          ))}
        </div>
      ) : (
        <div className="gn-track">
          <i className="gn-needle" style={{ transform: `translateX(${heat * 100}%)` }} />
        </div>
      )}
      <div className="gn-scale">
        <SnowIcon size={9} />
        <b dir="auto">{hasGuess ? heatWords()[heatLevel(heat)] : translate('מחכים לניחוש')}</b>
        <FlameIcon size={9} />
      </div>
    </div>
  );
}
