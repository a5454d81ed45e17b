/*
 * Shows goal designs on real stages, for looking at them side by side. The address is read once as
 * the module loads and fixes the designs, values, scale, theme and background for all scenes.
 * `Designs` draws each design at fixed values, while `Filling` lets buttons raise one shared
 * number of likes. Both go through `Scene`, which builds a goal widget, places it on a stage and
 * crops the stage to the design.
 */
import { type CSSProperties, useState } from 'react';
import { initialLiveState } from '@/core/live/liveState';
import type { LookStyleId } from '@/core/model/data/appData';
import { goalDesignIds } from '@/core/model/goals/goalDesigns';
import type { HostMessage } from '@/core/model/live/live';
import { emptyLiveStats } from '@/core/model/live/stats';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { Stage } from '@/overlay/stage/Stage';
import { basicDesigns } from './panel/designLabels';

/** `&design=pill` shows one design alone, `&value=1000` at another value, `&video=snow` over a bright picture, `&px=3` larger, `&theme=light` in another theme, `&accent=22c3e6` with another main colour. */
const query = new URLSearchParams(location.search);
const asked = query.get('design');
/**
 * A list such as `1000,2600` gives one scene for each number. Against the target of 1,000 the
 * defaults are empty, 37 percent, just reached and far passed.
 */
const values = query.get('value')?.split(',').map(Number) ?? [0, 370, 1000, 2600];
const px = Number(query.get('px') ?? 1);
const videos: Record<string, string> = {
  room: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)',
  night: 'linear-gradient(160deg, #050608, #1a1d2b)',
  snow: 'linear-gradient(160deg, #fff, #d9e8f5)',
};
/**
 * An unknown name gives no background at all.
 */
const video = videos[query.get('video') ?? 'room'];
/**
 * The `#` is added here because in an address it would begin the fragment.
 */
const theme = {
  style: (query.get('theme') ?? 'glass') as LookStyleId,
  accent: `#${query.get('accent') ?? 'ff3d2e'}`,
};
/**
 * Any widget setting can be given with the prefix `s.`: `s.showTitle=false` becomes `{ showTitle:
 * false }`. Only `true` and `false` are converted; other values, numbers too, stay strings.
 */
const more = Object.fromEntries(
  [...query]
    .filter(([key]) => key.startsWith('s.'))
    .map(([key, value]) => [key.slice(2), value === 'true' ? true : value === 'false' ? false : value]),
);

/**
 * Takes a list separated by commas as well as one name, and keeps its own order, not that of the
 * address.
 */
const designs = [...basicDesigns, ...goalDesignIds].filter(
  design => !asked || asked.split(',').includes(design),
);

/**
 * The basic designs get sizes fixed here; the illustrated ones bring their own.
 */
const boxOf = (design: string) => {
  if (design === 'bar' || design === 'line') return { w: 274, h: 45 };
  return design === 'pill' || design === 'vertical'
    ? { w: 150, h: 240 }
    : designSizeOf({ kind: 'goal', settings: { design } });
};

/**
 * For scenes that need no messages: subscribing does nothing, and so does the unsubscribe function
 * that it returns.
 */
const silent = { onMessage: () => () => {} };
const { games, music } = initialLiveState;
const startedAt = Date.now();

interface SceneProps {
  likes: number;
  settings: WidgetSettings;
  client?: { onMessage: (listener: (message: HostMessage) => void) => () => void };
}

function Scene({ likes, settings, client = silent }: SceneProps) {
  const design = String(settings.design);
  // Created once for each scene, so that the widget stays the same while the likes change.
  const [widget] = useState(() => newWidget('goal'));
  const { w, h } = boxOf(design);
  // Leaves 20 units free on each side: a pill of 150 by 240 gets 190 by 280.
  const [width, height] = [w + 40, h + 40];
  // Positions are percentages of the stage. Settings from the address come last and so win over
  // those of the scene, even over the target.
  const drawn = {
    ...widget,
    rect: {
      ...widget.rect,
      portrait: { x: 2000 / width, y: 2000 / height, w: (100 * w) / width, h: (100 * h) / height },
    },
    settings: { ...widget.settings, target: 1000, ...settings, ...more },
  };
  // A stage is 360 units wide, whatever is on it.
  const frame: CSSProperties = { width: 360 * px, height: height * px, position: 'relative' };
  // Across, the share is taken of the 360 units of the stage: the margin of 20 is 5.6 percent, and
  // a pill of 150 takes 41.7. The height needs no such step, as the frame is exactly as high as
  // the scene.
  drawn.rect.portrait.x = (100 * 20) / 360;
  drawn.rect.portrait.w = (100 * w) / 360;
  // Crops the wide stage to the design and its margin. Left to right here keeps the left edge of
  // the frame in view on a page that runs the other way; the frame inside takes the page's
  // direction again.
  return (
    <div
      style={{
        width: width * px,
        height: height * px,
        overflow: 'hidden',
        background: video,
        direction: 'ltr',
      }}
    >
      <div style={frame} dir={document.documentElement.dir}>
        <Stage
          {...{ client, games, music }}
          preview={false}
          theme={theme}
          widgets={[drawn]}
          orientation="portrait"
          stats={{ ...emptyLiveStats, startedAt, likes }}
          wheelSegments={[]}
          automations={[]}
        />
      </div>
    </div>
  );
}

const row: CSSProperties = { display: 'flex', flexWrap: 'wrap' };

/** Each design at each value of a goal of 1,000 likes. */
export const Designs = () =>
  designs.map(design => (
    <div key={design} style={row}>
      {values.map(likes => (
        <Scene key={likes} likes={likes} settings={{ design }} />
      ))}
      <Scene likes={370} settings={{ design, countdown: true }} />
    </div>
  ));

/** All designs fill with each press, pass their target, and play their demo. */
export function Filling() {
  const [likes, setLikes] = useState(0);
  // Has to be the same object through all renders: the stages subscribe to it, and a new one would
  // have an empty set of listeners.
  const [client] = useState(() => {
    const listeners = new Set<(message: HostMessage) => void>();
    return {
      onMessage(listener: (message: HostMessage) => void) {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
      demo: () => {
        // One press reaches each subscribed stage, so all designs play their demo together.
        for (const listener of listeners) listener({ t: 'demo', target: 'goal' });
      },
    };
  });
  return (
    <>
      {[7, 120, 400].map(more => (
        <button key={more} type="button" onClick={() => setLikes(likes + more)}>
          +{more}
        </button>
      ))}
      <button type="button" onClick={client.demo}>
        demo
      </button>
      {likes}
      <div style={row}>
        {designs.map(design => (
          <Scene key={design} likes={likes} settings={{ design }} client={client} />
        ))}
      </div>
    </>
  );
}
