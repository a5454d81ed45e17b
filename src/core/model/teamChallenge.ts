export interface ChallengeTeam {
  name: string;
  color: string;
  gifts: string[];
  score: number;
  members: number;
  mvp: { name: string; avatar: string } | null;
}

/** A timed round between teams, as the host runs and sends it. */
export interface ChallengeState {
  status: 'idle' | 'running' | 'paused' | 'sudden' | 'ended';
  endsAt: number;
  remainingMs: number;
  durationMs: number;
  endedAt: number;
  resultMs: number;
  rev: number;
  teams: ChallengeTeam[];
  winner: number | null;
  draw: boolean;
  overtime: number;
  target: number;
  last: { id: number; team: number; points?: number } | null;
}
