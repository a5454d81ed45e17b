/*
 * Lays out the timer widget in its designs, states and changes for the gallery. The helpers
 * running and standing make the game state that Scene receives: the first carries a moment of
 * ending and counts down, the second carries a fixed rest and stays put. ChangingTimer is the one
 * scene with state of its own, which feeds it a new change every two seconds.
 */
import { useEffect, useState } from 'react';
import { hardPeople } from '@/gallery/people';
import { Row, Scene, type SceneProps } from '@/gallery/Scene';
import type { TimerDelta } from './rules';
import { timerDesigns } from './themes';

/**
 * Takes the time left in milliseconds: 33 * 60_000 is 33 minutes, and 5_025_000 is 1:23:45, which
 * brings in the hours.
 */
const running = (ms: number, more = {}) => {
  const endsAt = Date.now() + ms;
  // The peak is never below the time left: 33 minutes get a peak of 45, while 5_025_000 exceeds
  // 2_700_000 and is its own peak.
  const peakMs = Math.max(ms, 45 * 60_000);
  // What a scene passes in more comes last and so replaces the usual values.
  return { timer: { running: true, remainingMs: 0, endsAt, started: true, deltas: [], peakMs, ...more } };
};
/**
 * With running false the rest is in remainingMs and endsAt is 0, so the digits are the same
 * whenever the gallery is opened: 25_000 stays at 25 seconds.
 */
const standing = (remainingMs: number, more = {}) => ({
  timer: { running: false, remainingMs, endsAt: 0, started: true, deltas: [], peakMs: 45 * 60_000, ...more },
});

/**
 * The props are spread after px, so a scene can still set its own.
 */
const Timer = (props: Omit<SceneProps, 'kind'>) => <Scene kind="timer" px={2} {...props} />;

/** On air, with minutes and with hours. */
export const Designs = () => (
  <Row>
    {timerDesigns().flatMap(({ id }) => [
      <Timer key={id} settings={{ theme: id }} games={running(33 * 60_000)} />,
      <Timer key={`${id} hours`} settings={{ theme: id }} games={running(5_025_000, { boost: 2 })} />,
    ])}
  </Row>
);

/** The last seconds, the end in its three ways, words under the digits, and the smallest box. */
export const States = () => (
  <Row>
    {timerDesigns().flatMap(({ id }) => [
      <Timer key={id} settings={{ theme: id, labels: true }} games={running(5_025_000)} />,
      <Timer key={`${id} low`} settings={{ theme: id, lowSeconds: 600 }} games={standing(25_000)} />,
      <Timer key={`${id} over`} settings={{ theme: id }} games={standing(0)} />,
    ])}
    <Timer settings={{ endStyle: 'flash' }} games={standing(0)} />
    <Timer settings={{ endStyle: 'hide' }} games={standing(0)} />
    <Timer settings={{ endText: 'תודה לכולם, נתראה מחר בשמונה בערב!' }} games={standing(0)} />
    <Timer settings={{ title: 'הסאבאתון הגדול של סוף השנה, עם כל החברים' }} games={standing(1e6)} />
    <Timer size={[80, 40]} games={running(5_025_000)} />
    <Timer size={[120, 120]} settings={{ theme: 'ring' }} games={running(1_625_000)} />
    <Timer size={[60, 160]} games={running(1_625_000)} />
  </Row>
);

/**
 * The remainder makes the people repeat when there are more designs than names. Time that is added
 * is put down to coins, time that is taken away to the chat.
 */
const changeBy = (index: number, seconds: number): TimerDelta => ({
  id: index + 1,
  seconds,
  at: Date.now(),
  user: hardPeople[index % hardPeople.length]!,
  trigger: seconds > 0 ? 'coins' : 'chat',
});

/** What the demo of the settings panel plays, by people with hard names; every other time in a happy hour. */
export const Changes = () => (
  <Row>
    {timerDesigns().map(({ id }, index) => (
      <ChangingTimer key={id} theme={id} index={index} />
    ))}
  </Row>
);

function ChangingTimer({ theme, index }: { theme: string; index: number }) {
  const [deltas, setDeltas] = useState<TimerDelta[]>([]);
  useEffect(() => {
    // Three known changes and the new one make at most four. The id from changeBy is the same at
    // each tick for one index, so the clock's time replaces it to tell the changes apart.
    const timer = setInterval(
      () =>
        setDeltas(known => [
          ...known.slice(-3),
          { ...changeBy(index, known.length % 3 === 2 ? -30 : 90), id: Date.now() },
        ]),
      2000,
    );
    // Without this the interval would go on after the scene is gone, and a new index would start a
    // second one beside it.
    return () => clearInterval(timer);
  }, [index]);
  // Worked out from the kept changes and not stored: two of 90 seconds on top of 600_000 give
  // 780_000, or 13 minutes. A change that drops out of the list takes its seconds with it.
  const left = 600_000 + deltas.reduce((sum, { seconds }) => sum + 1000 * seconds, 0);
  return (
    <Timer settings={{ theme, coins: true }} games={standing(left, { deltas, boost: 1 + (index % 2) })} />
  );
}
