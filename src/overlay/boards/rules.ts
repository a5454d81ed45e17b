import type { ChallengeState, ChallengeTeam, TeamGift } from '@/core/model/challenges/teamChallenge';
import { hexColor, hexToRgbList, luminance, mixColors } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';

type Status = Pick<ChallengeState, 'status'>;

export function challengeStatusText({ status }: Status): string {
  switch (status) {
    case 'idle':
      return translate('מוכן להתחלה');
    case 'running':
      return translate('האתגר רץ');
    case 'paused':
      return translate('מושהה');
    case 'sudden':
      return translate('מוות פתאומי');
    case 'ended':
      return translate('האתגר הסתיים');
  }
}

/** What stands beside the clock of teams, or in its place. */
export function challengeClockLabel({ status, overtime }: Pick<ChallengeState, 'status' | 'overtime'>) {
  if (status === 'sudden') return translate('מוות פתאומי');
  if (status === 'paused') return translate('מושהה');
  if (status !== 'running' || overtime <= 0) return null;
  return overtime === 1 ? translate('הארכה') : translate('הארכה {0}', overtime);
}

/** Whether the board is on the stream at all; `showsResult` is what `useResultWindow` says. */
export function isBoardVisible(
  { status }: Status,
  { settings }: Pick<WidgetRecord, 'settings'>,
  preview: boolean,
  showsResult: boolean,
): boolean {
  if (preview) return true;
  if (status === 'idle') return settings.idle !== 'hide';
  return status !== 'ended' || showsResult;
}

/** The teams' parts of a bar in percent, in their order; none is narrower than `least`. */
export function segmentWidths(teams: readonly Pick<ChallengeTeam, 'score'>[], least: number): number[] {
  const scores = teams.map(({ score }) => Math.max(0, score));
  const total = scores.reduce((sum, score) => sum + score, 0);
  const free = 100 - least * teams.length;
  return scores.map(score => least + free * (total > 0 ? score / total : 1 / teams.length));
}

/** A team's colour in the shades that boards draw with, and the colour of letters on it. */
export function teamColorVars(color: string): Record<`--${string}`, string> {
  const known = hexColor.test(color) ? color : '#888888';
  const lighter = (share: number) => mixColors(known, '#ffffff', share);
  return {
    '--team': color,
    '--team-rgb': hexToRgbList(known),
    '--team-l40': lighter(0.4),
    '--team-l45': lighter(0.45),
    '--team-l55': lighter(0.55),
    '--team-d22': mixColors(known, '#000000', 0.22),
    '--team-d45': mixColors(known, '#000000', 0.45),
    '--team-ink': luminance(known) > 0.62 ? '#16111c' : '#ffffff',
  };
}

/** The gift's own picture, else the one that the catalogue has for its name. */
export const giftImageOf = (
  { name, image }: Pick<TeamGift, 'name' | 'image'>,
  images: ReadonlyMap<string, string>,
): string => image || (images.get(name.toLowerCase()) ?? '');

/** How large a figure can be written, in frame units like the room that it has. */
export const figureSize = (value: number, room: number, largest: number): number =>
  Math.max(leastFigure, Math.min(largest, room / (0.68 * formatNumber(value).length)));

const leastFigure = 6;

export const signedPoints = (points: number): string => (points > 0 ? '+' : '') + formatNumber(points);

/** An editor's sample: the streamer's own teams, with scores as on a lively stream. */
export const withSampleScores = (state: ChallengeState, sample: ChallengeState): ChallengeState =>
  state.status !== 'idle' || state.teams.some(({ score }) => score !== 0)
    ? state
    : {
        ...state,
        status: 'running',
        endsAt: 0,
        teams: state.teams.map((team, index) => {
          const { score, members, mvp } = sample.teams[index % sample.teams.length]!;
          return { ...team, score, members, mvp };
        }),
      };

// ---- Confetti ---------------------------------------------------------------------------------------

export const boardConfettiColors = [
  '#ffd84d',
  '#ff4d6d',
  '#4dd2ff',
  '#7dff9b',
  '#ffffff',
  '#b07cff',
  '#ff9a3d',
] as const;

export interface BurstPiece {
  /** Where it starts, in percent of the board's width. */
  start: number;
  /** How far it flies, in frame units. */
  aside: number;
  up: number;
  /** In degrees. */
  turn: number;
  /** In seconds. */
  delay: number;
  lasts: number;
  color: string;
  shape: number;
}

const pieceCount = 36;

/** From both sides of the board towards its middle; the same pieces whenever the board is drawn again. */
export const burstPieces = (colors: readonly string[]): BurstPiece[] =>
  Array.from({ length: pieceCount }, (_, piece) => {
    const side = piece % 2 === 0 ? 1 : -1;
    const chance = (draw: number) => {
      const wave = Math.sin(12.9898 * piece + 78.233 * draw) * 43_758.5453;
      return wave - Math.floor(wave);
    };
    return {
      start: side > 0 ? 6 : 94,
      aside: side * (30 + 150 * chance(1)),
      up: 90 + 150 * chance(2),
      turn: (chance(3) - 0.5) * 720,
      delay: 0.25 * chance(4),
      lasts: 1.3 + 0.7 * chance(5),
      color: colors[piece % colors.length] ?? '#ffffff',
      shape: piece % 3,
    };
  });
