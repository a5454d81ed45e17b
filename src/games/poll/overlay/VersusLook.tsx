import type { CSSProperties } from 'react';
import { formatCompact } from '@/core/model/text/numbers';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { LockIcon } from '@/overlay/party/icons/LockIcon';
import { FittedText } from '@/overlay/text/FittedText';
import { TextLine } from '@/overlay/text/TextLine';
import { clockText } from '@/overlay/time/clockText';
import { OptionVotes } from './OptionVotes';
import { PollFooter } from './PollFooter';
import { Kicker } from './PollHeader';
import { amountText, hasClock, isWinner, optionMarks, type PollView } from './pollView';
import './versus.css';

/** However one-sided it gets, both sides can still be read. */
export const versusSplit = ({ s, share }: Pick<PollView, 's' | 'share'>): number =>
  s.total > 0 ? Math.min(0.84, Math.max(0.16, share[0] ?? 0)) : 0.5;

/** Of the field; a narrower side has room for its share alone. */
const leastForAmount = 0.31;

/** Below this, two shares are the same: 1 - 0.6 is a hair less than 0.4. */
const hair = 1e-6;

/** Texts follow their side in steps, as each of them has to find its size anew, and never reach over the seam. */
const textZone = (side: number): number => Math.floor(40 * (side + hair)) / 40;

/** Two options push the seam between them to and fro. */
export function VersusLook({ view }: { view: PollView }) {
  const { s, pct, showPct } = view;
  const split = versusSplit(view);
  const zones = [textZone(split), textZone(1 - split)] as const;
  const style = {
    '--split': `${100 * split}%`,
    '--zone-0': `${100 * zones[0]}%`,
    '--zone-1': `${100 * zones[1]}%`,
  } as CSSProperties;
  return (
    <>
      {/* Whoever is far behind has a sixth of the field, long names included. */}
      <div className="pl-field" style={style} data-own-color="" data-meant="small">
        {[1, 0].map(place => (
          <i key={place} className="pl-ground" data-side={place} {...optionMarks(view, place)} />
        ))}
        {s.options.map((option, place) => (
          <div key={place} className="pl-side" data-side={place} {...optionMarks(view, place)}>
            {isWinner(view, place) && <CrownIcon size={18} />}
            <b className="pl-big" dir="ltr">
              <TextLine whole text={showPct ? `${pct[place]}%` : formatCompact(option.votes)} />
            </b>
            <FittedText text={option.label} className="pl-side-name" />
            <OptionVotes keyword={option.keyword} className="pl-side-votes">
              {zones[place]! > leastForAmount && <span>{amountText(view, option)}</span>}
            </OptionVotes>
          </div>
        ))}
        <b className="pl-seam">
          <span dir="ltr">
            {hasClock(view) ? clockText(view.left) : s.status === 'locked' ? <LockIcon size={11} /> : 'VS'}
          </span>
        </b>
      </div>
      <div className="pl-below">
        <Kicker view={view} />
        <FittedText text={s.question} className="pl-question" />
      </div>
      <PollFooter view={view} />
    </>
  );
}
