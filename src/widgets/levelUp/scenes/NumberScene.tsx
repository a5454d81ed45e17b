/*
 * Draws the scene in which the level itself is the picture. A real rise counts up from the old
 * level and gets confetti after a second, while the sample, with a null `serial`, shows the final
 * number at once. Both ways end in `BigNumber`, so they look alike apart from the landed mark.
 */
import type { CSSProperties } from 'react';
import { translate } from '@/core/model/text/translate';
import { LateConfetti } from '@/overlay/queues/LateConfetti';
import { useCountUp } from '@/overlay/queues/useCountUp';
import type { SceneProps } from './sceneProps';
import './number.css';

const confetti = ['#ff4f8b', '#ffd35c', '#5cf2c6', '#7a6bff', '#ffffff'];

/** A huge number counts up to the new level and bursts into confetti. */
export const NumberScene = ({ from, to, serial, face, children }: SceneProps) => (
  <>
    {serial !== null && (
      <LateConfetti afterMs={1000} count={40} colors={confetti} seed={serial} spread={1.2} />
    )}
    <span className="lu-banner" data-own-color="">
      {translate('עלייה ברמה!')}
    </span>
    {serial === null ? <BigNumber value={to} /> : <CountingNumber from={Math.max(0, from)} to={to} />}
    <div className="lu-tag" data-panel="own">
      {face}
      {children}
    </div>
  </>
);

/**
 * A component of its own because a hook can't be called conditionally: the sample doesn't render
 * it, and so starts no count.
 */
function CountingNumber({ from, to }: Pick<SceneProps, 'from' | 'to'>) {
  const value = useCountUp(from, to, 700, 250);
  return <BigNumber value={value} landed={value === to} />;
}

/**
 * `--digits` tells the stylesheet how wide the number is: 9 gives 1 and 100 gives 3. It follows
 * the value shown, so it grows during the count.
 */
const BigNumber = ({ value, landed = false }: { value: number; landed?: boolean }) => (
  <b
    className="lu-big"
    dir="ltr"
    data-glow-part="art"
    data-landed={landed ? '' : undefined}
    style={{ '--digits': String(value).length } as CSSProperties}
  >
    {value}
  </b>
);
