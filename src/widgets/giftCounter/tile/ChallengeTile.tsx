/*
 * Puts one challenge together as a tile: it builds the title, gift, counter, bar and ladder once
 * and lets the shape decide which of them appear and in what order. useChallengeHits turns changes
 * of the view into a count of hits and a running celebration, which are handed down so that the
 * parts react to the same event. Badge and celebration each have two possible places, on the gift
 * or on the tile, and the conditions here keep them from showing in both.
 */
import type { CSSProperties, ReactNode } from 'react';
import {
  type GiftChallengeView,
  isChallengeRevealed,
  percentOneDecimal,
} from '@/core/model/challenges/giftChallenges';
import { shortenText } from '@/core/model/text/textDirection';
import { useReached } from '@/overlay/time/useReached';
import { hitParity, shownChallengeTitle } from '../rules';
import type { ChallengeLook } from '../settings';
import type { TileShape } from '../themes';
import { type KnownFigures, useChallengeHits } from '../useChallengeHits';
import { ChallengeCounter } from './ChallengeCounter';
import { ChallengeBadge, ChallengeHero } from './ChallengeHero';
import { ChallengeTitle } from './ChallengeTitle';
import { CompletionBurst } from './CompletionBurst';
import { FillBar } from './FillBar';
import { GaugeLayout } from './GaugeLayout';
import { LadderExtras } from './LadderExtras';
import { OrbLayout } from './OrbLayout';
import { RaceClock } from './RaceClock';
import './tile.css';

export interface TileProps {
  view: GiftChallengeView;
  look: ChallengeLook;
  /** What was shown of the challenge elsewhere; what has happened since is played at once. */
  from?: KnownFigures;
  demoAt?: number;
}

/** Where the gift is large enough for its own animation, and for the badge on it. */
const animatedShapes: readonly TileShape[] = ['stack', 'ring', 'orb', 'gauge'];
/**
 * A gauge is missing here although its gift can be animated: its badge is drawn by the tile
 * itself.
 */
const badgeShapes: readonly TileShape[] = ['stack', 'ring', 'orb'];

/** Beside the numbers of a line; more letters would be too small for a phone. */
const mostLettersInLine = 36;

/** One challenge on a tile. */
export function ChallengeTile({ view, look, shape, from, demoAt }: TileProps & { shape: TileShape }) {
  // `hits` only grows, while `party` falls back to 0 when a celebration ends, so `party > 0` means
  // that one is running.
  const { hits, party } = useChallengeHits(view, look, from, demoAt);
  const { showTitle, showGift, showBar, showBadge } = look;
  // A challenge without an end hands 0 to useReached.
  const { value, target, completions, endsAt = 0 } = view;
  const over = useReached(endsAt);

  // Empty text stands for no badge, and the checks below rely on that. Three completions give ×3,
  // but a challenge that is kept once reached gets a tick, whatever the number.
  const badge = showBadge && completions > 0 ? (view.onReached === 'keep' ? '✓' : `×${completions}`) : '';
  // With the gift hidden, a ring or orb has nothing to carry the badge, so this is false and the
  // tile draws it.
  const badgeOnGift = showGift && badgeShapes.includes(shape);
  const words = shownChallengeTitle(view);
  // Only a line shortens the words, and only a card asks for the title on a single line.
  const title = showTitle && (
    <ChallengeTitle
      text={shape === 'line' ? shortenText(words, mostLettersInLine) : words}
      short={shape === 'card'}
    />
  );
  const hero = showGift && (
    <ChallengeHero
      view={view}
      mystery={!isChallengeRevealed(view)}
      animated={look.animated && animatedShapes.includes(shape)}
      play={hits}
      party={party}
      badge={badgeOnGift ? badge : ''}
    />
  );
  const counter = <ChallengeCounter view={view} look={look} hits={hits} />;
  const bar = showBar && <FillBar view={view} />;
  const ladder = <LadderExtras view={view} />;

  // Functions rather than finished elements, so only the chosen shape is built. The Record type
  // demands an entry for each TileShape. Line, ring, orb and gauge leave out the bar, and a line
  // leaves out the ladder too; orb and gauge add the ladder in their own layouts.
  const layouts: Record<TileShape, () => ReactNode> = {
    stack: () => (
      <>
        {title}
        {hero}
        {counter}
        {bar}
        {ladder}
      </>
    ),
    card: () => (
      <>
        {hero}
        <span className="gc-column">
          {title}
          {counter}
          {bar}
          {ladder}
        </span>
      </>
    ),
    ring: () => (
      <>
        <span
          className="gc-dial"
          data-glow-part="ring"
          style={{ '--sweep': percentOneDecimal(value, target) } as CSSProperties}
        >
          {hero}
        </span>
        {title}
        {counter}
        {ladder}
      </>
    ),
    line: () => (
      <>
        {hero}
        {title}
        {counter}
      </>
    ),
    orb: () => <OrbLayout {...{ view, look, hero, title, counter, hits }} />,
    gauge: () => <GaugeLayout {...{ view, hero, title, counter, hits }} />,
  };
  // The celebration is drawn here only when the gift is hidden, since ChallengeHero plays it
  // otherwise. Its key is the party number, so a second completion during the first mounts it anew
  // and plays it from the start.
  return (
    <div
      className={shape === 'line' ? 'gc-tile gc-no-card' : 'gc-tile'}
      data-shape={shape}
      data-pinned={view.mechanic === 'race' || (badge && !badgeOnGift) ? '' : undefined}
      data-glow-part="card"
      data-panel="own"
      data-full={value >= target ? '' : undefined}
      data-party={hitParity(party)}
      data-over={over ? '' : undefined}
    >
      {layouts[shape]()}
      <RaceClock view={view} />
      {badge && !badgeOnGift && <ChallengeBadge text={badge} />}
      {party > 0 && !showGift && <CompletionBurst key={party} />}
    </div>
  );
}
