/*
 * Tells in one line whether the wheel shows a draft, hasn't been spun, is turning or has a result.
 */
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import type { WheelState } from '../rules';

interface SpinLineProps {
  spin: WheelState | null;
  spinning: boolean;
  /** The disc shows options that aren't saved. */
  dirty: boolean;
}

/** How the wheel stands, in one line that is also read aloud. */
export function SpinLine(props: SpinLineProps) {
  // The paragraph stays while its content changes, which is what lets screen readers announce the
  // new text.
  return (
    <p className="wheel-line" aria-live="polite">
      <Standing {...props} />
    </p>
  );
}

/**
 * The order matters: a draft hides any spin, as the disc doesn't show one then, and the result is
 * told only once the wheel has stopped.
 */
function Standing({ spin, spinning, dirty }: SpinLineProps) {
  if (dirty) return <span className="badge badge-warn">{translate('תצוגה מקדימה, לא נשמר')}</span>;
  if (!spin) return translate('עוד לא סובב בשידור הזה');
  // The index belongs to the spin's own segments, so the result stays right after the options are
  // edited. Without a name or a bet those parts are left out, but a bet that won 0 is still told.
  const { by, bet, won, segments, resultIndex } = spin;
  if (spinning) return by ? translate('מסתובב בשביל {0}…', isolateText(by)) : translate('מסתובב');
  return (
    <>
      {translate('יצא:')} <b dir="auto">{segments[resultIndex]}</b>
      {by && (
        <>
          {' · '}
          <NameInSentence name={by} />
        </>
      )}
      {bet > 0 && ` · ${translate('הימר {0}, קיבל {1}', formatHe(bet), formatHe(won))}`}
    </>
  );
}
