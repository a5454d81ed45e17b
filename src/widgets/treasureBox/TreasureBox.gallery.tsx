/*
 * Gallery pages that draw the widget with one row for each look, across difficult names, ages,
 * sizes and settings. Each scene gets a made-up live state whose boxes are dated back from the
 * moment it was mounted.
 */
import { useState } from 'react';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene, type SceneProps } from '@/gallery/Scene';
import { sampleBox } from './samples';
import { treasureBoxThemes } from './themes';

const asked = new URLSearchParams(location.search).get('look');
/**
 * Without a look in the address, or with an empty one, all themes stay; an unknown id leaves no
 * rows at all.
 */
const looks = treasureBoxThemes().filter(({ id }) => !asked || id === asked);

interface DroppedProps extends Partial<SceneProps> {
  /**
   * An index into hardPeople, which must exist there.
   */
  by: number;
  /** Seconds since it was dropped. */
  ago?: number;
  coins?: number;
  older?: number;
}

function Dropped({ by, ago = 3, coins = 500, older = 0, ...scene }: DroppedProps) {
  // Read once on mount. Reading the clock on each render would move the drop times along with it,
  // and the chest would never get older.
  const [now] = useState(Date.now);
  // Oldest first, 30 seconds apart: with older = 2 and ago = 3 the drops lie 63, 33 and 3 seconds
  // back, under the ids 1 to 3.
  const boxes = Array.from({ length: older + 1 }, (_, i) => ({
    ...sampleBox(i + 1, now - (ago + 30 * (older - i)) * 1000),
    user: hardPeople[by]!,
    coins,
  }));
  return <Scene kind="treasureBox" px={1.5} {...scene} games={{ moments: { treasureBox: { boxes } } }} />;
}

/**
 * An age of 177 seconds is 3 short of the default countdown of 180, so that chest can be watched
 * opening.
 */
export const People = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {hardPeople.map((_, index) => (
        <Dropped key={index} by={index} settings={{ theme }} />
      ))}
      <Dropped by={1} ago={177} settings={{ theme }} />
      <Dropped by={0} older={2} coins={1_250_000} dir="ltr" settings={{ theme, text: 'Thank you {name}!' }} />
      <Dropped by={1} settings={{ theme, showText: false, showCoins: false }} />
      <Dropped by={5} size={[80, 150]} settings={{ theme }} />
    </Row>
  ));

export const Chosen = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {Object.entries(choices).map(([name, settings]) => (
        <Dropped key={name} by={1} settings={{ theme, ...settings }} />
      ))}
    </Row>
  ));
