/*
 * Shows one ranking twice side by side, on a moving stage and on a frozen one, so that the two can
 * be compared. Both draw from the same `points` state, so one press changes them together. A press
 * raises the points of all seven names and sorts them, but only the first five reach `RankedRows`,
 * which knows them by name. Whoever drops out of the five loses the element and enters anew on
 * coming back.
 */
import { useState } from 'react';
import { initialLiveState } from '@/core/live/liveState';
import { emptyLiveStats } from '@/core/model/live/stats';
import { Stage } from '@/overlay/stage/Stage';
import { RankedRows } from './RankedRows';

const { games, music } = initialLiveState;
const live = { games, music, stats: emptyLiveStats, wheelSegments: [], automations: [], widgets: [] };
const client = { onMessage: () => () => {} };

const names = ['נועה', 'Maximilian', '🔥 ليلى 🔥', 'איתי כהן', 'Dana', '👑✨🦄', 'דנה'];
/**
 * They start in order, from 700 down to 100, so the last two wait outside the five.
 */
const firstPoints = names.map((name, index) => ({ name, points: 700 - 100 * index }));

/**
 * The animation runs when an element is inserted, so pink on a row that was already among the five
 * would mean that its element was moved or made anew.
 */
const style = `
  .rr-demo { gap: 4px; padding: 10px; }
  .rr-demo-row { display: flex; justify-content: space-between; padding: 4px 10px; border-radius: 8px;
    background: #101522; font-size: 15px; animation: rr-demo-in 0.8s; }
  @keyframes rr-demo-in { from { opacity: 0; transform: translateX(80px); background: #ff3d9a; } }
`;

/** Each press gives some of them points. An entrance, which is pink, plays only for who is new among the five. */
export function Ranking() {
  const [points, setPoints] = useState(firstPoints);
  // The cube keeps most gains small: a random 0.5 gives 75 points, 0.8 gives 307, and 599 is the
  // most. `map` makes a new array, so sorting leaves the old state untouched.
  const play = () =>
    setPoints(old =>
      old
        .map(row => ({ ...row, points: row.points + Math.floor(Math.random() ** 3 * 600) }))
        .sort((a, b) => b.points - a.points),
    );
  return (
    <>
      <style>{style}</style>
      <button type="button" onClick={play}>
        points
      </button>
      <div style={{ display: 'flex', gap: 20 }}>
        {[false, true].map(freeze => (
          <div key={String(freeze)} style={{ width: 300, height: 220, background: '#355c7d' }}>
            <Stage {...live} client={client} preview={false} orientation="portrait" freeze={freeze}>
              <RankedRows rows={points.slice(0, 5)} keyOf={({ name }) => name} className="rr-demo">
                {(row, index) => (
                  <div className="rr-demo-row">
                    <span>
                      {index + 1}. <bdi>{row.name}</bdi>
                    </span>
                    <b>{row.points}</b>
                  </div>
                )}
              </RankedRows>
            </Stage>
          </div>
        ))}
      </div>
    </>
  );
}
