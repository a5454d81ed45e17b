/*
 * Lays out one row of cards per look, with a variant for each kind of footer, a long name and a
 * streamer who isn't known yet. The first card of a row is fed by a timer and so keeps
 * celebrating; the others get fixed figures.
 */
import { useEffect, useState } from 'react';
import { faceOf, hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { sampleStats } from '@/overlay/editing/sampleLive';
import { profileCardThemes } from './themes';

const streamer = { name: 'נועה', handle: '@noa_live', avatar: faceOf(300), followers: 1_234_567 };
const long = { ...streamer, name: hardPeople[5]!.name, handle: 'xx_darkwolfgamingofficial' };
/**
 * The order matters, as the scenes below go by index: 0 gets the running count, 1 gets no follows
 * so that the gain line can't take turns with the code, and 2 and 3 get 128 and show just the
 * gain.
 */
const foots = [
  {},
  { cta: false, qr: true },
  { cta: false, qr: false },
  { cta: false, qr: false, stats: false },
];

/** Each look with what it says below, while followers come. */
export function Looks() {
  const [follows, setFollows] = useState(127);
  useEffect(() => {
    // The count and the last follower change in the same render, as the follower is derived from
    // the count. That makes one celebration per tick, and 4000 ms leave time for its 2200 ms to
    // end.
    const timer = setInterval(() => setFollows(count => count + 1), 4000);
    return () => clearInterval(timer);
  }, []);
  // The remainder starts the list of people over when the count has passed its end.
  const follow = hardPeople[follows % hardPeople.length]!;
  const stats = { streamer, follows, last: { ...sampleStats().last, follow } };
  return profileCardThemes().map(({ id: theme }) => (
    <Row key={theme}>
      {foots.map((foot, i) => (
        <Scene
          key={i}
          kind="profileCard"
          px={2}
          settings={{ theme, rotate: 60, ...foot }}
          stats={i ? { ...stats, follows: i === 1 ? 0 : 128, last: sampleStats().last } : stats}
        />
      ))}
      <Scene kind="profileCard" px={2} settings={{ theme }} stats={{ streamer: long }} dir="ltr" />
      <Scene kind="profileCard" px={2} settings={{ theme }} stats={{ streamer: null }} preview />
    </Row>
  ));
}
