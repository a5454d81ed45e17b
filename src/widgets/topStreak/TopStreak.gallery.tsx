/*
 * Shows every look of the streak widget side by side for checking by eye, one row for each theme.
 * `combo` builds a made-up streak and `withStreak` wraps it in the shape in which a scene gets its
 * live data. Most scenes are fixed, but the last of each row shares a count that a timer raises,
 * so hits and rises in tier can be watched as they happen.
 */
import { useEffect, useState } from 'react';
import type { GiftComboState } from '@/core/model/live/streamTracker';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { sampleGift } from '@/overlay/reactions/samples';
import { streakThemes } from './themes';

/**
 * The key is the user's id and `startedAt` is fixed, so a repeated call with a higher count stands
 * for the same streak growing, not for a new one.
 */
const combo = (count: number, user = hardPeople[1]!, done = false): GiftComboState => ({
  key: user.id,
  startedAt: 1,
  user,
  gift: 'Rose',
  image: sampleGift('Rose')!.image,
  count,
  unitCoins: 1,
  done,
});

/**
 * A null `running` gives an empty list, which leaves the widget with only the best streak to show.
 */
const withStreak = (running: GiftComboState | null, best: GiftComboState | null = null) => ({
  stats: { stats: {} as never, topStreak: { combos: running ? [running] : [], best }, engagers: [] },
});

/** Each look in every tier, at its end, as the best streak, and growing. */
export function Looks() {
  const [count, setCount] = useState(2);
  useEffect(() => {
    // Goes 2, 9, 16, 23 and on without end. The updater gets the latest count, so the effect can
    // run once and needn't restart its timer after each step.
    const timer = setInterval(() => setCount(gifts => gifts + 7), 1200);
    return () => clearInterval(timer);
  }, []);
  return streakThemes().map(({ id: theme }) => (
    <Row key={theme}>
      {[4, 12, 37, 77, 150, 234, 1234].map((gifts, index) => (
        <Scene
          key={gifts}
          kind="topStreak"
          px={1.7}
          settings={{ theme }}
          games={withStreak(combo(gifts, hardPeople[index]))}
        />
      ))}
      <Scene
        kind="topStreak"
        px={1.7}
        settings={{ theme }}
        games={withStreak(combo(58, hardPeople[1], true))}
      />
      <Scene
        kind="topStreak"
        px={1.7}
        settings={{ theme, tierBy: 'coins' }}
        games={withStreak(null, { ...combo(99_999), image: '' })}
        dir="ltr"
      />
      <Scene kind="topStreak" px={1.7} settings={{ theme }} games={withStreak(combo(count))} />
    </Row>
  ));
}
