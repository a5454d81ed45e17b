/*
 * Shows the alert in each of its shapes, with the people of the gallery and with the settings
 * shared by widgets. Each scene starts with nobody as the last follower and gets one later,
 * because the alert thanks only for a change and not for who was there when it opened.
 */
import { useEffect, useState } from 'react';
import { emptyLiveStats } from '@/core/model/live/stats';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene, type SceneProps } from '@/gallery/Scene';

const themes = ['ring', 'banner', 'gyro'];

/** The last follower changes a moment after the widget is there. */
function Followed({ by, ...scene }: Partial<SceneProps> & { by: number }) {
  const [follow, setFollow] = useState<(typeof hardPeople)[number] | null>(null);
  useEffect(() => {
    const timer = setTimeout(() => setFollow(hardPeople[by]!), 1500);
    // Leaving the scene, or another `by`, cancels a change that is still to come.
    return () => clearTimeout(timer);
  }, [by]);
  // The card stays for 30 seconds unless the given settings say otherwise, as they are spread
  // last.
  return (
    <Scene
      kind="followAlert"
      px={1.5}
      {...scene}
      settings={{ seconds: 30, ...scene.settings }}
      stats={{ last: { ...emptyLiveStats.last, follow } }}
    />
  );
}

export const People = () =>
  themes.map(theme => (
    <Row key={theme}>
      {hardPeople.map((_, index) => (
        <Followed key={index} by={index} settings={{ theme }} />
      ))}
      <Followed by={1} settings={{ theme, reverse: true, message: '' }} />
      <Followed
        by={0}
        dir="ltr"
        settings={{ theme, message: 'Thank you so much for following the channel!' }}
      />
      <Followed by={1} size={[60, 64]} settings={{ theme }} />
    </Row>
  ));

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  themes.map(theme => (
    <Row key={theme}>
      {Object.entries(choices).map(([name, settings]) => (
        <Followed key={name} by={1} settings={{ theme, ...settings }} />
      ))}
    </Row>
  ));
