import type { CSSProperties } from 'react';
import { initialLiveState } from '@/core/liveState';
import type { AlertKind, LiveAlert } from '@/core/model/events/events';
import type { HostMessage } from '@/core/model/live/live';
import { emptyLiveStats } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { Stage } from '@/overlay/stage/Stage';
import { alertThemes } from './looks';

/** `&look=neon` shows one look alone, `&video=snow` lays it over a bright picture, `&px=3` draws it larger. */
const query = new URLSearchParams(location.search);
const asked = query.get('look');
const videos: Record<string, string> = {
  room: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)',
  night: 'linear-gradient(160deg, #050608, #1a1d2b)',
  snow: 'linear-gradient(160deg, #fff, #d9e8f5)',
};
const video = videos[query.get('video') ?? 'room'];
const px = Number(query.get('px') ?? 1.5);

const face = (hue: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" fill="hsl(${hue} 70% 62%)"/><circle cx="20" cy="16" r="8" fill="#ffe0c2"/><path d="M4 40c2-12 9-15 16-15s14 3 16 15z" fill="hsl(${hue + 160} 60% 38%)"/><path d="M11 15c0-9 18-9 18 0-4-4-13-4-18 0z" fill="#3a2216"/></svg>`,
  )}`;
const rose = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><path d="M20 18v20M20 30c6-1 9-4 10-8-6 0-9 3-10 8z" stroke="#2f9e44" stroke-width="3" fill="#40c057"/><circle cx="20" cy="12" r="10" fill="#e03131"/><path d="M13 10c4 6 10 6 14 0M16 6c2 4 6 4 8 0" stroke="#ffa8a8" stroke-width="2" fill="none"/></svg>',
)}`;

type Event = Partial<LiveAlert> & { name: string; avatar?: string };
const gift = (name: string, text: string, coins: number, more: Partial<Event> = {}): Event => ({
  name,
  text,
  coins,
  image: rose,
  avatar: face(name.length * 47),
  ...more,
});
const other = (kind: AlertKind, name: string, avatar = face(name.length * 47)): Event => ({
  kind,
  name,
  avatar,
});

const events: Event[] = [
  gift('נועה', 'Rose ×5', 5),
  other('follow', 'איתי כהן'),
  other('share', 'Dana', ''),
  other('subscribe', '🔥 ليلى 🔥'),
  gift('Maximilian von Hohenberg 🇩🇪 der Große', 'Galaxy ×12', 12_000),
  gift('👑✨🦄', 'Lion ×1', 29_999, { image: '', avatar: '' }),
  gift('המלך של הלילה 2024 Official', 'Hand Hearts ×3', 300),
  gift('Noa', 'TikTok Universe ×44', 1_975_600),
];

interface SceneProps {
  events: Event[];
  settings: WidgetSettings;
  height?: number;
  preview?: boolean;
}

/** A stage on which these things have just happened. */
function Scene({ events, settings, height = 84, preview = false }: SceneProps) {
  const widget = newWidget('alerts');
  widget.rect.portrait = { x: 12, w: 76, y: (100 * (height - 66)) / height, h: (100 * 44.8) / height };
  widget.settings = {
    ...widget.settings,
    'ev.gift.sec': 30,
    'ev.follow.sec': 30,
    'ev.share.sec': 30,
    'ev.subscribe.sec': 30,
    ...settings,
  };
  const client = {
    onMessage(listener: (message: HostMessage) => void) {
      let timer: ReturnType<typeof setTimeout>;
      const tell = () => {
        events.forEach(({ name, avatar = '', ...event }, index) => {
          const user = { id: name, name, avatar };
          listener({
            t: 'alert',
            alert: { id: index + 1, kind: 'gift', text: '', coins: 0, ...event, user },
          });
        });
      };
      // What happens before the widget is there is old news to it.
      void import('./AlertsWidget').then(() => {
        timer = setTimeout(tell, 400);
      });
      return () => clearTimeout(timer);
    },
  };
  const { games, music } = initialLiveState;
  return (
    <div style={{ background: video, width: 360 * px, height: height * px }}>
      <Stage
        {...{ client, preview, games, music }}
        widgets={[widget]}
        orientation="portrait"
        stats={emptyLiveStats}
        wheelSegments={[]}
        automations={[]}
      />
    </div>
  );
}

const looks = () => alertThemes().filter(({ id }) => !asked || id === asked);
const grid: CSSProperties = { display: 'flex', flexWrap: 'wrap' };

/** Every look with every kind of event, and with names that are hard to set. */
export const Looks = () => (
  <>
    {looks().map(({ id }) => (
      <div key={id} style={grid}>
        {events.map(event => (
          <Scene key={event.name} events={[event]} settings={{ theme: id }} />
        ))}
      </div>
    ))}
  </>
);

/** Three at once, as a deck and as a list, upwards and downwards. */
export const Layouts = () => (
  <>
    {looks().map(({ id }) => (
      <div key={id} style={grid}>
        {[{}, { layout: 'list' }, { direction: 'down' }, { avatars: false }].map(settings => (
          <Scene
            key={JSON.stringify(settings)}
            events={events.slice(0, 3)}
            settings={{ theme: id, ...settings }}
            height={'direction' in settings ? 130 : 190}
          />
        ))}
      </div>
    ))}
  </>
);

/** A great gift, with room for what flies around it. */
export const Great = () => (
  <div style={grid}>
    {looks().map(({ id }) => (
      <Scene key={id} events={events.slice(5, 6)} settings={{ theme: id }} height={190} />
    ))}
  </div>
);

/** With what a streamer may choose for any widget: a glow, a panel, colours and a font. */
export const Chosen = () => (
  <>
    {looks().map(({ id }) => (
      <div key={id} style={grid}>
        {[
          { 'lk.glowOn': true },
          { bgOpacity: 80, bgColor: '#003b2f' },
          { bgOpacity: 100, bgColor: '#ffffff' },
          { textColor: '#ffe14d', 'lk.font': 'fredoka' },
          { 'lk.textMode': 'rainbow' },
        ].map(settings => (
          <Scene
            key={JSON.stringify(settings)}
            events={events.slice(0, 1)}
            settings={{ theme: id, ...settings }}
          />
        ))}
      </div>
    ))}
  </>
);

/** What editors show. */
export const Previews = () => (
  <div style={grid}>
    {looks().map(({ id }) => (
      <Scene key={id} events={[]} settings={{ theme: id }} preview />
    ))}
  </div>
);
