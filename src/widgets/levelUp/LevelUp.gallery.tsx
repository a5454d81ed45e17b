/*
 * Shows level-ups in the gallery, for each look and with awkward names, sizes and settings. Each
 * scene starts with no rises and gets one after a moment, so that the widget sees it arrive as it
 * would live.
 */
import { useEffect, useState } from 'react';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene, type SceneProps } from '@/gallery/Scene';
import type { LevelRise } from './rules';
import { sampleLevelUp } from './samples';
import { levelUpThemes } from './themes';

/**
 * `?look=gem` narrows the gallery to one look. Without it, or with an empty value, all are shown;
 * an unknown id leaves none.
 */
const asked = new URLSearchParams(location.search).get('look');
const looks = levelUpThemes().filter(({ id }) => !asked || id === asked);

/** Somebody rises a moment after the widget is there. */
function Risen({ by, to = 12, ...scene }: Partial<SceneProps> & { by: number; to?: number }) {
  const [ups, setUps] = useState<LevelRise[]>([]);
  useEffect(() => {
    const rise = { ...sampleLevelUp(1), user: hardPeople[by]!, from: 3, to };
    // The first render has an empty list, and the rise follows after 1.5 seconds. The cleanup
    // stops a pending timer when the scene goes or its values change.
    const timer = setTimeout(() => setUps([rise]), 1500);
    return () => clearTimeout(timer);
  }, [by, to]);
  // `settings` stands after the spread and merges the scene's own, which would otherwise replace
  // the 20 seconds altogether.
  return (
    <Scene
      kind="levelUp"
      px={1.5}
      {...scene}
      settings={{ seconds: 20, ...scene.settings }}
      games={{ moments: { levelUp: { ups, epoch: 1 } } }}
    />
  );
}

export const People = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {hardPeople.map((_, index) => (
        <Risen key={index} by={index} settings={{ theme }} />
      ))}
      <Risen by={0} to={100} dir="ltr" settings={{ theme, text: 'Welcome {name} to level {level}!' }} />
      <Risen by={1} to={4} settings={{ theme, showLine: false, label: 'המשפחה של נועה מהלב והנשמה' }} />
      <Risen by={5} size={[80, 150]} settings={{ theme }} />
    </Row>
  ));

export const Chosen = () =>
  looks.map(({ id: theme }) => (
    <Row key={theme}>
      {Object.entries(choices).map(([name, settings]) => (
        <Risen key={name} by={1} settings={{ theme, ...settings }} />
      ))}
    </Row>
  ));
