import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { useStillAt } from '@/core/time/motion';
import { whileSeen } from '@/overlay/time/whileSeen';
import { nextItems } from '../rules';
import type { ChallengeLook } from '../settings';
import { figuresOf, type KnownFigures } from '../useChallengeHits';

const rotatorLeaveMs = 460;
/** One that was called to the front stays long enough to be seen, also while gifts for several come every moment. */
const leastCalledMs = 1200;

export interface Rotation {
  shown: GiftChallengeView;
  /** The one before it, as long as it is on its way out. */
  leaving: GiftChallengeView | null;
  /** How often it has turned. */
  turn: number;
  /** What was known of the shown one when it was called to the front. */
  from?: KnownFigures;
  /** When the next one comes; 0 where there is none. */
  endsAt: number;
}

interface State {
  id: string;
  /** How many there were and how long each had: a change gives the shown one its whole time again. */
  plan: string;
  from?: KnownFigures;
  turn: number;
  turnedAt: number;
  leaving: GiftChallengeView | null;
}

type Remembered = KnownFigures & Pick<GiftChallengeView, 'movedAt'>;

/** Shows challenges one after another; one that somebody gives for comes to the front at once. */
export function useRotator(
  items: readonly GiftChallengeView[],
  { interval, jump }: Pick<ChallengeLook, 'interval' | 'jump'>,
): Rotation {
  const stillAt = useStillAt();
  const isStill = stillAt !== null;
  const periodMs = interval * 1000;
  const plan = `${items.length} × ${periodMs}`;
  const [state, setState] = useState<State>(() => ({
    id: items[0]!.id,
    plan,
    turn: 0,
    turnedAt: stillAt ?? Date.now(),
    leaving: null,
  }));
  const found = items.find(({ id }) => id === state.id);
  const shown = found ?? items[0]!;
  const turns = items.length > 1;
  if (state.plan !== plan) setState({ ...state, plan, turnedAt: stillAt ?? Date.now() });

  const turnTo = (next: GiftChallengeView | undefined, from?: KnownFigures) => {
    if (!next || next.id === shown.id) return;
    setState(now => ({
      ...now,
      id: next.id,
      from,
      turn: now.turn + 1,
      turnedAt: Date.now(),
      leaving: shown,
    }));
  };

  // The one that was shown may have gone: the first takes its place, with a time of its own.
  const shownId = shown.id;
  useEffect(() => {
    setState(now =>
      now.id === shownId
        ? now
        : { ...now, id: shownId, from: undefined, turnedAt: Date.now(), leaving: null },
    );
  }, [shownId]);

  const turnOn = useEffectEvent(() => turnTo(nextItems(items, shown.id, 1)[0]));
  const { turnedAt } = state;
  useEffect(() => {
    if (!turns || isStill) return;
    return whileSeen(() => {
      const timer = setTimeout(turnOn, Math.max(0, turnedAt + periodMs - Date.now()));
      return () => clearTimeout(timer);
    });
  }, [turns, isStill, turnedAt, periodMs]);

  const remembered = useRef(new Map<string, Remembered>());
  /** Answers how long to wait before it looks again; 0 when all has been seen. */
  const look = useEffectEvent((): number => {
    const known = remembered.current;
    // A gift that counts for the shown one as well is seen there.
    const hasMoved = ({ id, movedAt }: GiftChallengeView) =>
      id !== shown.id && movedAt !== shown.movedAt && movedAt > (known.get(id)?.movedAt ?? movedAt);
    const called = jump ? items.findLast(hasMoved) : undefined;
    const wait = called && state.from ? turnedAt + leastCalledMs - Date.now() : 0;
    remembered.current = new Map(
      items.map(item => [
        item.id,
        wait > 0 && hasMoved(item) ? known.get(item.id)! : { ...figuresOf(item), movedAt: item.movedAt },
      ]),
    );
    if (wait <= 0) turnTo(called, called && known.get(called.id));
    return Math.max(0, wait);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only other figures can call one to the front
  useEffect(() => {
    const wait = look();
    if (wait === 0) return;
    const timer = setTimeout(() => look(), wait);
    return () => clearTimeout(timer);
  }, [items]);

  const { leaving } = state;
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => setState(now => ({ ...now, leaving: null })), rotatorLeaveMs);
    return () => clearTimeout(timer);
  }, [leaving]);

  return {
    shown,
    leaving,
    turn: state.turn,
    from: found && state.from,
    endsAt: turns ? turnedAt + periodMs : 0,
  };
}
