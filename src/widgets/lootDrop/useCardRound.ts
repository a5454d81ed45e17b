import { useRef } from 'react';
import type { TransitionChoice } from '@/overlay/transitions/rules';
import { type TransitionProps, useTransition } from '@/overlay/transitions/useTransition';
import type { LootRound } from './rules';

/** The round that a card tells of, also while it takes its leave and the next one has begun; null while there is no card. */
export function useCardRound(
  round: LootRound | null,
  visible: boolean,
  transition: TransitionChoice,
): { round: LootRound; props: TransitionProps } | null {
  const last = useRef<LootRound | null>(null);
  if (visible || (round && round.round === last.current?.round)) last.current = round;
  const { mounted, props } = useTransition(visible, transition);
  return mounted && last.current ? { round: last.current, props } : null;
}
