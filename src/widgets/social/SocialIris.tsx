import { useMemo, useRef } from 'react';
import { useStillAt } from '@/core/time/motion';
import { useCanvasEngine } from '@/overlay/reactions';
import { useUnit } from '@/overlay/stage/useUnit';
import { useFittedText } from '@/overlay/text/useFittedText';
import { useDelayPassed } from '@/overlay/time/useDelayPassed';
import { IrisPainter } from './IrisPainter';
import type { SocialItem } from './rules';
import { SocialGlyph } from './SocialGlyph';

/** The size that the eye and the words beside it are drawn for. */
const drawnFor = { width: 190, height: 32 };
/** On a page of its own the picture ends at the eye, which stands so far inside it for its rays. */
const drawnForPage = { ...drawnFor, width: 212 };

interface SocialIrisProps {
  item: SocialItem;
  /** Another one for each time that an account is shown. */
  turn: number;
  /** How long it is shown; without end for the only account. */
  ms: number;
  /** The only account of a preview: nothing moves. */
  still: boolean;
  /** Nothing is around it. */
  alone: boolean;
}

/** An eye opens on the network's sign, amid rays and sparks, and closes at the end of its turn. */
export default function SocialIris({ item, turn, ms, still, alone }: SocialIrisProps) {
  const box = useRef<HTMLDivElement>(null);
  useUnit(box, alone ? drawnForPage : drawnFor, '--so');
  const { color } = item;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another turn begins anew, also in the same colour
  const config = useMemo(() => ({ color, ms, still }), [turn, color, ms, still]);
  const { canvas } = useCanvasEngine(element => new IrisPainter(element, config), config, { preview: still });
  return (
    <div ref={box} className="so-iris" data-alone={alone ? '' : undefined}>
      <i className="so-panel" data-panel="" />
      <div className="so-eye">
        {canvas}
        <Pupil key={`${turn} ${color}`} {...{ item, ms, still }} />
      </div>
      <Words key={`${turn} ${color}`} {...{ item, ms, still }} />
    </div>
  );
}

interface PartProps {
  item: SocialItem;
  ms: number;
  still: boolean;
}

const leavingMs = 700;
const shortestStay = 1800;
/** Timers can't wait longer. */
const longestStay = 2 ** 31 - 1;

/** Whether the turn is about to end. */
function useLeaving({ ms, still }: Pick<PartProps, 'ms' | 'still'>): boolean {
  const isOver = useDelayPassed(Math.min(longestStay, Math.max(shortestStay, ms - leavingMs)));
  const isPicture = useStillAt() !== null;
  return isOver && !still && !isPicture;
}

function Pupil({ item, ...time }: PartProps) {
  const leaves = useLeaving(time);
  return (
    <span className="so-pupil" data-glow-part="ring" data-leaving={leaves ? '' : undefined} data-own-color="">
      <SocialGlyph item={item} />
    </span>
  );
}

function Words({ item: { cta, label, account }, ...time }: PartProps) {
  const leaves = useLeaving(time);
  const words = useFittedText<HTMLDivElement>();
  return (
    <div className="so-lines" data-leaving={leaves ? '' : undefined}>
      <i className="so-bar" />
      <div ref={words} className="so-words">
        <small>{label ? `${cta} · ${label}` : cta}</small>
        <strong dir="auto">{account}</strong>
      </div>
    </div>
  );
}
