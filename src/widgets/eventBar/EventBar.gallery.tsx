/*
 * Shows each look of the event bar in a row of variants: left to right, without details, empty, as
 * a carousel, very small and with the shared choices. All variants go through one helper that
 * fills the lanes with made-up events.
 */
import { useState } from 'react';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene, type SceneProps } from '@/gallery/Scene';
import { type LaneEntries, laneOrder } from './rules';
import { sampleLaneEntry } from './samples';
import { eventBarThemes } from './themes';

/**
 * Null without ?look= in the address, and then all looks are shown; an unknown id leaves none.
 */
const asked = new URLSearchParams(location.search).get('look');
const looks = eventBarThemes().filter(({ id }) => !asked || id === asked);
/**
 * Gives { 'lane.follow': true, … }, which also turns on the lanes that are off by default.
 */
const allLanes = Object.fromEntries(laneOrder.map(lane => [`lane.${lane}`, true]));

function Happened({
  from = 0,
  lanes,
  ...scene
}: Partial<SceneProps> & { from?: number; lanes?: LaneEntries }) {
  // Read once at mounting, so the events keep their times when the scene renders again.
  const [now] = useState(Date.now);
  // Squaring the place spreads the ages: at 40 seconds a step, place 3 is 9 steps or 6 minutes
  // old, place 6 is 36 steps or 24 minutes.
  const happened = Object.fromEntries(
    laneOrder.map((lane, place) => [
      lane,
      { ...sampleLaneEntry(lane, place * place, now), user: hardPeople[(from + place) % hardPeople.length]! },
    ]),
  );
  // The top gift comes from the statistics and not from the lanes, so it must be null as well when
  // lanes are given; otherwise the empty bar would show one event.
  return (
    <Scene
      kind="eventBar"
      px={1.5}
      {...scene}
      games={{ moments: { eventBar: { lanes: lanes ?? happened } } }}
      stats={{ topGiftStream: lanes ? null : (happened.top as never) }}
    />
  );
}

export const Looks = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      <Happened settings={{ theme }} />
      <Happened from={3} settings={{ theme }} />
      <Happened dir="ltr" settings={{ theme, ...allLanes }} />
      <Happened settings={{ theme, avatars: false, labels: false, ago: false }} />
      <Happened settings={{ theme, hideEmpty: false }} lanes={{}} />
      <Happened settings={{ theme, layout: 'carousel', interval: 2 }} />
      <Happened settings={{ theme, layout: 'carousel', interval: 30 }} />
      <Happened size={[120, 60]} settings={{ theme }} />
      {Object.entries(choices).map(([name, settings]) => (
        <Happened key={name} settings={{ theme, ...settings }} />
      ))}
    </Row>
  ));
