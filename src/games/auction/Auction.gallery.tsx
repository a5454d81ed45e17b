/*
 * Lays out the auction widget in set states, so that looks and phases can be compared side by
 * side. A partial change becomes a whole auction in stateOf, Auction hands that to Scene as the
 * state of the game, and the exported rows cross the looks with the phases. Previews gives no
 * state of its own.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene, type SceneProps } from '@/gallery/Scene';
import type { AuctionState } from './rules';
import { auctionThemeList } from './themes';

/**
 * Falls to a third at each place, 1250480, 416827, 138942, so the list is already in order from
 * the highest and has figures of many widths.
 */
const bids = hardPeople.map((user, index) => ({
  user: { ...user, avatar: user.avatar ?? '' },
  value: Math.round(1_250_480 / 3 ** index),
}));

/**
 * The end is reckoned at the call, so a scene starts with 38 of its 60 seconds left whenever the
 * page is opened.
 */
const stateOf = (change: Partial<AuctionState>): AuctionState => ({
  running: true,
  phase: 'running',
  endsAt: Date.now() + 38_000,
  totalMs: 60_000,
  bids,
  bidders: 1284,
  winner: null,
  ...change,
});
const over = { running: false, endsAt: 0 };

/**
 * `alone` takes the fourth bid as winner and as the one bid, so hardPeople must hold at least
 * four.
 */
const phases: Record<string, Partial<AuctionState>> = {
  running: {},
  empty: { bids: [], bidders: 0 },
  snipe: { phase: 'snipe', bids: bids.slice(0, 2), bidders: 2 },
  overtime: { phase: 'overtime' },
  won: { ...over, winner: bids[0]! },
  alone: { ...over, winner: bids[3]!, bids: [bids[3]!] },
  ended: over,
};

const Auction = ({ state, ...scene }: { state: Partial<AuctionState> } & Omit<SceneProps, 'kind'>) => (
  <Scene kind="auction" games={{ auction: stateOf(state) }} {...scene} />
);

const looks = () => auctionThemeList().map(({ id }) => id);

export const Phases = () => (
  <Row>
    {looks().flatMap(theme =>
      Object.entries(phases).map(([name, state]) => (
        <Auction key={theme + name} state={state} settings={{ theme, rows: 5 }} />
      )),
    )}
  </Row>
);

export const Panels = () => (
  <Row>
    {looks().flatMap(theme =>
      [phases.running!, phases.won!].map((state, index) => (
        <Auction
          key={theme + index}
          state={state}
          settings={{ theme, rows: 8, bgOpacity: 100, bgColor: '#ffffff' }}
          dir="ltr"
          size={[150, 200]}
        />
      )),
    )}
  </Row>
);

/** What editors show: an auction plays itself. */
export const Previews = () => (
  <Row>
    {looks().map(theme => (
      <Scene key={theme} kind="auction" settings={{ theme }} preview />
    ))}
  </Row>
);
