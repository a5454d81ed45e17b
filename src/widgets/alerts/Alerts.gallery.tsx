import type { HostMessage } from '@/core/model/live/live';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { alertOf, giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { alertThemes } from './themes';

/** `&look=neon` shows one look alone. The rest of the address is told in `gallery/README.md`. */
const asked = new URLSearchParams(location.search).get('look');
const looks = alertThemes().filter(({ id }) => !asked || id === asked);

const [maximilian, noa, layla, king, crown, wolf, nameless, dana] = hardPeople;
const great = giftOf(crown!, 12, 44);
const events: HostMessage[] = [
  giftOf(noa!, 0, 5),
  alertOf(king!),
  alertOf(wolf!, { kind: 'share' }),
  alertOf(layla!, { kind: 'subscribe' }),
  giftOf(maximilian!, 4, 12),
  great,
  alertOf(nameless!),
  giftOf(dana!, 2, 3),
];

/** They stay for as long as somebody looks. */
const lasting = Object.fromEntries(
  ['gift', 'follow', 'share', 'subscribe'].map(kind => [`ev.${kind}.sec`, 30]),
);

interface AlertsProps {
  messages: HostMessage[];
  settings: WidgetSettings;
  height?: number;
}

const Alerts = ({ messages, settings, height = 45 }: AlertsProps) => (
  <Scene
    kind="alerts"
    settings={{ ...lasting, ...settings }}
    size={[274, height]}
    messages={messages}
    px={1.5}
  />
);

/** Every look with every kind of event, and with names that are hard to set. */
export const Looks = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      {events.map((event, index) => (
        <Alerts key={index} messages={[event]} settings={{ theme: id }} />
      ))}
    </Row>
  ));

/** Three at once, as a deck and as a list, upwards and downwards. */
export const Layouts = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      {[{}, { layout: 'list' }, { direction: 'down' }, { avatars: false }].map(settings => (
        <Alerts
          key={JSON.stringify(settings)}
          messages={events.slice(0, 3)}
          settings={{ theme: id, ...settings }}
          height={150}
        />
      ))}
    </Row>
  ));

/** A great gift, with room for what flies around it. */
export const Great = () => (
  <Row>
    {looks.map(({ id }) => (
      <Alerts key={id} messages={[great]} settings={{ theme: id }} height={150} />
    ))}
  </Row>
);

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      {Object.entries(choices).map(([name, settings]) => (
        <Alerts key={name} messages={events.slice(0, 1)} settings={{ theme: id, ...settings }} />
      ))}
    </Row>
  ));

/** What editors show. */
export const Previews = () => (
  <Row>
    {looks.map(({ id }) => (
      <Scene key={id} kind="alerts" settings={{ theme: id }} px={1.5} preview />
    ))}
  </Row>
);
