/*
 * Lays out the gift hint for viewing by eye, one row for each theme. A row holds a scene for each
 * sample list, then one fed by an automation and one in preview without any gifts set.
 */
import { useEffect, useState } from 'react';
import type { ShownRule } from '@/core/model/data/overlayData';
import { Row, Scene } from '@/gallery/Scene';
import { giftHintThemes } from './themes';

/**
 * Each string is a whole list of one gift: a short action, a long one, none at all, and a long
 * name with Latin words and an emoji.
 */
const list = [
  'Rose = ריקוד',
  'Lion = הפתעה ענקית שאף אחד לא מצפה לה ועוד קצת',
  'Galaxy',
  'Unheard-of Gift With A Very Long Name = Do a handstand 🤸',
];
const automations: ShownRule[] = [
  { id: 'a', enabled: true, trigger: 'gift_named', value: 'Finger Heart', name: 'שאלה אישית' },
];

/** Each look with a few gifts side by side, and one that is sent again and again. */
export function Looks() {
  // Two ticks, or three seconds, take it from 998 to 1000, so the count can be seen growing by a
  // digit.
  const [count, setCount] = useState(998);
  useEffect(() => {
    // Adding to the previous value lets the effect run with no dependencies, so one timer serves
    // until unmounting.
    const timer = setInterval(() => setCount(sent => sent + 1), 1500);
    return () => clearInterval(timer);
  }, []);
  return giftHintThemes().map(({ id: theme }) => (
    <Row key={theme}>
      {list.map(gifts => (
        <Scene
          key={gifts}
          kind="giftHint"
          px={2}
          settings={{ theme, source: 'list', gifts }}
          stats={{ giftCounts: { rose: count } }}
        />
      ))}
      <Scene
        kind="giftHint"
        px={2}
        settings={{ theme, value: false, size: 130 }}
        stage={{ automations }}
        dir="ltr"
      />
      <Scene kind="giftHint" px={2} settings={{ theme, counters: false }} preview />
    </Row>
  ));
}
