/*
 * Draws the leaderboard in many states, so that its designs can be compared side by side. Which
 * designs appear is settled once, as the module loads: the ids of both tables go through the
 * filter from the address, and the exported scenes map over what is left. The scenes share one
 * made-up ranking and differ in settings, size or theme. Only the race makes its own values, anew
 * at each tick of a timer.
 */
import { useEffect, useState } from 'react';
import type { ChatUser } from '@/core/model/events/events';
import type { RankedUser } from '@/core/model/live/stats';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { leaderboardDesigns, legacyLeaderboardDesigns } from './themes';

/** `&look=gold,rings` shows some designs alone. The rest of the address is told in `gallery/README.md`. */
const asked = new URLSearchParams(location.search).get('look')?.split(',');
/**
 * The two tables have different shapes: the newer one gives objects with an `id`, the older one
 * tuples that begin with it.
 */
const designs = [
  ...leaderboardDesigns().map(({ id }) => id),
  ...legacyLeaderboardDesigns().map(([id]) => id),
];
/**
 * Keeps the order of the tables, whatever order the address names them in. An id that neither
 * table has is passed over.
 */
const shown = designs.filter(id => !asked || asked.includes(id));

/**
 * Falls steeply, as real rankings do: 48,210 is followed by 18,268 (divided by 2 ** 1.4) and
 * 10,355 (by 3 ** 1.4). Users must come best first, as their position alone decides the value.
 */
const ranked = (users: readonly ChatUser[], first: number): RankedUser[] =>
  users.map((user, place) => ({ user, value: Math.round(first / (place + 1) ** 1.4) }));
/**
 * The name serves as the id too, so it has to differ from the others: boards tell rows apart by
 * id.
 */
const twoMore: ChatUser[] = ['Ömer Faruk', 'מאיה שרון'].map(name => ({ id: name, name, avatar: '' }));
const topLikers = ranked([...hardPeople, ...twoMore], 48_210);

interface BoardsProps {
  settings?: WidgetSettings;
}
/**
 * What is passed in comes after `design`, and so would win over it.
 */
const Boards = ({ settings }: BoardsProps) =>
  shown.map(design => (
    <Scene
      key={design}
      kind="leaderboard"
      stats={{ topLikers }}
      settings={{ design, ...settings }}
      px={1.5}
    />
  ));

/** Every design with five places and with ten. */
export const Designs = () => (
  <>
    <Row>
      <Boards />
    </Row>
    <Row>
      <Boards settings={{ count: 10, direction: 'ltr' }} />
    </Row>
  </>
);

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  Object.entries(choices).map(([name, settings]) => (
    <Row key={name}>
      <Boards settings={settings} />
    </Row>
  ));

/** Little is shown, or all that can be. */
export const Parts = () =>
  [
    { showAvatar: false },
    { showCrown: false, showRank: false, showMetricIcon: false },
    { showTrophy: true, titleAlign: 'start', formatNumbers: false },
    { fontSize: 18, avatarSize: 30, count: 3 },
  ].map(settings => (
    <Row key={JSON.stringify(settings)}>
      <Boards settings={{ relBar: true, ...settings }} />
    </Row>
  ));

/** Pulled narrow, low and wide; and under the light theme. */
export const Boxes = () => (
  <>
    {[
      [70, 150],
      [300, 50],
      [340, 220],
    ].map(size => (
      <Row key={size.join()}>
        {shown.map(design => (
          <Scene
            key={design}
            kind="leaderboard"
            stats={{ topLikers }}
            settings={{ design }}
            size={size as [number, number]}
          />
        ))}
      </Row>
    ))}
    <Row>
      {shown.map(design => (
        <Scene
          key={design}
          kind="leaderboard"
          stats={{ topLikers }}
          settings={{ design }}
          stage={{ theme: { style: 'light', accent: '#0a7cff' } }}
        />
      ))}
    </Row>
  </>
);

/** Who is where changes at every turn; the first two pass each other five times a second. */
export function Race() {
  const [turn, setTurn] = useState(0);
  useEffect(() => {
    // Counts from the last value, for this effect runs once and would otherwise see turn 0 for
    // good.
    const timer = setInterval(() => setTurn(last => last + 1), 200);
    return () => clearInterval(timer);
  }, []);
  // Turn 0 gives the first two 10,000 and 8,100, turn 1 gives them 9,040 and 9,140, so they swap.
  // From the third on, a step of 600 is added or taken back every 16 turns: at turn 32 the third
  // has 9,680 and is ahead of the second with 9,380. Sorting touches only the new array, not
  // `topLikers`.
  const racing = topLikers
    .map(({ user }, place) => ({
      user,
      value: 9000 - 900 * place + 40 * turn + (place < 2 ? 0 : 600 * ((turn >> 4) % (place + 1))),
    }))
    .map((row, place) => (place === turn % 2 ? { ...row, value: row.value + 1000 } : row))
    .sort((a, b) => b.value - a.value);
  // Switched on by hand, so that designs which leave them off by default race with them as well.
  const effects = { fxGain: true, fxShake: true, fxLeader: true, fxTrend: true, relBar: true };
  return (
    <Row>
      {shown.map(design => (
        <Scene
          key={design}
          kind="leaderboard"
          stats={{ topLikers: racing }}
          settings={{ design, ...effects }}
          px={1.5}
        />
      ))}
    </Row>
  );
}
