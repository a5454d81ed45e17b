import type { CSSProperties } from 'react';
import { votePercents } from '@/core/model/games/party/votePercents';
import { colorOr, hexToRgbList } from '@/core/model/text/format';
import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import { type PollOptionState, type PollState, pollColors, pollWinner } from '../rules';

/** What the designs draw from. */
export interface PollView extends Pick<PartyScene<PollState>, 'sample' | 'stillAt' | 'look'> {
  s: PollState;
  /** Whole percents that add up to 100. */
  pct: number[];
  /** Of all votes, from 0 to 1. */
  share: number[];
  /** The place of who leads, or has won; -1 for nobody. */
  lead: number;
  open: boolean;
  /** Of the time, in milliseconds. */
  left: number;
  /** In the last seconds. */
  urgent: boolean;
  resolved: boolean;
  predict: boolean;
  showPct: boolean;
}

const urgentMs = 10_000;

export function pollView(
  { state: s, sample, stillAt, look }: Pick<PartyScene<PollState>, 'state' | 'sample' | 'stillAt' | 'look'>,
  left: number,
  showPct: boolean,
): PollView {
  const votes = s.options.map(option => option.votes);
  const open = s.status === 'open';
  const resolved = s.status === 'resolved';
  return {
    s,
    sample,
    stillAt,
    look,
    left,
    showPct,
    open,
    resolved,
    pct: votePercents(votes),
    share: votes.map(count => (s.total > 0 ? count / s.total : 0)),
    lead: resolved ? s.winner : pollWinner(votes),
    urgent: open && s.endsAt > 0 && left > 0 && left <= urgentMs,
    predict: s.mode === 'predict',
  };
}

/** The round has a clock, and it runs. */
export const hasClock = ({ open, s }: PollView): boolean => open && s.endsAt > 0;

export const isWinner = ({ resolved, s }: PollView, place: number): boolean => resolved && s.winner === place;

/** For the outermost element of an option: its colour, and how it stands. */
export function optionMarks(view: PollView, place: number) {
  const color = colorOr(view.s.options[place]?.color, pollColors[0]);
  const isDecided = view.resolved && view.s.winner >= 0;
  return {
    style: { '--oc': color, '--oc-rgb': hexToRgbList(color) } as CSSProperties,
    'data-lead': view.lead === place ? '' : undefined,
    'data-end': isDecided ? (isWinner(view, place) ? 'won' : 'lost') : undefined,
  };
}

export const amountText = ({ predict }: PollView, { votes, voters }: PollOptionState): string =>
  predict
    ? translate('{0} נק׳ · {1}', formatCompact(votes), formatNumber(voters))
    : translate('{0} קולות', formatCompact(votes));

export function kickerText({ s: { status }, predict }: PollView): string {
  switch (status) {
    case 'cancelled':
      return translate('בוטל');
    case 'locked':
      return translate('ההימורים נסגרו');
    case 'resolved':
      return predict ? translate('התוצאה') : translate('ההצבעה הסתיימה');
    default:
      return predict ? translate('תחזית') : translate('סקר');
  }
}
