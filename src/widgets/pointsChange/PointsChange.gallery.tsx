/*
 * Shows each theme in a row of three scenes: counting to balances, counting only the change, and
 * as a preview. One timer feeds the same bubbles to the first two scenes of all rows, so the looks
 * can be compared on equal changes.
 */
import { useEffect, useState } from 'react';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import type { PointsBubble } from './rules';
import { pointsChangeThemes } from './themes';

const topPoints = hardPeople.slice(0, 4).map(user => ({ user, value: 12_345 }));

/** Points come and go as quickly as the host lets them; half of the viewers stand on the board. */
export function Looks() {
  const [bubbles, setBubbles] = useState<PointsBubble[]>([]);
  useEffect(() => {
    let id = 0;
    const timer = setInterval(() => {
      id++;
      const user = hardPeople[id % hardPeople.length]!;
      // Ids divisible by three lose 40 and the others win seven times their id: 7, 14, −40, 28.
      const bubble = { id, rev: 1, user, delta: id % 3 ? 7 * id : -40, at: Date.now() };
      // Drops the oldest beyond 20, so the list does not grow while the page stays open.
      setBubbles(before => [...before, bubble].slice(-20));
    }, 1300);
    return () => clearInterval(timer);
  }, []);
  const games = { feeds: { pointsChange: { bubbles } } };
  return pointsChangeThemes().map(({ id: theme }) => (
    <Row key={theme}>
      <Scene kind="pointsChange" px={2} settings={{ theme }} stats={{ topPoints }} games={games} />
      <Scene kind="pointsChange" px={2} settings={{ theme, total: false }} games={games} dir="ltr" />
      <Scene kind="pointsChange" px={2} settings={{ theme }} preview />
    </Row>
  ));
}
