/*
 * Draws the poll as a header, a clock, one row for each option and a footer, all from the same
 * PollView. A row has its texts on top and a bar below, and the winner's tick, the percent and the
 * gift appear just where the view calls for them. Nothing is kept here between renders: new votes
 * arrive as a new view, and the bars follow.
 */
import type { CSSProperties } from 'react';
import { ChatKey } from '@/overlay/party/ChatKey';
import { GiftImage } from '@/overlay/party/GiftImage';
import { TickIcon } from '@/overlay/party/icons/TickIcon';
import { FittedText } from '@/overlay/text/FittedText';
import { TextLine } from '@/overlay/text/TextLine';
import { ClockBar } from './ClockBar';
import { PollFooter } from './PollFooter';
import { PollHeader } from './PollHeader';
import { amountText, isWinner, optionMarks, type PollView } from './pollView';
import './bars.css';

/** Also an option without votes has a bar that can be seen. */
const leastShare = 0.012;

/** A row for each option. It also stands in for the split field where there are more than two. */
export function BarsLook({ view }: { view: PollView }) {
  // pct and share are read by an option's place in s.options, so the order of the three has to
  // stay the same. The bar takes the exact share, not the rounded percent: 0.25 scales it to a
  // quarter, and 0 is raised to 0.012.
  const { s, pct, share, showPct, look } = view;
  return (
    <>
      <PollHeader view={view} />
      <ClockBar view={view} />
      <div
        className="pl-rows"
        data-versus={look.theme.id === 'versus' ? '' : undefined}
        style={{ '--count': s.options.length } as CSSProperties}
      >
        {s.options.map((option, place) => (
          <div key={place} className="pl-row" {...optionMarks(view, place)}>
            <div className="pl-row-text">
              <ChatKey>
                <TextLine whole text={option.keyword} />
              </ChatKey>
              {option.gift && <GiftImage name={option.gift} image={option.giftImage} size={12} />}
              <FittedText text={option.label} className="pl-row-name" />
              {isWinner(view, place) && <TickIcon size={11} />}
              {showPct && (
                <b className="pl-row-percent" dir="ltr">
                  {pct[place]}%
                </b>
              )}
              <span className="pl-row-amount">{amountText(view, option)}</span>
            </div>
            <div className="pl-bar">
              <i style={{ transform: `scaleX(${Math.max(leastShare, share[place] ?? 0)})` }} />
            </div>
          </div>
        ))}
      </div>
      <PollFooter view={view} />
    </>
  );
}
