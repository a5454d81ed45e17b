import { type Refusal, refuse, type Turn } from '../games/gameEngine';
import { eveningMs } from '../games/keeping';
import type { ChallengeStanding } from './teamChallenge';

/** The part of a challenge's record that pages see. */
interface Challenge {
  state: ChallengeStanding;
}

interface ChallengeRules<Game> {
  /** The next round, ready to begin: by what the streamer has set up by now, and with nothing scored. */
  next(game: Game, turn: Turn): Game;
  /** What there is to tell of a round that has just ended. */
  close?(game: Game): Game;
  /** What happens when the clock has run out, if it isn't always the end. */
  timeUp?(game: Game, at: number): Game;
}

const withClock = <Game extends Challenge>(game: Game, change: Partial<ChallengeStanding>): Game => ({
  ...game,
  state: { ...game.state, ...change },
});

/** Without a clock of its own the round runs until it is ended. */
const run = <Game extends Challenge>(game: Game, now: number): Game => {
  const { durationMs, remainingMs } = game.state;
  return withClock(game, { status: 'running', endsAt: durationMs > 0 ? now + remainingMs : 0 });
};

export const isUnderWay = ({ status }: ChallengeStanding): boolean => status !== 'idle' && status !== 'ended';

/**
 * How every challenge is started, paused and ended, whatever it counts. While the clock runs only its end is known, and
 * kept: a round that runs out while the host is away has ended at its time.
 */
export function challengeSteps<Game extends Challenge>({
  next,
  close = game => game,
  timeUp,
}: ChallengeRules<Game>) {
  const end = (game: Game, at: number): Game =>
    close(withClock(game, { status: 'ended', endsAt: 0, remainingMs: 0, endedAt: at }));

  return {
    end,
    ops: {
      start(game: Game, turn: Turn): Game {
        const { status } = game.state;
        if (status === 'ended') return run(next(game, turn), turn.now);
        return status === 'idle' || status === 'paused' ? run(game, turn.now) : game;
      },
      pause(game: Game, { now }: Turn): Game | Refusal {
        const { status, endsAt } = game.state;
        if (status === 'paused') return game;
        if (status !== 'running' || endsAt === 0) return refuse('not-open');
        return withClock(game, { status: 'paused', endsAt: 0, remainingMs: Math.max(0, endsAt - now) });
      },
      end(game: Game, { now }: Turn): Game | Refusal {
        if (game.state.status === 'ended') return game;
        return isUnderWay(game.state) ? end(game, now) : refuse('not-open');
      },
      restart: (game: Game, turn: Turn): Game => run(next(game, turn), turn.now),
      reset: next,
    },
    onStream: (game: Game, turn: Turn): Game => (game.state.status === 'ended' ? next(game, turn) : game),
    due({ state: { status, endsAt, endedAt } }: Game): number | null {
      // It has nothing to say on another evening, also where it stays until the next round.
      if (status === 'ended') return endedAt + eveningMs;
      return status === 'running' && endsAt > 0 ? endsAt : null;
    },
    tick(game: Game, turn: Turn): Game {
      const { status, endsAt } = game.state;
      if (status === 'ended') return next(game, turn);
      return (timeUp ?? end)(game, endsAt);
    },
  };
}
