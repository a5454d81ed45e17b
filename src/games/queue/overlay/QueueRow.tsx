/*
 * Lays out one row of the line: its place, the face and name passed in as children, and a bolt for
 * those who were boosted.
 */
import type { ReactNode } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { PartyIcon } from '@/overlay/party/icons/PartyIcon';

interface QueueRowProps {
  /** From 1. */
  place: number;
  boosted: boolean;
  /** Has just come. */
  fresh: boolean;
  children: ReactNode;
}

/**
 * The data attributes work by presence: an empty string sets one, while undefined leaves it off,
 * so a selector such as [data-fresh] finds only marked rows.
 */
export const QueueRow = ({ place, boosted, fresh, children }: QueueRowProps) => (
  <div
    className="qu-row"
    data-own-color=""
    data-first={place === 1 ? '' : undefined}
    data-boosted={boosted ? '' : undefined}
    data-fresh={fresh ? '' : undefined}
  >
    <b className="qu-place">{formatNumber(place)}</b>
    {children}
    {boosted && (
      <PartyIcon size={10} box="0 0 24 24" className="qu-bolt">
        <path d="M14.5 1 4 13.6h6.400L8.600 23 20 9.700h-6.900z" fill="currentColor" />
      </PartyIcon>
    )}
  </div>
);
