/*
 * Shows each look of the stats widget as a bar, tiles and a carousel, with few figures, all
 * figures, very long ones and none. The demo data is made once when the module loads, so the
 * scenes can be compared on the same numbers.
 */
import { emptyLiveStats } from '@/core/model/live/stats';
import { statsMetricList, statsShowKey } from '@/core/model/live/statsMetrics';
import { Row, Scene } from '@/gallery/Scene';
import { statsDemoData } from './demo';
import { statsThemes } from './themes';

/**
 * One switch per metric, all on, in the form 'show.likes'.
 */
const all = Object.fromEntries(statsMetricList.map(metric => [statsShowKey(metric), true]));
const { stats, sample } = statsDemoData(5, Date.now());
const live = {
  stats,
  games: { stats: { stats: sample, topStreak: { combos: [], best: null }, engagers: [] } },
};
/**
 * Only the totals differ; the sample behind the growth stays that of `live`. With `compact` off,
 * the likes take eleven characters: '123,456,789'.
 */
const large = { ...live, stats: { ...stats, likes: 123_456_789, viewers: 900, coins: 9_999_999 } };

/** Each look in all arrangements, with few figures and with all of them. */
export const Looks = () =>
  statsThemes().map(({ id: theme }) => (
    <Row key={theme}>
      <Scene kind="stats" px={1.9} settings={{ theme }} {...live} />
      <Scene kind="stats" px={1.9} settings={{ theme, compact: false }} {...large} dir="ltr" />
      <Scene
        kind="stats"
        px={1.9}
        settings={{ theme, layout: 'tiles', deltaWindow: 'm15', compact: false }}
        {...large}
      />
      <Scene kind="stats" px={1.9} settings={{ theme, layout: 'tiles', ...all }} {...live} />
      <Scene kind="stats" px={1.9} settings={{ theme, layout: 'carousel' }} {...live} />
      <Scene kind="stats" px={1.9} settings={{ theme }} stats={emptyLiveStats} preview />
    </Row>
  ));
