/*
 * Shows the like alert in the gallery with awkward names, a small size and the common settings.
 * Each scene begins without a liker and gets one after 1.5 seconds, so the alert is set off by a
 * change.
 */
import { useEffect, useState } from 'react';
import { emptyLiveStats } from '@/core/model/live/stats';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene, type SceneProps } from '@/gallery/Scene';

/** The last liker changes a moment after the widget is there. */
function Liked({ by, ...scene }: Partial<SceneProps> & { by: number }) {
  const [like, setLike] = useState<(typeof hardPeople)[number] | null>(null);
  // Clearing the timer keeps an earlier person from appearing after `by` has changed.
  useEffect(() => {
    const timer = setTimeout(() => setLike(hardPeople[by]!), 1500);
    return () => clearTimeout(timer);
  }, [by]);
  // Taken out so that the scene's settings are merged with the 15 seconds and don't replace them.
  const { settings } = scene;
  return (
    <Scene
      kind="likeAlert"
      px={1.5}
      {...scene}
      settings={{ seconds: 15, ...settings }}
      stats={{ last: { ...emptyLiveStats.last, like } }}
    />
  );
}

/**
 * People at even positions get `hearts` and those at odd ones `butterfly`, so both themes meet
 * difficult names.
 */
export const People = () => (
  <Row>
    {hardPeople.map((_, index) => (
      <Liked key={index} by={index} settings={{ theme: index % 2 ? 'butterfly' : 'hearts' }} />
    ))}
    <Liked by={0} dir="ltr" settings={{ message: 'sent likes to the stream' }} />
    <Liked by={1} size={[60, 51]} />
  </Row>
);

/** With what a streamer may choose for any widget. */
export const Chosen = () => (
  <Row>
    {Object.entries(choices).map(([name, settings]) => (
      <Liked key={name} by={1} settings={settings} />
    ))}
  </Row>
);
