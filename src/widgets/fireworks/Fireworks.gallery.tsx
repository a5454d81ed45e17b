import { useState } from 'react';
import type { HostMessage } from '@/core/model/live/live';
import { giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { choices, Scene, type SceneProps } from '@/gallery/Scene';
import { fireworksStyles } from './rules';

/** A cheap gift, which sets off nothing, a combo of the dearest and one in the middle. */
const gifts: HostMessage[] = [
  giftOf(hardPeople[0]!, 0, 1),
  giftOf(hardPeople[2]!, 12, 30),
  giftOf(hardPeople[0]!, 5, 12),
];

const large = { style: 'rider', giftSize: 700 };
const shows: Record<string, Partial<SceneProps>> = {
  ...Object.fromEntries(fireworksStyles.map(style => [style, { settings: { style } }])),
  flat: { settings: large, size: [340, 110] },
  narrow: { settings: large, size: [70, 400] },
  small: { settings: large, size: [60, 60] },
  landscape: { orientation: 'landscape' },
  editor: { preview: true },
  still: { still: true, preview: true },
  ...Object.fromEntries(Object.entries(choices).map(([name, settings]) => [name, { settings }])),
};

/** One at a time: a page can't draw many scenes in three dimensions at once. */
export function Show() {
  const [name, setName] = useState('classic');
  const { settings, ...show } = shows[name]!;
  return (
    <>
      {Object.keys(shows).map(each => (
        <button key={each} type="button" onClick={() => setName(each)}>
          {each}
        </button>
      ))}
      <Scene
        key={name}
        kind="fireworks"
        messages={gifts}
        {...show}
        settings={{ ...settings, enableSound: false }}
      />
    </>
  );
}
