/** A gift that scores for a team, as the boards draw it. */
export interface TeamGift {
  name: string;
  /** May be empty. */
  image: string;
  /** What the gift brings or costs the team by a rule of its own; 0 where it counts by its worth. */
  points: number;
}

export interface ChallengeTeam {
  name: string;
  color: string;
  gifts: TeamGift[];
  score: number;
  members: number;
  /** The team's best viewer, and what the team owes them. */
  mvp: { name: string; avatar: string; score: number } | null;
}

/** How a challenge stands, with its clock: the same for teams and for viewers on their own. */
export interface ChallengeStanding {
  /** `sudden`: sudden death after a tie. */
  status: 'idle' | 'running' | 'paused' | 'sudden' | 'ended';
  /** End of the running round; 0 for a round without a clock. */
  endsAt: number;
  /** Counts while idle or paused. */
  remainingMs: number;
  /** 0 for a round without a clock. */
  durationMs: number;
  endedAt: number;
  /** How long the result stays on screen; 0 keeps it until the next round. */
  resultMs: number;
  /** One more with every round. */
  rev: number;
}

/** A round between teams, as the host runs and sends it. */
export interface ChallengeState extends ChallengeStanding {
  teams: ChallengeTeam[];
  winner: number | null;
  draw: boolean;
  /** Overtimes played in this round. */
  overtime: number;
  /** The score that wins at once; 0 for none. */
  target: number;
  /** The last scoring event, which the widgets animate. */
  last: { id: number; team: number; points?: number } | null;
}

export interface ChallengeRound extends Pick<ChallengeStanding, 'durationMs' | 'resultMs'> {
  teams: readonly Pick<ChallengeTeam, 'name' | 'color' | 'gifts'>[];
  target: number;
}

/** The clock of a round that hasn't begun. */
export const newChallengeStanding = (
  { durationMs, resultMs }: Pick<ChallengeStanding, 'durationMs' | 'resultMs'>,
  previousRev: number,
): ChallengeStanding => ({
  status: 'idle',
  endsAt: 0,
  remainingMs: durationMs,
  durationMs,
  endedAt: 0,
  resultMs,
  rev: previousRev + 1,
});

export function newTeamChallenge(round: ChallengeRound, previousRev: number): ChallengeState {
  return {
    ...newChallengeStanding(round, previousRev),
    teams: round.teams.map(({ name, color, gifts }) => ({
      name,
      color,
      gifts,
      score: 0,
      members: 0,
      mvp: null,
    })),
    winner: null,
    draw: false,
    overtime: 0,
    target: round.target,
    last: null,
  };
}

/** What pages hold before the host has sent a round. */
export const emptyTeamChallenge: ChallengeState = newTeamChallenge(
  { teams: [], durationMs: 0, resultMs: 0, target: 0 },
  -1,
);

export function challengeRemainingMs(state: ChallengeStanding, now: number): number {
  if (state.status === 'running') return state.endsAt ? Math.max(0, state.endsAt - now) : 0;
  return state.status === 'idle' || state.status === 'paused' ? state.remainingMs : 0;
}

/** Whether what viewers do counts. What came just in time may be read a moment after the end: the clock waits for it. */
export const isChallengeLive = (state: ChallengeStanding): boolean =>
  state.status === 'running' || state.status === 'sudden';

export const isShowingResult = (state: ChallengeStanding, now: number): boolean =>
  state.status === 'ended' && (state.resultMs <= 0 || now < state.endedAt + state.resultMs);
