import type { CSSProperties } from 'react';
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { fitScale } from '@/overlay/text/fitScale';
import { useFontNews } from '@/overlay/text/fontNews';
import { lineWidth } from '@/overlay/text/lineWidth';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import type { WheelPhase } from './drawing';
import type { ShownSpin } from './useWheelRun';

/** So many figures stand in one line. Longer results are written smaller, so that the wheel is seen above them. */
const figuresInLine = 12;
const smallestShare = 0.6;

/** How wide it is, as a share of the size of its letters: none may be torn where the wheel is narrow. */
const longestWord = (text: string): number =>
  Math.max(...text.split(/\s+/).map(word => lineWidth(word, { fontFamily: 'Rubik', fontWeight: 900 })));

interface SpinCaptionProps {
  spin: ShownSpin | null;
  phase: WheelPhase;
  segments: readonly string[];
  /** Whether to say who spun. */
  named: boolean;
}

/** What is said over the foot of the drawing: who spins, and then what came up. */
export function SpinCaption({ spin, phase, segments, named }: SpinCaptionProps) {
  useFontNews();
  if (!spin || phase === 'idle') return null;
  const { id, resultIndex, bet = 0, won = 0 } = spin;
  const by = named && spin.by ? <NameLine name={spin.by} /> : null;
  if (phase === 'spinning')
    return by && <p className="wh-turning wh-by">{translateRich('{0} מסובב…', by)}</p>;
  const result = segments[resultIndex];
  if (!result) return null;
  const style = { '--fit': fitScale(result, figuresInLine, smallestShare), '--word': longestWord(result) };
  return (
    <div key={id} className="wh-result" data-panel="own" data-full={by && bet > 0 ? '' : undefined}>
      <strong dir="auto" style={style as CSSProperties}>
        {result}
      </strong>
      {by && <span className="wh-by">{translateRich('סובב: {0}', by)}</span>}
      {bet > 0 && (
        <span className="wh-bet" data-won={won > bet ? '' : undefined} data-own-color="">
          <TextLine
            whole
            text={
              won > 0
                ? translate('הימר {0} · קיבל {1}', formatNumber(bet), formatNumber(won))
                : translate('הימר {0} · הפסיד', formatNumber(bet))
            }
          />
        </span>
      )}
    </div>
  );
}
